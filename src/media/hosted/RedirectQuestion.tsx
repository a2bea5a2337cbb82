import { LinkConfirmation } from '../../component/UI/modal/LinkConfirmation';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';

interface Props {
  address: string;
  title?: string;
  onConfirm: () => void;
}

/** Asks before a page from outside opens. Whoever declines is back where they were. */
export function RedirectQuestion({ address, title, onConfirm }: Props) {
  const navigation = useAppNavigation();
  return <LinkConfirmation link={address} title={title} onConfirm={onConfirm} onClose={() => NavigationUtility.goBack(navigation)} />;
}

import { Modal } from '../../component/UI';
import { useAlias } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';

interface Props {
  address: string;
  title?: string;
  onConfirm: () => void;
}

const SHOWN = 25;

/** The address as the question names it. */
export const getModelPropsUrl = (address: string) => (address.length > SHOWN ? `${address.slice(0, SHOWN)}...` : address);

/** Asks before a page from outside opens. Whoever declines is back where they were. */
export function RedirectQuestion({ address, title, onConfirm }: Props) {
  const navigation = useAppNavigation();
  const alias = useAlias();
  const leave = () => NavigationUtility.goBack(navigation);
  return (
    <Modal
      visible
      showButtons
      title={title || 'URL Redirection'}
      message={
        <Text style={{ fontSize: 16, lineHeight: 24, paddingVertical: 16 }}>
          {alias('redirectionMessage') || 'Clicking on the link will redirect you to'}{' '}
          <Text bold style={{ textDecorationLine: 'underline' }}>
            {`${getModelPropsUrl(address)}\n`}
          </Text>
          {`\n${alias('redirectionConfirmation') || 'Are you sure you want to open the link?'}`}
        </Text>
      }
      successHandler={onConfirm}
      closeHandler={leave}
      onRequestClose={leave}
    />
  );
}

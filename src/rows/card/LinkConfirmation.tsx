import { openExternal } from '../../base/openExternal';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Modal } from '../../component/UI/modal/Modal';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';

interface Props {
  link: string;
  title?: string;
  /** So many letters of the link are shown. */
  shownLength?: number;
  onClose: () => void;
}

const shorten = (link: string, length: number) => (link.length > length ? `${link.slice(0, length)}...` : link);

/** Asks before a card's link takes the viewer out of the app. */
export function LinkConfirmation({ link, title, shownLength = 25, onClose }: Props) {
  const { alias } = useThemeConfig();
  const openLink = () => {
    onClose();
    // A phone lets the dialog go first. A browser opens an address only in the moment of a press.
    if (PlatformUtility.isWeb()) void openExternal(link);
    else setTimeout(() => void openExternal(link), 1000);
  };
  return (
    <Modal
      visible
      showButtons
      title={title || (alias.redirectionTitle ?? 'URL Redirection')}
      message={
        <Text style={{ textAlign: 'center', paddingVertical: 16, lineHeight: 22 }}>
          {alias.redirectionMessage || 'Clicking on the link will redirect you to'}
          {'\n'}
          <Text bold style={{ textDecorationLine: 'underline' }}>
            {shorten(link, shownLength)}
          </Text>
          {'\n\n\n'}
          {alias.redirectionConfirmation || 'Are you sure you want to open the link?'}
        </Text>
      }
      successHandler={openLink}
      closeHandler={onClose}
      onRequestClose={onClose}
    />
  );
}

import { openExternal } from '../../../base/openExternal';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { shorten } from '../../../base/shorten';
import { useAlias } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { Modal } from './Modal';

interface Props {
  link: string;
  title?: string;
  /** So many letters of the link are shown. */
  shownLength?: number;
  onClose: () => void;
  /** In place of opening the link outside the app. */
  onConfirm?: () => void;
}

/** Asks before a link leads to what is not the app's own. */
export function LinkConfirmation({ link, title, shownLength = 25, onClose, onConfirm }: Props) {
  const alias = useAlias();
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
      title={title || alias('redirectionTitle') || 'URL Redirection'}
      message={
        <Text style={{ textAlign: 'center', paddingVertical: 16, lineHeight: 22 }}>
          {alias('redirectionMessage') || 'Clicking on the link will redirect you to'}
          {'\n'}
          <Text bold style={{ textDecorationLine: 'underline' }}>
            {shorten(link, shownLength)}
          </Text>
          {'\n\n\n'}
          {alias('redirectionConfirmation') || 'Are you sure you want to open the link?'}
        </Text>
      }
      successHandler={onConfirm ?? openLink}
      closeHandler={onClose}
      onRequestClose={onClose}
    />
  );
}

import { Modal } from '../../component/UI';
import { useAlias } from '../../core/hooks/ThemeHooks';

interface Props {
  title: string;
  /** The theme's own text for the title. */
  titleAlias?: string;
  message: string;
  visible: boolean;
  onClose: () => void;
  onConfirm: () => Promise<void>;
}

/** Asks before something that can't be taken back. It goes with the answer, so that none is given twice. */
export function ConfirmModal({ title, titleAlias = '', message, visible, onClose, onConfirm }: Props) {
  const alias = useAlias();
  return (
    <Modal
      showButtons
      title={alias(titleAlias) || title}
      message={message}
      visible={visible}
      closeHandler={onClose}
      onRequestClose={onClose}
      successHandler={() => {
        onClose();
        void onConfirm();
      }}
    />
  );
}

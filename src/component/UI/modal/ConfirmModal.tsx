import { useAlias } from '../../../core/hooks/ThemeHooks';
import { Modal } from './Modal';

interface Props {
  title?: string;
  /** The theme's own text for the title. */
  titleAlias?: string;
  message: string;
  visible?: boolean;
  /** What the two answers say, where yes and no would not do. */
  answers?: readonly [yes: string, no: string];
  onClose: () => void;
  onConfirm: () => unknown;
}

/** Asks before something that can't be taken back. It goes with the answer, so that none is given twice. */
export function ConfirmModal({ title, titleAlias = '', message, visible = true, answers, onClose, onConfirm }: Props) {
  const alias = useAlias();
  return (
    <Modal
      showButtons
      title={alias(titleAlias) || title}
      message={message}
      answers={answers}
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

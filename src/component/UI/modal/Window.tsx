import { Modal, type ModalProps } from 'react-native';
import { useIsSeen } from '../../../core/data/useIsSeen';
import { ClearEdges } from '../../../core/hooks/edges';
import { ToastPlace } from '../toast/ToastPlace';
import { useBackStep } from './useBackStep';
import { useTurn } from './useTurn';

const NONE = [] as const;

interface Props extends Omit<ModalProps, 'onDismiss'> {
  visible: boolean;
  /** What it is, for those who hear the page. */
  label: string | undefined;
  /** The way back: a phone's key, the browser's button, Escape. */
  onRequestClose: () => void;
  /** How the address names it while it is open. */
  place?: readonly [name: string, value: string | number];
}

/**
 * What opens over a screen, whatever it looks like. It belongs to its screen: while another one shows, it isn't there, and
 * whoever comes back finds it as it was.
 */
export function Window({ visible, label, onRequestClose, place, children, ...rest }: Props) {
  const [isShown, onGone] = useTurn(useIsSeen() && visible);
  useBackStep(isShown, onRequestClose, place);
  return (
    <Modal {...rest} aria-label={label} visible={isShown} onRequestClose={onRequestClose} onDismiss={onGone}>
      {/* It fills the phone's whole screen, whatever its owner is kept clear of. */}
      <ClearEdges value={NONE}>{children}</ClearEdges>
      {isShown && <ToastPlace />}
    </Modal>
  );
}

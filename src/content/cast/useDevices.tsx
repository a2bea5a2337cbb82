import type { ButtonConfig } from '../../reactions/BaseButton';
import { usePageDialog } from '../PageDialogs';
import { ChromeCastDevices } from './ChromeCastDevices';

/** A press that shows the televisions nearby, and what they play. */
export function useDevices({ content, contentId }: Pick<ButtonConfig, 'content' | 'contentId'>) {
  const openDialog = usePageDialog();
  return () => content && openDialog((close) => <ChromeCastDevices content={content} contentId={contentId} onClose={close} />);
}

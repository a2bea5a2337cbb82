import { decodeContentId } from '../../core/utilities/contentKey';
import type { ContentRecord } from '../../services/records';
import { playAction } from '../buttons/playAction';

/** Whose file a page's item is played from: a series has none of its own, so it is the episode that Play would open. */
export function mediaIdOf(contentId: string, content: ContentRecord): string | undefined {
  const action = playAction(contentId, content, true);
  return action.does === 'play' ? decodeContentId(action.key).contentId : undefined;
}

/*
 * Logs one analytics event with the item's id, title and the content type decoded from its key.
 * The call is not awaited, so the caller goes on at once.
 */
import { PlatformUtility } from '../base/PlatformUtility';
import { decodeContentId } from '../core/utilities/contentKey';
import { analytics } from '../platform/analytics';
import { attempt } from './attempt';
import type { PlayerItem } from './usePlayerItem';

/** Counts a viewing. Only the Android app is counted. */
export function sendContentViewEvent({ key, content }: PlayerItem) {
  if (!PlatformUtility.isAndroid()) return;
  const { contentType } = decodeContentId(key);
  void attempt('Failed to log Content_view event', () =>
    analytics.log('content_view', { id: content._id, name: content.title, contentType }),
  );
}

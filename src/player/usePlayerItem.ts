import { useEffect, useId, useMemo, useRef, useState } from 'react';
import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { loadDetailsFor, shownContent } from '../core/data/contentDetails';
import { useRecord } from '../core/data/useRecord';
import { decodeContentId } from '../core/utilities/contentKey';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { addressOfDownload, downloads } from '../downloads/downloads';
import { useAppNavigation } from '../routes/navigation';
import type { ContentDetailsReply, ContentRecord } from '../services/records';
import { isLocal, isRefused, type PlayerParams } from './choosePlayer';

export interface PlayerItem extends Partial<ContentDetailsReply> {
  /** The content key under which it was loaded. */
  key: string;
  content: ContentRecord;
}

/**
 * The item of the player's route, loaded again each time that the screen comes into view: rights may have changed,
 * and an address to play from is good for a while only. Whoever may not watch it is led away.
 */
export function usePlayerItem(params: PlayerParams) {
  const { id = '', trailer } = params;
  const navigation = useAppNavigation();
  // What an earlier opening was told has run out: its address, and the place to begin at.
  const screen = useId();
  const [openings, setOpenings] = useState(0);
  const key = ['to play', id, screen, openings];
  const { data, state, isReading, again } = useRecord(id ? { key, read: () => loadDetailsFor(key, id), forAll: true } : undefined);
  const content = data?.content;
  const { contentId } = decodeContentId(id);

  const mayNotPlay = isRefused(params, content);
  /** The item that could be played a moment ago. */
  const played = useRef<string>(undefined);
  const askedToSignIn = useRef(false);
  useEffect(() => {
    if (content?.playable) played.current = id;
    if (!mayNotPlay || isReading || !navigation.isFocused()) return;
    const { isUserAuthorized } = DataContext.get();
    // A rental ended in the middle of its film, or since its page was opened.
    const wasOpen = played.current === id || shownContent(id)?.playable;
    if (wasOpen && isUserAuthorized) Toast.showWarning('Your access to this title has ended');
    // Who comes back from the sign-in without an account has changed their mind.
    if (askedToSignIn.current && !isUserAuthorized) NavigationUtility.goBack(navigation);
    else NavigationUtility.navigateToLoginOrGoBack(navigation, { isUserAuthorized });
    askedToSignIn.current = !isUserAuthorized;
  }, [mayNotPlay, isReading, navigation, id, content?.playable]);

  // Without a connection, what the viewer has taken along plays from the phone.
  const needsDownload = state === 'failed' && !isLocal(params) && !trailer;
  useEffect(() => {
    if (!needsDownload) return;
    void addressOfDownload(contentId).then(
      (offlineVideoUri) => offlineVideoUri && navigation.isFocused() && navigation.setParams({ offlineVideoUri }),
    );
  }, [needsDownload, contentId, navigation]);

  const item = useMemo<PlayerItem | undefined>(() => data?.content && { ...data, key: id, content: data.content }, [data, id]);
  return {
    item,
    /** What is known of it before an answer, or without a connection: as it was when the viewer took it along. */
    film: content ?? downloads.find(contentId)?.video,
    /** "failed" while it could not be asked for, also during the next try. */
    status: mayNotPlay ? 'refused' : isLocal(params) || content || !id ? 'ready' : state,
    retry: again,
    /** Asks for another address to play from. Nothing is known of the item until that has come. */
    openAgain: () => setOpenings((before) => before + 1),
  } as const;
}

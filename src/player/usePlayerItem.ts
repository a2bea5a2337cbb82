import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { loadDetails } from '../content/loadDetails';
import { DataContext } from '../core/context/DataContext';
import { useLatest } from '../core/hooks/useLatest';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import type { ContentDetailsReply, ContentRecord } from '../services/records';
import type { PlayerRouteParams } from './PlayerRouteParams';

export interface PlayerItem extends Partial<ContentDetailsReply> {
  /** The content key under which it was loaded. */
  key: string;
  content: ContentRecord;
}

/** What may be shown: a viewer without the right to an item never sees it. A trailer is for everybody. */
export const mayWatch = (content: ContentRecord | undefined, { trailer }: Pick<PlayerRouteParams, 'trailer'>) =>
  Boolean(trailer || content?.playable);

/**
 * The item of the player's route, loaded again each time that the screen comes into view: rights may have
 * changed. Whoever may not watch it is led away.
 */
export function usePlayerItem(params: PlayerRouteParams) {
  const { id, trailer } = params;
  const isLocal = Boolean(params.offlineVideoUri || params.uploadedVideoUrl);
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const latest = useLatest(id);
  const [item, setItem] = useState<PlayerItem>();
  const [failedId, setFailedId] = useState<string>();
  const askedToSignIn = useRef(false);
  const loading = useRef('');

  const refuse = useCallback(() => {
    setItem(undefined);
    const { isUserAuthorized } = DataContext.get();
    // Who comes back from the sign-in without an account has changed their mind.
    if (askedToSignIn.current && !isUserAuthorized) NavigationUtility.goBack(navigation);
    else NavigationUtility.navigateToLoginOrGoBack(navigation, { isUserAuthorized });
    askedToSignIn.current = !isUserAuthorized;
  }, [navigation]);

  const load = useCallback(() => {
    // The first look at a screen is also its first focus.
    if (loading.current === id) return;
    loading.current = id;
    latest(loadDetails(id))
      .then((details) => {
        const content = details?.content;
        // Without an answer, a film that lies on the phone still plays.
        if (isLocal ? content?.playable === false : !mayWatch(content, { trailer })) refuse();
        else if (content) setItem({ ...details, key: id, content });
        else if (!isLocal) throw new Error('The back end knows no such item.');
      })
      .catch((error) => {
        console.error('Err in player screen mounting: ', error);
        setFailedId(id);
      })
      .finally(() => {
        loading.current = '';
      });
  }, [id, trailer, isLocal, latest, refuse]);

  useEffect(() => {
    load();
    return navigation.addListener('focus', load);
  }, [load, navigation]);

  const isCurrent = item?.key === id;
  const retry = () => {
    setFailedId(undefined);
    load();
  };
  return { item: isCurrent ? item : undefined, failed: failedId === id && !isCurrent, retry };
}

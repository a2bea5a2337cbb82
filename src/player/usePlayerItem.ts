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

interface Answer {
  id: string;
  status: 'ready' | 'refused' | 'failed';
  /** Missing for a film on the phone that the back end could not be asked about. */
  item?: PlayerItem;
}

/**
 * The item of the player's route, loaded again each time that the screen comes into view: rights may have
 * changed. Whoever may not watch it is led away.
 */
export function usePlayerItem(params: PlayerRouteParams) {
  const { id, trailer } = params;
  const isLocal = Boolean(params.offlineVideoUri || params.uploadedVideoUrl);
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const latest = useLatest(id);
  const [answer, setAnswer] = useState<Answer>();
  const askedToSignIn = useRef(false);
  const loading = useRef('');

  const refuse = useCallback(() => {
    setAnswer({ id, status: 'refused' });
    const { isUserAuthorized } = DataContext.get();
    // Who comes back from the sign-in without an account has changed their mind.
    if (askedToSignIn.current && !isUserAuthorized) NavigationUtility.goBack(navigation);
    else NavigationUtility.navigateToLoginOrGoBack(navigation, { isUserAuthorized });
    askedToSignIn.current = !isUserAuthorized;
  }, [id, navigation]);

  const load = useCallback(() => {
    // The first look at a screen is also its first focus.
    if (loading.current === id) return;
    loading.current = id;
    latest(loadDetails(id))
      .then((details) => {
        const content = details?.content;
        // A trailer is for everybody, and without an answer a film that lies on the phone still plays.
        if (isLocal ? content?.playable === false : details && !trailer && !content?.playable) refuse();
        else if (content || isLocal) setAnswer({ id, status: 'ready', item: content && { ...details, key: id, content } });
        else throw new Error('The back end knows no such item.');
      })
      .catch((error) => {
        console.error('Err in player screen mounting: ', error);
        // What plays already goes on.
        setAnswer((before) => (before?.id === id && before.status === 'ready' ? before : { id, status: isLocal ? 'ready' : 'failed' }));
      })
      .finally(() => {
        loading.current = '';
      });
  }, [id, trailer, isLocal, latest, refuse]);

  useEffect(() => {
    load();
    return navigation.addListener('focus', load);
  }, [load, navigation]);

  const current = answer?.id === id ? answer : undefined;
  const retry = () => {
    setAnswer(undefined);
    load();
  };
  return { item: current?.item, status: current?.status ?? 'loading', retry };
}

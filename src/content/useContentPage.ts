import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { DataContext } from '../core/context/DataContext';
import { useLatest } from '../core/hooks/useLatest';
import { decodeContentId } from '../core/utilities/contentKey';
import { ContinueWatchingUtility } from '../core/utilities/ContinueWatchingUtility';
import { knownContent } from '../core/utilities/knownContent';
import type { ContentDetailsReply, ContentRecord } from '../services/records';
import { loadDetails } from './loadDetails';

interface Held {
  content?: ContentRecord;
  recommendations?: ContentDetailsReply['recommendations'];
  /** The details are here, and not only what a card knew. */
  isWhole?: boolean;
}

/**
 * What a page shows for its key: first what the card knew from which it was opened, then the details. They are
 * asked for at every return to the page, since a film was watched or bought meanwhile; what shows stays until then.
 */
export function useContentPage(key: string) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const [held, setHeld] = useState<Held>(() => ({ content: knownContent.find(decodeContentId(key).contentId) }));
  const [loading, setLoading] = useState(true);
  const latest = useLatest(key);

  const load = useCallback(async () => {
    setLoading(true);
    // What was watched a moment ago is part of the answer.
    const asked = ContinueWatchingUtility.settled().then(() => loadDetails(key));
    const details = await latest(asked.catch(() => undefined));
    if (details?.content) setHeld({ ...details, isWhole: true });
    // A card is no proof that its item is still there.
    else setHeld((before) => (before.isWhole ? before : {}));
    setLoading(false);
  }, [key, latest]);

  useEffect(() => {
    const open = () => {
      DataContext.get().showHideMiniPlayer(false);
      void load();
    };
    if (navigation.isFocused()) open();
    return navigation.addListener('focus', open);
  }, [navigation, load]);

  const title = held.content?.title;
  useEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);

  const setContent = useCallback((content: ContentRecord) => setHeld((before) => ({ ...before, content })), []);
  return { ...held, loading, load, setContent };
}

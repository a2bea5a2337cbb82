import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { DataContext } from '../core/context/DataContext';
import { useLatest } from '../core/hooks/useLatest';
import { decodeContentId } from '../core/utilities/contentKey';
import { knownContent } from '../core/utilities/knownContent';
import type { ContentDetailsReply, ContentRecord } from '../services/records';
import { loadDetails } from './loadDetails';

interface Held {
  content?: ContentRecord;
  recommendations?: ContentDetailsReply['recommendations'];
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
    DataContext.get().showHideMiniPlayer(false);
    setLoading(true);
    const details = await latest(loadDetails(key).catch(() => undefined));
    if (details?.content) setHeld({ content: details.content, recommendations: details.recommendations });
    // A card is no proof that its item is still there.
    else setHeld((before) => (before.recommendations ? before : {}));
    setLoading(false);
  }, [key, latest]);

  useEffect(() => {
    if (navigation.isFocused()) void load();
    return navigation.addListener('focus', () => void load());
  }, [navigation, load]);

  const title = held.content?.title;
  useEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);

  const setContent = useCallback((content: ContentRecord) => setHeld((before) => ({ ...before, content })), []);
  return { ...held, loading, load, setContent };
}

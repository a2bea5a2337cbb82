import { useCallback, useEffect, useMemo } from 'react';
import { DataContext } from '../core/context/DataContext';
import { changeContent, contentDetails } from '../core/data/contentDetails';
import { useRecord } from '../core/data/useRecord';
import { useContinueWatching } from '../core/lists/ContinueWatchingContext';
import { useAppNavigation, useScreenTitle } from '../routes/navigation';
import type { ContentRecord } from '../services/records';
import { withLeftPlace } from './series/withLeftPlace';

/** What a page shows for its key: first what the card knew from which it was opened, then the details. */
export function useContentPage(key: string) {
  const navigation = useAppNavigation();
  const { data, isWhole, state, again } = useRecord(contentDetails(key));
  const left = useContinueWatching(({ playlist }) => playlist.content);
  const told = data?.content;
  const content = useMemo(() => told && withLeftPlace(told, left), [told, left]);

  useEffect(() => {
    const hide = () => DataContext.get().showHideMiniPlayer(false);
    if (navigation.isFocused()) hide();
    return navigation.addListener('focus', hide);
  }, [navigation]);

  useScreenTitle(told?.title);

  const setContent = useCallback((content: ContentRecord) => changeContent(key, content), [key]);
  return {
    content,
    recommendations: data?.recommendations,
    /** The details are here; before that, the item is what its card knew. */
    isWhole,
    loading: !isWhole && state !== 'failed',
    load: again,
    setContent,
  };
}

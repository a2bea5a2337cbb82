import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Toast } from '../../base/Toast';
import { useDataContext } from '../../core/context/DataContext';
import { loadDetails } from '../../core/data/contentDetails';
import { requireUser } from '../../core/hooks/requireUser';
import { usePaymentContext } from '../../core/providers/PaymentContext';
import { decodeContentId } from '../../core/utilities/contentKey';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { ContentRecord } from '../../services/records';
import { castSession } from '../cast/castSession';
import { playAction } from './playAction';

export interface PlayRequest {
  /** The key of the page. */
  contentId: string;
  content?: ContentRecord;
  /** The page's details are on their way; until they are here nobody knows what a press would do. */
  loading?: boolean;
  /** Takes the item as it is after a purchase. */
  setContent: (content: ContentRecord) => void;
  /** What the page was opened with: a guest who signs in from here comes back to it. */
  routeParams?: object;
}

/** Details that take no longer than this are not worth a spinner. */
const PATIENCE = 250;

/** Plays the item, or leads to what has to happen first. */
export function usePlay({ contentId, content, loading = false, setContent, routeParams }: PlayRequest) {
  const navigation = useAppNavigation();
  const isUserAuthorized = useDataContext((data) => data.isUserAuthorized);
  const { openPaymentModal } = usePaymentContext();
  const [refreshing, setRefreshing] = useState(false);
  /** Pressed while the details were still on their way: it counts when they are here. */
  const isAwaited = useRef(false);
  const isSlow = useIsSlow(loading);

  const refresh = async () => {
    setRefreshing(true);
    try {
      const details = await loadDetails(contentId);
      if (details?.content) setContent(details.content);
    } catch {
      // Logged by the client. What the page holds stays true until its next load.
    } finally {
      setRefreshing(false);
    }
  };

  const press = () => {
    if (refreshing) return;
    if (loading) {
      isAwaited.current = true;
      return;
    }
    try {
      const action = playAction(contentId, content, isUserAuthorized);
      if (action.does === 'signIn') requireUser({ returnTo: routeParams && { name: RouteNames.CONTENT, params: routeParams } });
      else if (action.does === 'buy') openPaymentModal({ contentId: action.contentId }, () => void refresh());
      else if (castSession.isConnected()) void castSession.play(content!, decodeContentId(action.key).contentId);
      else NavigationUtility.navigateToVideoPlayer(navigation, action.key, content!);
    } catch (error) {
      console.error('Error in play video', error);
      Toast.showInfo('There is nothing to play here yet');
    }
  };

  const pressNow = useEffectEvent(press);
  useEffect(() => {
    if (loading || !isAwaited.current) return;
    isAwaited.current = false;
    pressNow();
  }, [loading]);
  // Whoever goes elsewhere meanwhile is not fetched back, nor sent on when they return.
  useEffect(() => navigation.addListener('blur', () => void (isAwaited.current = false)), [navigation]);

  return { press, refreshing, isBusy: refreshing || isSlow };
}

/** Whether something has been going on for so long that the viewer should see it. */
function useIsSlow(going: boolean) {
  const [slow, setSlow] = useState(false);
  useEffect(() => {
    if (!going) return;
    const timer = setTimeout(() => setSlow(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setSlow(false);
    };
  }, [going]);
  return slow;
}

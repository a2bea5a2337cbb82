/*
 * Keeps a growing list of notifications for a screen. One function fetches the next page; it runs
 * on mounting, on a focus that follows a failure, and when the caller asks. Refs carry the
 * progress between the calls without a render. A logout empties the list and sets the failure
 * mark, so the next focus begins again at page 0.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { eventBus } from '../../base/eventBus';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { Notifications } from '../../services/clients/Notifications';
import type { NotificationRecord } from '../../services/records';
import { Utilities } from '../../services/Utilities';
import type { HeaderProps } from '../header/HeaderProps';

const PAGE_SIZE = 15;

/** The viewer's notifications, page by page. A page that fails is asked for again when the screen is next looked at. */
export function useNotifications(navigation: HeaderProps['navigation']) {
  const [list, setList] = useState<NotificationRecord[]>([]);
  const [loading, setLoading] = useState(true);
  const page = useRef(0);
  // A ref and not state: a second call sees it at once, before any render, and leaves.
  const asking = useRef(false);
  const failed = useRef(false);

  const loadMore = useCallback(async () => {
    if (asking.current) return;
    asking.current = true;
    failed.current = false;
    try {
      const found = await new Notifications().getNotifications(page.current, PAGE_SIZE);
      // An answer of another shape is treated like a failed request.
      if (!Array.isArray(found)) throw new Error('No list came.');
      setList((held) => Utilities.replaceSameIds(held, found));
      // Moves on only after a success, so a failed page 2 is asked for as page 2 again.
      page.current += 1;
    } catch (error) {
      failed.current = true;
      console.warn('The notifications could not be loaded:', error);
      // Whoever is not signed in has none.
      if (DataContext.get().isUserAuthorized) Toast.showError('Notifications could not be loaded.');
    } finally {
      asking.current = false;
      setLoading(false);
    }
  }, []);

  useEffect(() => {
    void loadMore();
    const subscriptions = [
      navigation.addListener('focus', () => {
        if (failed.current) void loadMore();
      }),
      // The next viewer's are asked for when they look.
      eventBus.on('LOGOUT', () => {
        setList([]);
        page.current = 0;
        failed.current = true;
      }),
    ];
    return () => subscriptions.forEach((end) => end());
  }, [loadMore, navigation]);

  return { list, loading, loadMore };
}

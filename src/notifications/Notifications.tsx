/*
 * Lists the viewer's notifications as cards, on a page of their own or in the panel under the
 * bell. The paged query supplies the items and a state, and these choose what is shown: shapes, a
 * notice with a retry, the rows, or a notice that there is nothing. Each card follows its own link
 * and copies its own coupon, but the mark for a copied one is kept here for all of them.
 */
import { useRoute } from '@react-navigation/native';
import { memo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Notice } from '../component/UI/page/Notice';
import { ListShapes } from '../component/UI/shape/ListShapes';
import { Shape } from '../component/UI/shape/Shape';
import { DataContext } from '../core/context/DataContext';
import { usePages } from '../core/data/usePages';
import { COLUMN, useMeasures } from '../core/form';
import { useIconText } from '../core/hooks/ThemeHooks';
import { clipboard } from '../platform/clipboard';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { LazyPage } from '../rows/LazyPage';
import { useContentWidth } from '../rows/useSliderWidth';
import type { NotificationRecord } from '../services/records';
import { NotificationCard } from './NotificationCard';
import { openLink } from './openLink';
import { notifications } from './queries';

const PANEL_WIDTH = 400;

/** A card with a link, and the room between two of them. */
const CARD = 150;
const GAP = 12;

interface ItemProps {
  notification: NotificationRecord;
  width: number;
  isCopied: boolean;
  /**
   * Takes an id and not a flag, so that the state's setter can be passed as it is. It stays the
   * same function between renders, which lets memo skip the cards that did not change.
   */
  setCopied: (id: string) => void;
}

/** Each page that comes brings a new list of the same notifications. */
const Item = memo(function Item({ notification, width, isCopied, setCopied }: ItemProps) {
  const navigation = useAppNavigation();
  return (
    <NotificationCard
      notification={notification}
      width={width}
      copied={isCopied}
      onOpen={() => {
        openLink(notification, navigation, DataContext.get());
        // The bell's panel is open as long as this flag is true, so following a link closes it.
        DataContext.get().setNotification(false);
      }}
      onCopy={() =>
        clipboard.copy(notification.coupon ?? '').then(
          () => setCopied(notification._id),
          (error) => console.warn('The coupon was not copied:', error),
        )
      }
    />
  );
});

/** The cards of a viewer's notifications: a screen of its own, and what a desktop's bell opens. */
export default function Notifications() {
  const list = usePages(notifications);
  const { items, state, again } = list;
  // The id of the last coupon copied; copying another one turns the former card back to its first
  // label.
  const [copied, setCopied] = useState<string>();
  const window = useWindowDimensions();
  const title = useIconText('notifications');
  const contentWidth = useContentWidth();
  const isPage = useRoute().name === RouteNames.NOTIFICATIONS;
  // Under any route name but its own, the list takes the panel's measures: 400 wide and 0.6 of the
  // window's height, which is 480 in a window of 800.
  const width = isPage ? Math.min(contentWidth, COLUMN) : PANEL_WIDTH;
  const { edge, right } = useMeasures();

  const place = { paddingTop: GAP, paddingLeft: edge, paddingRight: right };
  const shape = (
    <View style={place}>
      <Shape style={styles.shape} />
    </View>
  );
  // A row counts 150 for the card and 12 for the padding above it, so 162 in all. The one
  // placeholder element serves every row.
  const rows = items.map((item) => ({
    key: item._id,
    height: CARD + GAP,
    shape,
    draw: () => (
      <View style={place}>
        <Item notification={item} width={width - edge - right} isCopied={item._id === copied} setCopied={setCopied} />
      </View>
    ),
  }));

  // The items are looked at last. Before an answer or after a failure an empty list does not mean
  // that there are no notifications.
  return (
    <View style={[styles.container, { width }, isPage ? styles.page : { height: window.height * 0.6 }]}>
      {isPage && <ScreenHeader title={title} />}
      {state === 'loading' ? (
        <ListShapes height={120} />
      ) : state === 'failed' ? (
        <Notice text="Notifications could not be loaded." retry={again} />
      ) : items.length ? (
        <LazyPage label={title} rows={rows} list={list} ahead={5} />
      ) : (
        <Notice text="No Notification Available" detail="What is new here, and what you were promised, comes to this page." />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignSelf: 'center', overflow: 'hidden' },
  page: { flex: 1 },
  shape: { height: CARD, borderRadius: 5 },
});

import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Notice } from '../component/UI/page/Notice';
import { ListShapes } from '../component/UI/shape/ListShapes';
import { DataContext } from '../core/context/DataContext';
import { useEndlessList } from '../core/data/useListEnd';
import { usePages } from '../core/data/usePages';
import { COLUMN, useIsDesktop, useMeasures } from '../core/form';
import { useIconText } from '../core/hooks/ThemeHooks';
import { clipboard } from '../platform/clipboard';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { ListFoot } from '../rows/ListFoot';
import { useContentWidth } from '../rows/useSliderWidth';
import { NotificationCard } from './NotificationCard';
import { openLink } from './openLink';
import { notifications } from './queries';

const PANEL_WIDTH = 400;

/** The cards of a viewer's notifications: a screen of its own, and what a desktop's bell opens. */
export default function Notifications() {
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const list = usePages(notifications);
  const { items, state, again } = list;
  const endless = useEndlessList(list, 5);
  const [copiedIndex, setCopiedIndex] = useState(-1);
  const window = useWindowDimensions();
  const title = useIconText('notifications');
  const contentWidth = useContentWidth();
  const isPage = useRoute().name === RouteNames.NOTIFICATIONS;
  const width = isPage ? Math.min(contentWidth, COLUMN) : PANEL_WIDTH;
  const { edge, right } = useMeasures();

  return (
    <View style={[styles.container, { width }, isPage ? styles.page : { height: window.height * 0.6 }]}>
      {isPage && <ScreenHeader title={title} />}
      {state === 'loading' ? (
        <ListShapes height={120} />
      ) : state === 'failed' ? (
        <Notice text="Notifications could not be loaded." retry={again} />
      ) : (
        <FlatList
          data={items}
          keyExtractor={({ _id }) => _id}
          extraData={copiedIndex}
          showsVerticalScrollIndicator={isDesktop}
          contentContainerStyle={[styles.cards, { paddingLeft: edge, paddingRight: right }]}
          {...endless}
          ListFooterComponent={items.length ? <ListFoot {...list} /> : null}
          ListEmptyComponent={
            <Notice text="No Notification Available" detail="What is new here, and what you were promised, comes to this page." />
          }
          renderItem={({ item, index }) => (
            <NotificationCard
              notification={item}
              width={width - edge - right}
              copied={index === copiedIndex}
              onOpen={() => {
                openLink(item, navigation, DataContext.get());
                DataContext.get().setNotification(false);
              }}
              onCopy={() =>
                clipboard.copy(item.coupon ?? '').then(
                  () => setCopiedIndex(index),
                  (error) => console.warn('The coupon was not copied:', error),
                )
              }
            />
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignSelf: 'center', overflow: 'hidden' },
  page: { flex: 1 },
  cards: { flexGrow: 1, gap: 12, paddingVertical: 12 },
});

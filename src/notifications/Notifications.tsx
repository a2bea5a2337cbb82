import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Notice } from '../component/UI/page/Notice';
import { Spinner } from '../component/UI/spinner/Spinner';
import { DataContext } from '../core/context/DataContext';
import { usePages } from '../core/data/usePages';
import { useIsDesktop } from '../core/form';
import { useIconText } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { clipboard } from '../platform/clipboard';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { NotificationCard } from './NotificationCard';
import { openLink } from './openLink';
import { notifications } from './queries';

const DESKTOP_WIDTH = 400;

/** The cards of a viewer's notifications: a screen of its own, and what a desktop's bell opens. */
export default function Notifications() {
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const { items, state, more, again } = usePages(notifications);
  const [copiedIndex, setCopiedIndex] = useState(-1);
  const window = useWindowDimensions();
  const title = useIconText('notifications');
  const width = isDesktop ? DESKTOP_WIDTH : window.width;
  const isPage = useRoute().name === RouteNames.NOTIFICATIONS;

  return (
    <View style={[styles.container, { width }, isPage ? styles.page : { height: window.height * 0.6 }, !isDesktop && styles.black]}>
      {isPage && <ScreenHeader title={title} customColor="white" />}
      {state === 'loading' ? (
        <Spinner visible />
      ) : state === 'failed' ? (
        <Notice onDark text="Notifications could not be loaded." retry={again} />
      ) : (
        <FlatList
          data={items}
          keyExtractor={({ _id }) => _id}
          extraData={copiedIndex}
          showsVerticalScrollIndicator={isDesktop}
          contentContainerStyle={styles.cards}
          onEndReached={more}
          onEndReachedThreshold={5}
          ListEmptyComponent={<Text style={styles.empty}>No Notification Available</Text>}
          renderItem={({ item, index }) => (
            <NotificationCard
              notification={item}
              width={width - 16}
              copied={index === copiedIndex}
              onOpen={() => {
                openLink(item, navigation, DataContext.get());
                DataContext.get().setNotification(false);
              }}
              onCopy={() => {
                setCopiedIndex(index);
                clipboard.copy(item.coupon ?? '').catch((error) => console.warn('The coupon was not copied:', error));
              }}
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
  black: { backgroundColor: 'black' },
  cards: { flexGrow: 1, alignItems: 'center', gap: 12, paddingVertical: 12 },
  empty: { margin: 'auto', color: 'white', fontSize: 16 },
});

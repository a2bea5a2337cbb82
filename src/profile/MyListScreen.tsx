import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { eventBus } from '../base/eventBus';
import { WatchLaterPlaylist } from '../browse/viewerLists/ViewerLists';
import { ScreenHeader, Spinner } from '../component/UI';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { DataContext } from '../core/context/DataContext';
import { useIconText, useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { SDKFactory } from '../services/SDKFactory';

/** Whether the viewer is signed in, has kept something, and the app shows such a list at all. */
async function hasSomethingToShow(): Promise<boolean> {
  const { configuration, isUserAuthorized } = DataContext.get();
  if (!isUserAuthorized || configuration?.defaultPlaylists?.watchLater?.status !== 1) return false;
  const playlist = await new SDKFactory().create('watch-later').getWatchLaterPlaylist();
  return Boolean(playlist?.content?.length);
}

/** What the viewer has put aside to watch. */
export default function MyListScreen() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const [state, setState] = useState<'loading' | 'empty' | 'filled'>('loading');
  const [isSignedIn] = useUserAuthenticated();
  const title = useIconText('myList');

  const check = () =>
    hasSomethingToShow().then(
      (isFilled) => setState(isFilled ? 'filled' : 'empty'),
      (error) => {
        console.error('Err in contWatchAndWatchLaterConditions', error);
        setState('empty');
      },
    );

  useEffect(() => {
    void check();
    const ends = [navigation.addListener('focus', check), eventBus.on('LOGOUT', () => setState('empty'))];
    return () => ends.forEach((end) => end());
  }, [navigation, isSignedIn]);

  return (
    <LinearGradientWidget>
      <ScreenHeader title={title} />
      {state === 'loading' && <Spinner visible />}
      {state === 'filled' && <WatchLaterPlaylist navigation={navigation} vertical visibleName={false} emptyWatchLater={() => void check()} />}
      {state === 'empty' && (
        <View style={styles.empty}>
          <Text style={{ fontSize: 20 }}>No Data Available!</Text>
        </View>
      )}
    </LinearGradientWidget>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

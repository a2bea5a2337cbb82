import { useNavigation, useRoute, type NavigationProp, type ParamListBase, type RouteProp } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Spinnerr } from '../component/UI/spinner/Spinnerr';
import { DataContext } from '../core/context/DataContext';
import { useAlias } from '../core/hooks/ThemeHooks';
import { useContinueWatching } from '../core/lists/ContinueWatchingContext';
import { Text } from '../core/text/Text';
import type { Navigator } from '../core/utilities/NavigationUtility';
import type { PlaylistRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import type { CardPress, CardSettings } from './card/CardProps';
import { Playlist } from './row/Playlist';
import { ContinueWatchingPlaylist } from './viewerLists/ViewerLists';

interface Params {
  id?: string;
  onPress?: CardPress;
  onLongPress?: CardSettings['onLongPress'];
}

async function loadPlaylist(id: string): Promise<PlaylistRecord | undefined> {
  const { configuration, isUserAuthorized, user } = DataContext.get();
  const userId = isUserAuthorized ? user?._id : '';
  const details = await new SDKFactory().create('zemblo').getContentDetails(`v-${configuration?._id}-${id}`, userId);
  return details?.recommendations?.playlist;
}

/** The whole of one list: a row's, a genre's, a cast member's, or what the viewer has begun. */
export default function MorePlaylistScreen() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { id = '', onPress, onLongPress } = useRoute<RouteProp<{ browse: Params }>>().params ?? {};
  const isBegun = id.endsWith('_cw');
  const begun = useContinueWatching(({ playlist }) => playlist);
  const alias = useAlias();
  const [{ playlist, loading }, setState] = useState<{ playlist?: PlaylistRecord; loading: boolean }>({ loading: !isBegun && Boolean(id) });

  // A list that could not be loaded is asked for again when the viewer comes back.
  const isLoaded = useRef(false);
  useEffect(() => {
    const load = () => {
      if (isBegun || !id || isLoaded.current) return;
      isLoaded.current = true;
      loadPlaylist(id).then(
        (loaded) => setState({ playlist: loaded, loading: false }),
        (error) => {
          console.error('logging the error while loading playlist', error);
          isLoaded.current = false;
          setState({ loading: false });
        },
      );
    };
    load();
    return navigation.addListener('focus', load);
  }, [navigation, id, isBegun]);

  const special = isBegun ? begun.name : id.endsWith('_gp') && alias('genrePlaylist');
  const title = special ? ` ${alias('moreFromPlaylist')} ${special}` : (playlist?.name ?? '');
  const hasItems = Boolean((isBegun ? begun : playlist)?.content?.length);

  return (
    <LinearGradientWidget>
      <ScreenHeader navigation={navigation as never} title={title} />
      {loading && <Spinnerr visible />}
      {!loading && hasItems && isBegun && (
        <ContinueWatchingPlaylist navigation={navigation as Navigator} vertical visibleName={false} />
      )}
      {!loading && hasItems && !isBegun && (
        <Playlist
          playlist={playlist!}
          navigation={navigation as Navigator}
          vertical
          visibleName={false}
          onPress={onPress}
          onLongPress={onLongPress}
        />
      )}
      {!loading && !hasItems && (
        <View style={styles.empty}>
          <Text style={styles.text}>No Content Available</Text>
        </View>
      )}
    </LinearGradientWidget>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 20 },
});

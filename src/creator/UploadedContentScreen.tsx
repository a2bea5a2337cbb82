import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import { Notice } from '../component/UI/page/Notice';
import { Spinner } from '../component/UI/spinner/Spinner';
import { Touchable } from '../component/UI/Touchable';
import { queryClient } from '../core/data/client';
import { useIsSeen } from '../core/data/useIsSeen';
import { usePages } from '../core/data/usePages';
import { useColorPalette, useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../core/providers/DimensionsProvider';
import { Text } from '../core/text/Text';
import { ContentUtility } from '../core/utilities/ContentUtility';
import { pose } from '../playback/usePose';
import UploadButton from '../reactions/UploadButton';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import type { ContentRecord } from '../services/records';
import { LazyPage } from './page/LazyPage';
import { ownUploads } from './queries';

const EDGE = 16;
const WORDS = 72;

/** The films that the viewer has uploaded, newest first. Phones only: a browser is led home. */
export default function UploadedContentScreen() {
  const navigation = useAppNavigation();
  const isWeb = PlatformUtility.isWeb();
  const isSeen = useIsSeen();
  useEffect(() => {
    if (isSeen && isWeb) navigation.navigate(RouteNames.HOME);
  }, [isSeen, isWeb, navigation]);
  const [isSignedIn] = useUserAuthenticated();
  if (isWeb) return null;
  return (
    <LinearGradientWidget>
      <ScreenHeader title="Uploaded Content" />
      {isSignedIn ? <Uploads /> : <Notice text="No Content Available" detail="Sign in to see what you have uploaded." />}
      <UploadButton />
    </LinearGradientWidget>
  );
}

/** Each visit begins with the newest page, where a new upload stands. */
function useFirstPageOnReturn() {
  const navigation = useAppNavigation();
  useEffect(
    () =>
      navigation.addListener('blur', () =>
        queryClient.setQueryData<{ pages: unknown[]; pageParams: unknown[] }>(
          ownUploads.key,
          (read) => read && { pages: read.pages.slice(0, 1), pageParams: read.pageParams.slice(0, 1) },
        ),
      ),
    [navigation],
  );
}

function Uploads() {
  const { width = 0 } = useDimensionsContext() ?? {};
  const { items, state, isReading, more, again } = usePages(ownUploads);
  useFirstPageOnReturn();

  if (!items.length) {
    if (state === 'loading') return <Spinner visible />;
    return <Notice text="No Content Available" retry={state === 'failed' ? again : undefined} />;
  }
  const height = ((width - 2 * EDGE) * 9) / 16 + WORDS;
  const rows = items.map((item) => ({ key: item._id, height, draw: () => <UploadCard item={item} /> }));
  return <LazyPage label="Uploaded Content" rows={rows} more={more} foot={isReading && <Spinner visible size={32} />} />;
}

function UploadCard({ item }: { item: ContentRecord }) {
  const navigation = useAppNavigation();
  const { textColor } = useColorPalette();
  const { _id, title, ageRating, horizontalThumbnail, thumbnail, webhookResponse } = item;

  const play = () => {
    navigation.navigate(RouteNames.PLAYER, {
      id: ContentUtility.getContentId(_id, 'video', _id),
      uploadedVideoUrl: webhookResponse?.sourceUrl,
    });
    pose.lieDown();
  };

  return (
    <Touchable accessibilityLabel={title} onPress={play} style={[styles.card, { backgroundColor: `${textColor}14` }]}>
      <ImageComponent source={{ uri: horizontalThumbnail || thumbnail }} style={styles.picture} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {ageRating && <Text style={[styles.age, { borderColor: `${textColor}80` }]}>{ageRating}</Text>}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: EDGE, marginTop: 12, borderRadius: 12, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 16 / 9 },
  words: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingVertical: 8 },
  title: { flex: 1, fontSize: 16, lineHeight: 21 },
  age: { paddingLeft: 12, borderLeftWidth: 2, fontSize: 14 },
});

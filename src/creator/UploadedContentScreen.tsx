/*
 * Shows signed-in viewers their uploads on a phone as a scrolling column of cards, and a guest a
 * notice that leads to the login; in a browser it draws nothing and goes home. Uploads reads the
 * pages of ownUploads and chooses between quiet shapes, a retry, an invitation to upload and the
 * rows. Leaving the screen cuts the cached pages back to the first. A row's height is calculated
 * before its card is drawn, so the numbers in Uploads and in the styles have to agree.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { Column } from '../component/UI/Column';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import { Notice } from '../component/UI/page/Notice';
import { ListShapes } from '../component/UI/shape/ListShapes';
import { Touchable } from '../component/UI/Touchable';
import { queryClient } from '../core/data/client';
import { useIsSeen } from '../core/data/useIsSeen';
import { usePages } from '../core/data/usePages';
import { COLUMN, measures } from '../core/form';
import { useColorPalette, useIconText, useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../core/providers/DimensionsProvider';
import { Text } from '../core/text/Text';
import { ContentUtility } from '../core/utilities/ContentUtility';
import { pose } from '../playback/usePose';
import UploadButton, { usePickVideo, useTakesUploads } from '../reactions/UploadButton';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import type { ContentRecord } from '../services/records';
import { LazyPage } from '../rows/LazyPage';
import { ownUploads } from './queries';

/** Only phones have this list. */
const { edge: EDGE, down: GAP } = measures(false);
/**
 * Room for the words under a picture. It equals the minHeight of styles.words, so the two change
 * together.
 */
const WORDS = 52;

/** The films that the viewer has uploaded, newest first. Phones only: a browser is led home. */
export default function UploadedContentScreen() {
  const navigation = useAppNavigation();
  const isWeb = PlatformUtility.isWeb();
  const isSeen = useIsSeen();
  // Navigation is a side effect, so it waits for an effect instead of running while the screen
  // renders, and for the screen to be seen.
  useEffect(() => {
    if (isSeen && isWeb) navigation.navigate(RouteNames.HOME);
  }, [isSeen, isWeb, navigation]);
  const [isSignedIn] = useUserAuthenticated();
  // This return stands below the hooks, because React needs them called in the same order on each
  // render.
  if (isWeb) return null;
  return (
    <LinearGradientWidget>
      <Column>
        <ScreenHeader title="Uploaded Content" />
        {isSignedIn ? <Uploads /> : <Guest />}
      </Column>
      <UploadButton />
    </LinearGradientWidget>
  );
}

function Guest() {
  const navigation = useAppNavigation();
  const action = { title: useIconText('login'), onPress: () => navigation.navigate(RouteNames.LOGIN) };
  return <Notice text="No Content Available" detail="Sign in to see what you have uploaded." action={action} />;
}

/** Each visit begins with the newest page, where a new upload stands. */
function useFirstPageOnReturn() {
  const navigation = useAppNavigation();
  // The effect hands back what addListener returns, which React then calls as its cleanup. Pages
  // and pageParams belong together by place, so both are cut alike: after three pages, one of each
  // stays. With nothing cached, read is undefined and the cache is left as it is.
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
  const navigation = useAppNavigation();
  const takesUploads = useTakesUploads();
  const pick = usePickVideo((file) => navigation.navigate(RouteNames.UPLOAD, { file }));
  const list = usePages(ownUploads);
  const { items, state, again } = list;
  useFirstPageOnReturn();

  // The card's width without its two edges, at 16 to 9, plus the words. Were EDGE 15 in a window
  // of 390, below COLUMN, the picture would be 360 by 202.5 and the card 254.5 high.
  const height = ((Math.min(width, COLUMN) - 2 * EDGE) * 9) / 16 + WORDS;
  // The state counts only while there are no items, so films that were already read stay on show
  // when a later page fails.
  if (!items.length) {
    if (state === 'loading') return <ListShapes height={height} gap={GAP} />;
    if (state === 'failed') return <Notice text="No Content Available" retry={again} />;
    // Without an action the notice has no button to offer, as when this viewer can't upload.
    const action = takesUploads ? { title: 'Choose a video', onPress: () => void pick() } : undefined;
    return <Notice text="No Content Available" detail="The videos that you upload will be here." action={action} />;
  }
  // GAP is added here because the card's own marginTop takes that room inside the row.
  const rows = items.map((item) => ({ key: item._id, height: height + GAP, draw: () => <UploadCard item={item} /> }));
  return <LazyPage label="Uploaded Content" rows={rows} list={list} />;
}

function UploadCard({ item }: { item: ContentRecord }) {
  const navigation = useAppNavigation();
  const { textColor } = useColorPalette();
  const { _id, title, ageRating, horizontalThumbnail, thumbnail, webhookResponse } = item;

  // A film without a webhookResponse still opens, with uploadedVideoUrl undefined.
  const play = () => {
    navigation.navigate(RouteNames.PLAYER, {
      id: ContentUtility.getContentId(_id, 'video', _id),
      uploadedVideoUrl: webhookResponse?.sourceUrl,
    });
    pose.lieDown();
  };

  // The two digits after textColor are its opacity in hex, 14 for about 8% and 80 for about 50%,
  // which needs a colour written as # and six digits.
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
  card: { marginHorizontal: EDGE, marginTop: GAP, borderRadius: 12, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 16 / 9 },
  words: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingVertical: 8 },
  title: { flex: 1, fontSize: 16, lineHeight: 21 },
  age: { paddingLeft: 12, borderLeftWidth: 2, fontSize: 14 },
});

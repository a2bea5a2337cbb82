/*
 * Takes the params of the route to a player and looks after everything round it: the age question,
 * the turning of the phone, the way back and the notices. usePlayerItem brings the item,
 * choosePlayer picks an address and a player for it, and the result is drawn by the hosted page or
 * by the device's player. When a page refuses to go on, its place is kept in state, the item is
 * opened again and the new address starts there. While the details load, or the screen is being
 * left, a spinner takes the place of the player.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { attempt } from '../base/attempt';
import { PlatformUtility } from '../base/PlatformUtility';
import { loadedPart } from '../component/UI/loadedScreen';
import { AgeVerificationModal } from '../component/UI/modal/AgeVerificationModal';
import { BackArrow } from '../component/UI/page/BackArrow';
import { Notice } from '../component/UI/page/Notice';
import { Spinner } from '../component/UI/spinner/Spinner';
import { DataContext, useDataContext } from '../core/context/DataContext';
import { useIsDesktop } from '../core/form';
import { useFilmFrame, useThemeConfig } from '../core/hooks/ThemeHooks';
import { useWayBack } from '../core/hooks/useWayBack';
import { decodeContentId } from '../core/utilities/contentKey';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { analytics } from '../platform/analytics';
import { orientation } from '../platform/orientation';
import { isYouTube } from '../playback/hosted/embedAddress';
import { pose, usePose } from '../playback/usePose';
import { Polling } from '../reactions/polls/Polling';
import { useAppNavigation, useRouteParams, useScreenTitle } from '../routes/navigation';
import { choosePlayer } from './choosePlayer';
import { useMiniPlayerRecord } from './useMiniPlayerRecord';
import { type PlayerItem, usePlayerItem } from './usePlayerItem';
import { WebviewComponent } from './WebviewComponent';

/** A phone that is upright already tells of no turn. */
const LONGEST_TURN = 500;

/** Turns an Android phone back before its screen is left: the one below would else be seen lying. */
async function turnUpright(): Promise<void> {
  // Settled by the first turn that is told or by the timer, whichever comes first; `finish` then
  // ends both. It needs `end` and `timer` to be set, so `watch` must not call it while it is still
  // subscribing.
  const turned = new Promise<void>((resolve) => {
    const finish = () => {
      clearTimeout(timer);
      end();
      resolve();
    };
    const end = orientation.watch(finish);
    const timer = setTimeout(finish, LONGEST_TURN);
  });
  // Comes after the watching has begun, so that a quick turn can't be missed.
  pose.standUp();
  await turned;
}

/** Counts a viewing. Only the Android app is counted. */
function sendContentViewEvent({ key, content }: PlayerItem) {
  if (!PlatformUtility.isAndroid()) return;
  const { contentType } = decodeContentId(key);
  void attempt('Failed to log Content_view event', () =>
    analytics.log('content_view', { id: content._id, name: content.title, contentType }),
  );
}

/**
 * Loaded when it is first drawn, with the spinner until then; the hosted player can do without it.
 */
const NativeVideoPlayer = loadedPart(
  () => import('./native/NativeVideoPlayer'),
  () => <Spinner visible />,
);

/** Plays one item over the whole screen: films, episodes and trailers in the hosted player, files in the phone's own. */
export default function PlayerScreen() {
  const isDesktop = useIsDesktop();
  const params = useRouteParams('watch');
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const configuration = useDataContext(({ configuration }) => configuration);
  const isAdultApp = Boolean(useThemeConfig().adultAppConfig?.enabled);
  const { item, film, status, retry, openAgain } = usePlayerItem(params);
  // Lasts as long as the screen is mounted, so another item in the same screen isn't asked about
  // again.
  const [hasAgreed, setHasAgreed] = useState(false);
  const [isLeaving, setIsLeaving] = useState(false);
  // Where a film goes on whose address has run out, or whose page has gone.
  const [broken, setBroken] = useState<{ id?: string; at?: number }>({});
  const content = item?.content;
  const trailer = Boolean(params.trailer);
  useFilmFrame();
  useWayBack();
  // Between two episodes nothing is known of the next one.
  usePose(film && (film.isPortrait ? 'portrait' : 'landscape'));
  useMiniPlayerRecord(params);

  useEffect(() => DataContext.get().setNavigation(navigation), [navigation]);
  useScreenTitle(film?.title);
  // Depends on the item alone: a redraw counts nothing, a new item object counts one more viewing.
  useEffect(() => {
    if (item) sendContentViewEvent(item);
  }, [item]);

  const handleBackButton = () => {
    // Puts the spinner in place of the player at once, so the film is gone while the phone still
    // turns.
    setIsLeaving(true);
    const turned = PlatformUtility.isAndroid() ? turnUpright() : Promise.resolve();
    // Asked after the turn and not before: the viewer may have left by another way meanwhile, and
    // going back again would then close the screen below too.
    void turned.then(() => navigation.isFocused() && NavigationUtility.goBack(navigation));
  };

  // This return has to stay below all hooks, whose number may not change between drawings. No
  // player is mounted before the viewer agrees, so no address is opened either.
  if ((isAdultApp || film?.isAdultContent) && !hasAgreed) {
    return (
      <View style={styles.screen}>
        <AgeVerificationModal
          visible={isFocused}
          handleAgree={() => setHasAgreed(true)}
          handleDisagree={() => NavigationUtility.goBack(navigation)}
        />
      </View>
    );
  }

  // A film opened at 61 and refused at 300 goes on at 300. After a change to another id the stored
  // one no longer matches, and the params decide again, as they do when the stored place is 0 or
  // unknown.
  const currentTime = (broken.id === params.id && broken.at) || params.currentTime;
  const chosen = choosePlayer({ ...params, currentTime }, content, configuration, PlatformUtility.isAndroid());
  // A refused item is on its way back already, so it gets the spinner and not the notice.
  const isWaiting = isLeaving || status === 'loading' || status === 'refused';

  // The device's player has the address as its key and starts anew with another one. The hosted
  // player is keyed by item and trailer, so a renewed address reaches the component that is
  // already mounted.
  return (
    <View style={styles.screen}>
      {isWaiting ? (
        <Spinner visible />
      ) : !chosen ? (
        <Notice onDark persistent={status === 'failed'} text="This video can’t be played right now." retry={retry} />
      ) : chosen.player === 'native' ? (
        <NativeVideoPlayer key={chosen.address} uri={chosen.address} title={film?.title ?? params.title} />
      ) : (
        item && (
          <WebviewComponent
            key={`${item.key} ${trailer}`}
            item={item}
            trailer={trailer}
            contentUrl={chosen.address}
            onBack={handleBackButton}
            onRefused={(at) => {
              // A page that was refused before it had begun doesn't know the place.
              setBroken((before) => ({ id: params.id, at: at ?? (before.id === params.id ? before.at : undefined) }));
              // The place is set just before, so it is known by the time the new address is
              // chosen.
              openAgain();
            }}
          />
        )
      )}
      {content && !isWaiting && (isDesktop || PlatformUtility.isNative()) && (
        <View pointerEvents="box-none" style={styles.poll}>
          <Polling kind="quizShow" content={content} />
        </View>
      )}
      {/* The hosted page brings an arrow of its own. */}
      {(isWaiting || chosen?.player !== 'page' || isYouTube(chosen.address)) && <BackArrow onPress={handleBackButton} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  poll: { position: 'absolute', left: 0, right: 0, bottom: 32, zIndex: 15, alignItems: 'center' },
});

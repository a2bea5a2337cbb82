/*
 * Plays one film or live stream over the whole screen. The content key loads the record, its
 * playerUrl goes through usePlayerAddress, where finish adds the start and the controls to show,
 * and the resulting address mounts PlayerPage. The moments that the page reports go into
 * playerPlaces, where finish looks for the start when an address is made. The cover is drawn after
 * the player, so the film can load beneath it while the screen turns, and the back arrow comes
 * last to stay within reach.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackArrow } from '../../component/UI/page/BackArrow';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { contentDetails } from '../../core/data/contentDetails';
import { useIsSeen } from '../../core/data/useIsSeen';
import { useRecord } from '../../core/data/useRecord';
import { useConfiguration, useFilmFrame } from '../../core/hooks/ThemeHooks';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import type { PlayerKind } from '../../playback/hosted/bridgeScript';
import { playerAddress } from '../../playback/hosted/playerAddress';
import { usePlayerAddress } from '../../playback/hosted/usePlayerAddress';
import { usePose } from '../../playback/usePose';
import { useAppNavigation, useScreenTitle } from '../../routes/navigation';
import { playerPlaces } from './places';
import { PlayerPage } from './PlayerPage';

interface Props {
  contentKey: string;
  kind: PlayerKind;
  /** Where to begin, in seconds. */
  startTime?: number;
}

/** No phone takes longer to turn. A tablet, and a phone that lies flat, may stay as they are. */
const TURNING = 1500;

/** Whether the screen is still being turned for the film that begins. */
function useIsTurning() {
  const lies = usePose('landscape');
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), TURNING);
    return () => clearTimeout(timer);
  }, []);
  // Once the time is over this stays false, so a phone turned upright later does not get the cover
  // back over a running film.
  return !lies && !isOver;
}

/** A news film or a live stream that fills the screen, on a phone lying. */
export function FullScreenPlayer({ contentKey, kind, startTime }: Props) {
  const navigation = useAppNavigation();
  const { data, state, isWhole, again } = useRecord(contentDetails(contentKey));
  const videoAppId = useConfiguration()?.videoAppId ?? '';
  const isTurning = useIsTurning();
  const isSeen = useIsSeen();
  useFilmFrame();

  const content = data?.content;
  // A record that isn't playable counts as one without an address, which leads to the notice
  // below.
  const playerUrl = content?.playable ? content.webhookResponse?.playerUrl : undefined;
  const { address, renew } = usePlayerAddress({
    playerUrl,
    isShown: isSeen,
    finish: (url) => {
      // With no place kept, find gives 0 and the start falls to startTime: 0 and 30 begin at 30,
      // while a kept 61.5 wins over 30. A film watched to its end has kept 0 too, so it also
      // begins at startTime. A live stream gets no start.
      const begin = kind === 'live' ? undefined : playerPlaces.find(contentKey) || startTime;
      return playerAddress(url, { startTime: begin, show: 'full_screen,pip,play' });
    },
    reload: again,
  });
  useScreenTitle(content?.title);

  // A second press would leave the screen below as well.
  const leave = () => {
    if (navigation.isFocused()) NavigationUtility.goBack(navigation);
  };

  // With a playerUrl only the address is still to come. Without one the spinner stays until the
  // record is whole or has failed, so the notice doesn't flash up while loading.
  const isWaiting = playerUrl ? !address : !isWhole && state !== 'failed';
  return (
    <View style={styles.screen}>
      {address && (
        <PlayerPage
          kind={kind}
          fillsScreen
          address={address}
          title={content?.title}
          ids={{ videoId: String(content?.encodeId ?? ''), videoAppId: String(videoAppId) }}
          onFullScreen={leave}
          onRefused={renew}
          onMoment={(seconds) => playerPlaces.keep(contentKey, seconds)}
        />
      )}
      {!playerUrl && !isWaiting && <Notice onDark text="No Content Available" retry={again} />}
      {(isWaiting || (address && isTurning)) && (
        <View style={styles.cover}>
          <Spinner visible color="#ffffff" />
        </View>
      )}
      <BackArrow onPress={leave} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000' },
});

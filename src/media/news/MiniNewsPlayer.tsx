/*
 * Shows the picture of an article's film and, after a press, the film in its place. An address is
 * asked for only while the film is open and the screen is seen. The moments that the page reports
 * are kept in playerPlaces under the content key; the next address and the full screen take their
 * start from there. Leaving for another screen closes the film, but leaving for its own full
 * screen does not.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sizedPicture } from '../../base/sizedPicture';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useIsSeen } from '../../core/data/useIsSeen';
import { useIsDesktop } from '../../core/form';
import type { PlayerControl } from '../../playback/hosted/HostedPlayer';
import { playerAddress } from '../../playback/hosted/playerAddress';
import { usePlayerAddress } from '../../playback/hosted/usePlayerAddress';
import { useAdvertBreaks } from '../../playback/useAdvertBreaks';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { useContentWidth } from '../../rows/useSliderWidth';
import type { ContentRecord } from '../../services/records';
import { playerPlaces } from '../player/places';
import { PlayerPage } from '../player/PlayerPage';

interface Props {
  contentKey: string;
  content: ContentRecord;
  /** Reads the article again. */
  reload: () => unknown;
}

/** Beside the text of a desk's screen. */
const WIDEST = 640;

/** The film of an article: its picture first, then the film, which goes on where it was. */
export function MiniNewsPlayer({ contentKey, content, reload }: Props) {
  const navigation = useAppNavigation();
  const isSeen = useIsSeen();
  const width = useContentWidth();
  const isDesktop = useIsDesktop();
  const player = useRef<PlayerControl>(null);
  const playerUrl = content.webhookResponse?.playerUrl;
  /** Its picture shows until then. */
  const [isOpen, setIsOpen] = useState(false);
  // Open but out of sight does not count as playing: the film stops behind the full screen, while
  // isOpen remembers to bring it back.
  const isPlaying = isOpen && isSeen;
  const { address, renew } = usePlayerAddress({
    playerUrl,
    isShown: isPlaying,
    // The place is read when the address is made, not when the film was opened, so a return from
    // the full screen at 40 seconds starts at 40.
    finish: (url) => playerAddress(url, { startTime: playerPlaces.find(contentKey) }),
    reload,
  });
  const countFilm = useAdvertBreaks(isPlaying && Boolean(content.AVOD), player);

  // A ref and not a state: the blur listener is set up once and has to see the value of this
  // moment.
  const fillsScreen = useRef(false);
  useEffect(() => {
    // The focus takes the mark away again, so that the next ordinary blur closes the film.
    const ends = [
      navigation.addListener('blur', () => {
        // Back from the full screen it plays on; the place has moved meanwhile.
        if (!fillsScreen.current) setIsOpen(false);
      }),
      navigation.addListener('focus', () => (fillsScreen.current = false)),
    ];
    return () => ends.forEach((end) => end());
  }, [navigation]);

  const fillScreen = () => {
    if (!navigation.isFocused()) return;
    // Set before navigating, because the blur that follows reads it. In the other order the film
    // would be a picture on the way back.
    fillsScreen.current = true;
    const currentTime = playerPlaces.find(contentKey);
    // A place that is missing or 0 is left out of the route, and the film then starts without one.
    navigation.navigate(RouteNames.NEWS_LETTER_FULLSCREEN, { id: contentKey, title: content.title, ...(currentTime && { currentTime }) });
  };

  // An article without a film takes no frame. The return stands after the hooks, since React needs
  // the same hooks in each render.
  if (!playerUrl) return null;
  return (
    <View style={[styles.frame, isDesktop && styles.framed]}>
      {address ? (
        <PlayerPage
          ref={player}
          kind="news"
          address={address}
          title={content.title}
          onFullScreen={fillScreen}
          onMoment={(seconds) => {
            // Kept at each moment, so that the full screen and a renewed address find the latest
            // place.
            playerPlaces.keep(contentKey, seconds);
            countFilm(seconds);
          }}
          onRefused={renew}
        />
      ) : (
        <Touchable accessibilityLabel="Play video" onPress={() => setIsOpen(true)} style={styles.picture}>
          {/* The picture that stands in for a missing one has a play button drawn in it. */}
          {Boolean(content.horizontalThumbnail) && (
            <ImageComponent
              source={{ uri: sizedPicture(content.horizontalThumbnail, Math.min(width, WIDEST)) }}
              blurhash={content.blurHash?.horizontal}
              style={StyleSheet.absoluteFill}
            />
          )}
          <View style={styles.disc}>
            <Icon iconType="Ionicons" iconName="play" size={32} color="#ffffff" style={styles.glyph} />
          </View>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 16 / 9, overflow: 'hidden', backgroundColor: '#000000' },
  // On a phone it reaches the screen's edges.
  framed: { borderRadius: 12 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000a6' },
  // A triangle looks off its middle.
  glyph: { marginLeft: 4 },
});

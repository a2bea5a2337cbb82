/*
 * Asks the row's shared state for a film's address and plays it, in a framed page in a browser and
 * in the video component elsewhere. The cover stands alone until there is an address, then lies
 * over the player until that reports its start. Loudness belongs to the row, so both ways of
 * playing hand a change of it to `setMuted`.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { PictureButton } from '../../component/UI/button/PictureButton';
import { loadedPart } from '../../component/UI/loadedScreen';
import type { ContentRecord } from '../../services/records';
import { useCardsState } from './CardsState';
import { PlayerFrame } from './PlayerFrame';

const Video = loadedPart(async () => ({ default: (await import('../../platform/video')).Video }));

/** Seconds into the film, when its first picture has moved. */
const STARTED = 0.01;

/** The film in the card that plays. Its `cover` lies over it until the film moves. */
export function PlayingFilm({ video, cover }: { video: ContentRecord; cover: ReactNode }) {
  const { addressOf, muted, setMuted } = useCardsState();
  const [address, setAddress] = useState<string>();
  const [runs, setRuns] = useState(false);

  useEffect(() => {
    let isGone = false;
    addressOf(video).then(
      (found) => isGone || setAddress(found),
      // The card keeps its picture.
      (error) => console.error('The card has nothing to play:', error),
    );
    // An answer that arrives after the card has gone, or after it was given another film, must not
    // set an address.
    return () => {
      isGone = true;
    };
  }, [addressOf, video]);

  const start = () => setRuns(true);
  // Until a first address is found there is only the cover; a failed request and a film with
  // nothing to play leave it at that.
  if (!address) return cover;
  if (PlatformUtility.isWeb()) {
    return (
      <>
        <PlayerFrame address={address} title={video.title} onStart={start} setMuted={setMuted} />
        {!runs && cover}
      </>
    );
  }
  return (
    <>
      <Video source={address} muted={muted} loops onMoment={({ position }) => position > STARTED && start()} />
      {!runs && cover}
      <PictureButton
        accessibilityLabel={muted ? 'Sound on' : 'Sound off'}
        icon={{ iconType: 'Octicons', iconName: muted ? 'mute' : 'unmute' }}
        onPress={() => setMuted(!muted)}
        style={styles.sound}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sound: { position: 'absolute', top: 12, right: 12, zIndex: 1 },
});

/*
 * Shows a reel through the hosted player page and covers it with the still picture until the film
 * really moves. Orders go down through the player's ref, on loading and at each change of the play
 * or sound wish; news comes back through one handler. That handler decides about the still, passes
 * the page's sound state up to the feed and reports success or refusal to the attempts, which can
 * ask for a renewed address.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { sizedPicture } from '../../base/sizedPicture';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { HostedPlayer, type PlayerControl } from '../../playback/hosted/HostedPlayer';
import { playerAddress } from '../../playback/hosted/playerAddress';
import type { PlayerNews } from '../../playback/hosted/playerNews';
import { usePlayerAddress } from '../../playback/hosted/usePlayerAddress';
import type { ContentRecord } from '../../services/records';
import { readingTimeOf, renewReel } from '../queries';
import { STILL } from '../upright/Film';
import { Unplayable } from '../upright/Unplayable';
import { useAttempts } from '../upright/useAttempts';

interface Props {
  reel: ContentRecord;
  isCurrent: boolean;
  isPlaying: boolean;
  isMuted: boolean;
  onMute: (isMuted: boolean) => void;
}

/** The film of a reel that comes without a stream: the hosted player page plays it, once the viewer is there. */
export default function HostedReel({ reel, isCurrent, isPlaying, isMuted, onMute }: Props) {
  const player = useRef<PlayerControl>(null);
  const [isShown, setIsShown] = useState(false);
  // Out of view the still returns during this same render, so the reel does not come back later
  // with its picture already gone.
  if (!isCurrent && isShown) setIsShown(false);
  const { address, renew } = usePlayerAddress({
    playerUrl: reel.webhookResponse?.playerUrl,
    since: readingTimeOf(reel),
    isShown: isCurrent,
    finish: (url) => playerAddress(url, { show: 'none' }),
    reload: () => renewReel(reel._id),
  });
  const { hasFailed, fail, succeed } = useAttempts(isCurrent && isPlaying, async () => renew());

  // Gives the full set of orders, not just the changed one, so it serves a freshly loaded page as
  // well. Without a player yet, the optional calls do nothing.
  const obey = () => {
    const film = player.current;
    if (isPlaying) film?.play();
    else film?.pause();
    film?.hush(isMuted);
    // It may have begun without its sound, as browsers want it.
    if (!isMuted) film?.page?.post('unmute');
  };
  // Lets the effect read the newest props while it runs only for the two wishes it lists.
  const obeyAnew = useEffectEvent(obey);
  useEffect(() => obeyAnew(), [isPlaying, isMuted]);

  const hear = ({ isMuted, currentTime, ended, isRefused }: PlayerNews) => {
    if (isRefused) {
      setIsShown(false);
      fail('refused');
    }
    // News without a word about sound must not touch the feed's setting, and false is a word.
    if (isMuted !== undefined) onMute(isMuted);
    // A time of 0 is no proof of movement, so the still stays; 0.3 removes it.
    if (currentTime && !isRefused) {
      setIsShown(true);
      succeed();
    }
    if (ended) player.current?.play();
  };
  return (
    <>
      {address && (
        // The feed says who is heard.
        <HostedPlayer ref={player} isOneOfMany address={address} title={reel.title} onLoad={obey} onNews={hear} />
      )}
      {!isShown && (
        <ImageComponent
          upright
          source={{ uri: sizedPicture(reel.verticalThumbnail, STILL) }}
          blurhash={reel.blurHash?.vertical}
          resizeMode="contain"
          style={StyleSheet.absoluteFill}
        />
      )}
      {hasFailed && <Unplayable />}
    </>
  );
}

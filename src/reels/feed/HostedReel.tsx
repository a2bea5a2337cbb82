import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { sizedPicture } from '../../base/sizedPicture';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { HostedPlayer, type PlayerControl } from '../../playback/hosted/HostedPlayer';
import type { PlayerNews } from '../../playback/hosted/playerNews';
import { usePlayerAddress } from '../../playback/hosted/usePlayerAddress';
import type { ContentRecord } from '../../services/records';
import { renewReel } from '../queries';
import { STILL } from '../upright/Film';

interface Props {
  reel: ContentRecord;
  isCurrent: boolean;
  isPlaying: boolean;
  isMuted: boolean;
  onMute: (isMuted: boolean) => void;
}

/** The film of a reel that comes without a stream: the hosted player page plays it, once the viewer is there. */
export default function HostedReel({ reel, isCurrent, ...rest }: Props) {
  const [isShown, setIsShown] = useState(false);
  if (!isCurrent && isShown) setIsShown(false);
  return (
    <>
      {isCurrent && <ReelPage {...rest} reel={reel} onPicture={() => setIsShown(true)} />}
      {!isShown && (
        <ImageComponent
          upright
          source={{ uri: sizedPicture(reel.verticalThumbnail, STILL) }}
          resizeMode="contain"
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  );
}

interface PageProps extends Omit<Props, 'isCurrent'> {
  onPicture: () => void;
}

function ReelPage({ reel, isPlaying, isMuted, onMute, onPicture }: PageProps) {
  const player = useRef<PlayerControl>(null);
  const { address, renew } = usePlayerAddress({
    playerUrl: reel.webhookResponse?.playerUrl,
    wishes: () => ({ show: 'none' }),
    reload: () => renewReel(reel._id),
  });

  const obey = () => {
    const film = player.current;
    if (isPlaying) film?.play();
    else film?.pause();
    film?.hush(isMuted);
    // It may have begun without its sound, as browsers want it.
    if (!isMuted) film?.page?.post('unmute');
  };
  const obeyAnew = useEffectEvent(obey);
  useEffect(() => obeyAnew(), [isPlaying, isMuted]);

  const hear = ({ isMuted, currentTime, ended, isRefused }: PlayerNews) => {
    if (isRefused) renew();
    if (isMuted !== undefined) onMute(isMuted);
    if (currentTime) onPicture();
    if (ended) player.current?.play();
  };
  // The feed says who is heard.
  return <HostedPlayer ref={player} isOneOfMany address={address} title={reel.title} onLoad={obey} onNews={hear} />;
}

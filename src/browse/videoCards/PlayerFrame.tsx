/*
 * Shows a hosted page that fills its card and turns the page's messages into calls: sound changes
 * go to the card, and a `loaded` message is answered through the page ref.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { HostedPage, type WebPage } from '../../component/UI/page/HostedPage';

interface Props {
  address: string;
  title: string;
  onStart: () => void;
  setMuted: (muted: boolean) => void;
}

interface CardMessage {
  mute?: unknown;
  unmute?: unknown;
  loaded?: { videoId?: string; appId?: string };
}

/** The hosted player inside a card. */
export function PlayerFrame({ address, title, onStart, setMuted }: Props) {
  const page = useRef<WebPage>(null);

  const onMessage = (message: unknown) => {
    if (!message || typeof message !== 'object') return;
    const { loaded, ...sound } = message as CardMessage;
    // `{ mute: true }` mutes; `{ unmute: true }` has no `mute`, which makes `false`. With neither
    // key the sound stays as it is.
    if ('mute' in sound || 'unmute' in sound) setMuted(Boolean(sound.mute));
    // The page counts a view for what it is told here.
    if (loaded) page.current?.post({ videoId: loaded.videoId ?? 'SKIP', videoAppId: loaded.appId });
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <HostedPage ref={page} address={address} title={title} onLoad={onStart} onMessage={onMessage} />
    </View>
  );
}

import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { HostedPage, type WebPage } from '../../component/UI/page/HostedPage';
import { useIsDesktop } from '../../core/form';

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

const CONTROLS = 48;
const styles = StyleSheet.create({ touchable: { position: 'absolute', top: 0, left: 0, right: 0, bottom: CONTROLS } });

/** The hosted player inside a card. */
export function PlayerFrame({ address, title, onStart, setMuted }: Props) {
  const isDesktop = useIsDesktop();
  const page = useRef<WebPage>(null);

  const onMessage = (message: unknown) => {
    if (!message || typeof message !== 'object') return;
    const { loaded, ...sound } = message as CardMessage;
    if ('mute' in sound || 'unmute' in sound) setMuted(Boolean(sound.mute));
    // The page counts a view for what it is told here.
    if (loaded) page.current?.post({ videoId: loaded.videoId ?? 'SKIP', videoAppId: loaded.appId });
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <HostedPage ref={page} address={address} title={title} onLoad={onStart} onMessage={onMessage} />
      {/* A page in a frame keeps every touch to itself: only its controls may, so that the row can be moved and pressed. */}
      {!isDesktop && PlatformUtility.isWeb() && <View style={styles.touchable} />}
    </View>
  );
}

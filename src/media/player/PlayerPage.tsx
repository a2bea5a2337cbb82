import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { HostedPage, type WebPage } from '../../component/UI/page/HostedPage';
import { Touchable } from '../../component/UI/Touchable';
import { useSound } from '../../playback/useSound';
import { playerBridgeScript, READY_AFTER, TAP_TARGETS, TARGET_BOTTOM, type PlayerKind } from './bridgeScript';
import { readPlayerNews } from './readPlayerNews';

export interface PlayerControl {
  play(): void;
  pause(): void;
  /** Silences the film, which goes on. */
  mute(isMuted: boolean): void;
}

interface Props {
  ref?: Ref<PlayerControl>;
  kind: PlayerKind;
  address: string;
  title?: string;
  /** The film has the screen to itself already. */
  fillsScreen?: boolean;
  /** The viewer wants another size of the film: from a small one the whole screen, from there back. */
  onFullScreen?: () => void;
  /** The page by itself has left the whole screen. */
  onFullScreenEnd?: () => void;
  /** Where to go on, in seconds; a film that is over begins again. Several times a second: must not redraw anything. */
  onMoment?: (seconds: number) => void;
  /** The ids that the page counts a view for, told after each load. */
  ids?: { videoId: string; videoAppId: string };
}

/**
 * An item in the hosted player page, which begins by itself and with its sound. On a phone a script in the page is the
 * bridge to it. Where none can run, in a frame from elsewhere, the app does the same from outside with window messages.
 */
export function PlayerPage({ ref, kind, address, title, fillsScreen = false, onFullScreen, onFullScreenEnd, onMoment, ids }: Props) {
  const page = useRef<WebPage>(null);
  const [hasBridge, setHasBridge] = useState(false);
  const bridged = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const tellSound = useSound(() => page.current?.post('pause'));
  useEffect(() => () => clearTimeout(timer.current), []);

  useImperativeHandle(
    ref,
    () => ({
      play: () => page.current?.post('play'),
      pause: () => page.current?.post('pause'),
      mute(isMuted) {
        if (bridged.current) page.current?.run(`try { if (window.player) player.muted(${isMuted}); } catch (error) { console.log(error); }`);
        else page.current?.post({ setVolume: isMuted ? 0 : 1 });
      },
    }),
    [],
  );

  const onLoad = () => {
    tellSound(true);
    if (ids) page.current?.post(ids);
    if (bridged.current) return;
    page.current?.post('play');
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (!bridged.current) page.current?.post('unmute');
    }, READY_AFTER);
  };

  const hear = (said: unknown) => {
    const news = readPlayerNews(said);
    if (news.isBridge && !bridged.current) {
      bridged.current = true;
      setHasBridge(true);
    }
    if (news.asksIds && !bridged.current) page.current?.post(news.asksIds);
    if (news.isPlaying !== undefined) tellSound(news.isPlaying);
    if (news.currentTime !== undefined) onMoment?.(news.duration && news.duration - news.currentTime < 1 ? 0 : news.currentTime);
    if (news.fullScreen) onFullScreen?.();
    if (news.fullScreen === false) onFullScreenEnd?.();
  };

  const target = TAP_TARGETS[kind];
  return (
    <>
      <HostedPage
        ref={page}
        address={address}
        title={title}
        settings={{ sharedCookiesEnabled: true, bounces: fillsScreen, allowsFullscreenVideo: fillsScreen || kind === 'guide' }}
        script={playerBridgeScript(kind)}
        onLoad={onLoad}
        onMessage={hear}
        onDirectMessage={hear}
      />
      {target && onFullScreen && !hasBridge && (
        <Touchable
          accessibilityLabel={fillsScreen ? 'Leave full screen' : 'Full screen'}
          onPress={onFullScreen}
          // Down to the edge: the page's own button would fill the screen with the frame alone.
          style={[styles.target, { height: TARGET_BOTTOM + target.height + 2 * target.padding }]}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ target: { position: 'absolute', right: 0, bottom: 0, width: 52 } });

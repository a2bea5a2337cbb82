import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { Notice } from '../../component/UI/page/Notice';
import { Touchable } from '../../component/UI/Touchable';
import { firstTouch } from '../../platform/firstTouch';
import { inBrowser } from '../../platform/target';
import { playerBridgeScript, READY_AFTER, TAP_TARGETS, TARGET_BOTTOM, type PlayerKind } from '../../playback/hosted/bridgeScript';
import { HostedPlayer, type PlayerControl } from '../../playback/hosted/HostedPlayer';
import type { PlayerNews } from '../../playback/hosted/playerNews';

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
  /** The address has run out, and the viewer wants to go on. */
  onRefused?: () => void;
  /** The ids that the page counts a view for, told after each load. */
  ids?: { videoId: string; videoAppId: string };
}

/**
 * An item in the hosted player page, which begins by itself and with its sound. On a phone a script in the page is the
 * bridge to it. Where none can run, in a frame from elsewhere, the app does the same from outside with window messages.
 */
export function PlayerPage({
  ref,
  kind,
  address,
  title,
  fillsScreen = false,
  onFullScreen,
  onFullScreenEnd,
  onMoment,
  onRefused,
  ids,
}: Props) {
  const player = useRef<PlayerControl>(null);
  const [hasBridge, setHasBridge] = useState(false);
  const bridged = useRef(false);
  const [isOver, setIsOver] = useState(false);
  const endWaiting = useRef(() => {});
  useEffect(() => () => endWaiting.current(), []);
  useImperativeHandle(ref, () => player.current!);

  const onLoad = () => {
    const page = player.current?.page;
    if (ids) page?.post(ids);
    if (!bridged.current) page?.post('play');
    endWaiting.current();
    const waitForTouch = () => firstTouch.wait(() => page?.post('unmute'));
    // Most pages listen sooner, and who touches them by then would else touch a second time.
    const endEarly = inBrowser ? waitForTouch() : undefined;
    const timer = setTimeout(() => {
      endEarly?.();
      // On a phone the bridge does so.
      if (inBrowser || !bridged.current) endWaiting.current = waitForTouch();
    }, READY_AFTER);
    endWaiting.current = () => {
      clearTimeout(timer);
      endEarly?.();
    };
  };

  const hear = (news: PlayerNews) => {
    if (news.isBridge && !bridged.current) {
      bridged.current = true;
      setHasBridge(true);
    }
    // Its viewer has given it sound in the page itself, and may want silence again.
    if (news.isMuted === false) endWaiting.current();
    if (news.currentTime !== undefined) onMoment?.(news.duration && news.duration - news.currentTime < 1 ? 0 : news.currentTime);
    if (news.isRefused) onRefused?.();
    // A film's page offers to begin it again. What was live has no beginning.
    if (news.ended && kind === 'live') setIsOver(true);
    if (news.fullScreen) onFullScreen?.();
    if (news.fullScreen === false) onFullScreenEnd?.();
  };

  if (isOver) return <Notice onDark text="This live stream is over." action={{ title: 'Watch again', onPress: () => setIsOver(false) }} />;
  const target = TAP_TARGETS[kind];
  return (
    <>
      <HostedPlayer
        ref={player}
        address={address}
        title={title}
        settings={{ bounces: fillsScreen, allowsFullscreenVideo: fillsScreen || kind === 'guide' }}
        script={playerBridgeScript(kind)}
        onLoad={onLoad}
        onNews={hear}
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

import { useLayoutEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { SpinnerAnimations } from './spinnerKinds';

/**
 * The phone's animations, left to the browser. Moved frame by frame from JavaScript, one spinner took most
 * of a slow phone's time just while the page had to load; as a style sheet's animation still a third, since
 * the page is told of every round.
 */
interface Move {
  seconds: number;
  frames: Keyframe[];
}

const move = (seconds: number, frames: Keyframe[], easing = 'ease-in-out'): Move => ({
  seconds,
  frames: frames.map((frame) => ({ ...frame, easing })),
});

/** Scales by share of the round: `[[0, 0.4], [0.5, 1], [1, 0.4]]`. */
const scales = (seconds: number, steps: [offset: number, scale: number][], axis = '') =>
  move(
    seconds,
    steps.map(([offset, scale]) => ({ offset, transform: `scale${axis}(${scale})` })),
  );

const turns = (seconds: number) => move(seconds, [{ transform: 'rotate(0deg)' }, { transform: 'rotate(360deg)' }], 'linear');

const MOVES = {
  swing: scales(2, [
    [0, 0.2],
    [0.5, 1],
    [1, 0.2],
  ]),
  bounce: scales(2, [
    [0, 0],
    [0.45, 1],
    [0.55, 1],
    [1, 0],
  ]),
  wave: scales(
    1.2,
    [
      [0, 0.4],
      [0.2, 1],
      [0.4, 0.4],
      [1, 0.4],
    ],
    'Y',
  ),
  wander: move(2, [
    { transform: 'translate(0, 0) scale(1) rotate(0deg)' },
    { transform: 'translate(375%, 0) scale(0.6) rotate(-90deg)' },
    { transform: 'translate(375%, 375%) scale(1) rotate(-180deg)' },
    { transform: 'translate(0, 375%) scale(0.6) rotate(-270deg)' },
    { transform: 'translate(0, 0) scale(1) rotate(-360deg)' },
  ]),
  chase: scales(2, [
    [0, 1],
    [0.5, 0.4],
    [1, 1],
  ]),
  orbit: move(2, [
    { offset: 0, transform: 'rotate(0deg)' },
    { offset: 0.8, transform: 'rotate(360deg)' },
    { offset: 1, transform: 'rotate(360deg)' },
  ]),
  flow: scales(1.4, [
    [0, 0.3],
    [0.4, 1],
    [0.8, 0.3],
    [1, 0.3],
  ]),
  circle: scales(1.2, [
    [0, 0],
    [0.4, 1],
    [0.8, 0],
    [1, 0],
  ]),
  grid: scales(1.3, [
    [0, 1],
    [0.35, 0],
    [0.7, 1],
    [1, 1],
  ]),
  fade: move(1.2, [
    { offset: 0, opacity: 0, transform: 'scale(0.6)' },
    { offset: 0.39, opacity: 0, transform: 'scale(0.6)' },
    { offset: 0.4, opacity: 1, transform: 'scale(1)' },
    { offset: 1, opacity: 0, transform: 'scale(0.6)' },
  ]),
};

interface Part {
  /** Size and place in shares of the spinner. */
  box: ViewStyle;
  move: Move;
  /** Seconds by which it is ahead of the others' round. */
  ahead?: number;
  /** Degrees by which it is turned about the spinner's middle, or its own way about it. */
  turn?: number;
  orbit?: Move;
}

interface Animation {
  parts: Part[];
  /** The whole turns too. */
  spin?: Move;
  /** Height in shares of the width. */
  height?: number;
}

const dot = (width: number, left: number, top: number): ViewStyle => ({
  width: `${width}%`,
  aspectRatio: 1,
  left: `${left}%`,
  top: `${top}%`,
  borderRadius: '50%',
});

const many = (count: number, part: (index: number) => Part) => Array.from({ length: count }, (_, index) => part(index));

const ring = (dotMove: Move): Animation => ({
  parts: many(12, (index) => ({ box: dot(15, 42.5, 0), move: dotMove, turn: index * 30, ahead: 1.2 - index / 10 })),
});

const bounce: Animation = {
  parts: many(2, (index) => ({ box: { ...dot(100, 0, 0), opacity: 0.6 }, move: MOVES.bounce, ahead: index })),
};

/** When each square of the grid has its turn, in tenths of a second. */
const GRID_DELAYS = [2, 3, 4, 1, 2, 3, 0, 1, 2];

const KINDS: Record<keyof SpinnerAnimations, Animation> = {
  Swing: {
    spin: turns(1.8),
    parts: many(2, (index) => ({ box: dot(45, 27.5, index * 55), move: MOVES.swing, ahead: index })),
  },
  Bounce: bounce,
  Wave: {
    parts: many(5, (index) => ({
      box: { width: '15%', height: '100%', left: `${index * 21.25}%` },
      move: MOVES.wave,
      ahead: 1.2 - index / 10,
    })),
  },
  WanderingCubes: {
    parts: many(3, (index) => ({
      box: { width: '20%', height: '20%', left: '2.5%', top: '2.5%' },
      move: MOVES.wander,
      turn: index * 90,
    })),
  },
  ChasingDots: {
    spin: turns(2.5),
    parts: many(6, (index) => ({ box: dot(25, 37.5, 0), move: MOVES.chase, orbit: MOVES.orbit, ahead: 2 - index / 10 })),
  },
  ThreeBounce: {
    height: 0.25,
    parts: many(3, (index) => ({ box: dot(25, index * 37.5, 0), move: MOVES.flow, ahead: 1.4 - index * 0.15 })),
  },
  Circle: ring(MOVES.circle),
  '9CubeGrid': {
    parts: GRID_DELAYS.map((delay, index) => ({
      // A little over a third, or hairlines show between the squares.
      box: { width: '33.8%', height: '33.8%', left: `${(index % 3) * 33.3}%`, top: `${Math.floor(index / 3) * 33.3}%` },
      move: MOVES.grid,
      ahead: 1.3 - delay / 10,
    })),
  },
  FadingCircleAlt: ring(MOVES.fade),
  Default: bounce,
};

function Moving({ by, ahead = 0, style, children }: { by?: Move; ahead?: number; style: object; children?: ReactNode }) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    if (!by) return;
    const element = view.current as unknown as HTMLElement;
    const animation = element.animate(by.frames, {
      duration: by.seconds * 1000,
      iterations: Infinity,
      iterationStart: ahead / by.seconds,
    });
    // The page holds on to whatever moves, and through it to the whole screen that it stood on.
    return () => animation.cancel();
  }, [by, ahead]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}

const drawn = ({ parts, spin, height = 1 }: Animation) =>
  function Spinning({ size = 48, color = '#000' }: { size?: number; color?: string }) {
    return (
      <Moving by={spin} style={{ width: size, height: size * height }}>
        {parts.map(({ box, move: partMove, ahead, turn = 0, orbit }, index) => (
          <Moving key={index} by={orbit} ahead={ahead} style={[StyleSheet.absoluteFill, { transform: `rotate(${turn}deg)` }]}>
            <Moving by={partMove} ahead={ahead} style={[styles.part, box, { backgroundColor: color }]} />
          </Moving>
        ))}
      </Moving>
    );
  };

const styles = StyleSheet.create({ part: { position: 'absolute' } });

export const ANIMATIONS = Object.fromEntries(
  Object.entries(KINDS).map(([kind, animation]) => [kind, drawn(animation)]),
) as SpinnerAnimations;

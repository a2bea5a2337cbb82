/*
 * Draws a spinner as nested loops: an outer box that may spin, a wrapper over the full size for
 * each part that holds its turn or orbit, and inside it the coloured part with its own round.
 * KINDS describes each spinner as data, and SpinnerAnimation looks one up and renders it. The
 * rounds are built once when the module loads, so they stay the same objects between renders, and
 * the effects in Looping that depend on them don't restart the movement.
 */
import { StyleSheet, type ViewStyle } from 'react-native';
import { Looping } from './Looping';
import type { Round } from './LoopingProps';
import type { SpinnerKind } from './spinnerKinds';

const scales = (seconds: number, at: number[], scale: number[]): Round => ({ seconds, at, steps: { scale } });
/**
 * Even, because easing would slow the turning down wherever one round meets the next.
 */
const turns = (seconds: number): Round => ({ seconds, at: [0, 1], steps: { rotate: [0, 360] }, isEven: true });

/**
 * Each list of values needs one entry per entry of `at`, as Looping pairs them by index. `at` runs
 * from 0 to 1, and a round ends as it began, or a full turn further, so that no jump shows. In
 * `fade`, the steps 0.39 and 0.4 lie 12 ms apart, so the dot appears almost at once.
 */
const ROUNDS = {
  swing: scales(2, [0, 0.5, 1], [0.2, 1, 0.2]),
  bounce: scales(2, [0, 0.45, 0.55, 1], [0, 1, 1, 0]),
  wave: { seconds: 1.2, at: [0, 0.2, 0.4, 1], steps: { scaleY: [0.4, 1, 0.4, 0.4] } },
  wander: {
    seconds: 2,
    at: [0, 0.25, 0.5, 0.75, 1],
    steps: {
      translateX: [0, 0.75, 0.75, 0, 0],
      translateY: [0, 0, 0.75, 0.75, 0],
      scale: [1, 0.6, 1, 0.6, 1],
      rotate: [0, -90, -180, -270, -360],
    },
  },
  chase: scales(2, [0, 0.5, 1], [1, 0.4, 1]),
  orbit: { seconds: 2, at: [0, 0.8, 1], steps: { rotate: [0, 360, 360] } },
  flow: scales(1.4, [0, 0.4, 0.8, 1], [0.3, 1, 0.3, 0.3]),
  circle: scales(1.2, [0, 0.4, 0.8, 1], [0, 1, 0, 0]),
  grid: scales(1.3, [0, 0.35, 0.7, 1], [1, 0, 1, 1]),
  fade: { seconds: 1.2, at: [0, 0.39, 0.4, 1], steps: { scale: [0.6, 0.6, 1, 0.6], opacity: [0, 0, 1, 0] } },
} satisfies Record<string, Round>;

interface Part {
  /** Size and place in shares of the spinner. */
  box: ViewStyle;
  round: Round;
  /** Seconds by which it is ahead of the others' round. */
  ahead?: number;
  /** Degrees by which it is turned about the spinner's middle, or its own way about it. */
  turn?: number;
  /**
   * Takes the place of `turn` rather than adding to it, since both set the wrapper's transform.
   */
  orbit?: Round;
}

interface Animation {
  parts: Part[];
  /** The whole turns too. */
  spin?: Round;
  /** Height in shares of the width. */
  height?: number;
}

/**
 * The height comes from the width, so a dot stays round even where the spinner is lower than it is
 * wide.
 */
const dot = (width: number, left: number, top: number): ViewStyle => ({
  width: `${width}%`,
  aspectRatio: 1,
  left: `${left}%`,
  top: `${top}%`,
  borderRadius: 999,
});

const many = (count: number, part: (index: number) => Part) => Array.from({ length: count }, (_, index) => part(index));

/**
 * Twelve dots 30 degrees apart close the circle, and each runs 0.1 s behind the one before. That
 * spreads them over 1.2 s, so `round` has to last as long for the wave to go around without a
 * break.
 */
const ring = (round: Round): Animation => ({
  parts: many(12, (index) => ({ box: dot(15, 42.5, 0), round, turn: index * 30, ahead: 1.2 - index / 10 })),
});

/**
 * One second is half of this round: one dot is at full size while the other has shrunk to nothing.
 */
const bounce: Animation = {
  parts: many(2, (index) => ({ box: { ...dot(100, 0, 0), opacity: 0.6 }, round: ROUNDS.bounce, ahead: index })),
};

/** When each square of the grid has its turn, in tenths of a second. */
const GRID_DELAYS = [2, 3, 4, 1, 2, 3, 0, 1, 2];

/**
 * A delay is written as the round's length less the delay, which keeps `ahead` from going
 * negative; the browser's animations refuse a negative start. In the grid, a delay of 4 tenths
 * gives 1.3 - 0.4 = 0.9 s ahead.
 */
const KINDS: Record<SpinnerKind, Animation> = {
  Swing: {
    spin: turns(1.8),
    parts: many(2, (index) => ({ box: dot(45, 27.5, index * 55), round: ROUNDS.swing, ahead: index })),
  },
  Bounce: bounce,
  Wave: {
    parts: many(5, (index) => ({
      box: { width: '15%', height: '100%', left: `${index * 21.25}%` },
      round: ROUNDS.wave,
      ahead: 1.2 - index / 10,
    })),
  },
  WanderingCubes: {
    parts: many(3, (index) => ({
      box: { width: '20%', height: '20%', left: '2.5%', top: '2.5%' },
      round: ROUNDS.wander,
      turn: index * 90,
    })),
  },
  ChasingDots: {
    spin: turns(2.5),
    parts: many(6, (index) => ({ box: dot(25, 37.5, 0), round: ROUNDS.chase, orbit: ROUNDS.orbit, ahead: 2 - index / 10 })),
  },
  ThreeBounce: {
    height: 0.25,
    parts: many(3, (index) => ({ box: dot(25, index * 37.5, 0), round: ROUNDS.flow, ahead: 1.4 - index * 0.15 })),
  },
  Circle: ring(ROUNDS.circle),
  '9CubeGrid': {
    parts: GRID_DELAYS.map((delay, index) => ({
      // A little over a third, or hairlines show between the squares.
      box: { width: '33.8%', height: '33.8%', left: `${(index % 3) * 33.3}%`, top: `${Math.floor(index / 3) * 33.3}%` },
      round: ROUNDS.grid,
      ahead: 1.3 - delay / 10,
    })),
  },
  FadingCircleAlt: ring(ROUNDS.fade),
  Default: bounce,
};

interface Props {
  type?: SpinnerKind;
  size?: number;
  color?: string;
}

/** One animation by the name of its kind, whatever the theme says. */
export function SpinnerAnimation({ type = 'Default', size = 48, color = '#000' }: Props) {
  // The default of `type` covers only undefined; a name that KINDS doesn't have falls back here.
  const { parts, spin, height = 1 } = KINDS[type] ?? KINDS.Default;
  // With a height of 0.25, a size of 48 gives a box of 48 by 12, just as high as its dots of 25%
  // width.
  return (
    <Looping round={spin} size={size} style={{ width: size, height: size * height }}>
      {parts.map(({ box, round, ahead, turn = 0, orbit }, index) => (
        <Looping
          key={index}
          round={orbit}
          ahead={ahead}
          size={size}
          style={[StyleSheet.absoluteFill, { transform: [{ rotate: `${turn}deg` }] }]}
        >
          <Looping round={round} ahead={ahead} size={size} style={[styles.part, box, { backgroundColor: color }]} />
        </Looping>
      ))}
    </Looping>
  );
}

const styles = StyleSheet.create({ part: { position: 'absolute' } });

/*
 * Gives each spinner kind a component of `react-native-animated-spinkit`, wrapped so that a caller
 * may leave out size and colour, which are handed on as they come.
 */
import * as kit from 'react-native-animated-spinkit';
import type { SpinnerAnimations } from './spinnerKinds';

/** The library's types ask for properties that it fills in by itself. */
const filled = (Kind: typeof kit.Bounce) => (props: { size?: number; color?: string }) => <Kind {...props} />;

/**
 * Made once, since `Bounce` and `Default` share it.
 */
const bounce = filled(kit.Bounce);

export const ANIMATIONS: SpinnerAnimations = {
  Swing: filled(kit.Swing),
  Bounce: bounce,
  Wave: filled(kit.Wave),
  WanderingCubes: filled(kit.Wander),
  ChasingDots: filled(kit.Chase),
  ThreeBounce: filled(kit.Flow),
  Circle: filled(kit.Circle),
  '9CubeGrid': filled(kit.Grid),
  FadingCircleAlt: filled(kit.CircleFade),
  Default: bounce,
};

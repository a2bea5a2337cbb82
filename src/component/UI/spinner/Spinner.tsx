import { Bounce, Chase, Circle, CircleFade, Flow, Grid, Swing, Wander, Wave } from 'react-native-animated-spinkit';
import type { SpinnerKind } from './spinnerKinds';

const ANIMATIONS: Record<SpinnerKind, typeof Bounce> = {
  Swing,
  Bounce,
  Wave,
  WanderingCubes: Wander,
  ChasingDots: Chase,
  ThreeBounce: Flow,
  Circle,
  '9CubeGrid': Grid,
  FadingCircleAlt: CircleFade,
  Default: Bounce,
};

interface Props {
  type?: SpinnerKind;
  size?: number;
  color?: string;
}

/** One animation by the name of its kind, whatever the theme says. */
export function Spinner({ type = 'Default', size, color }: Props) {
  const Animation = ANIMATIONS[type] ?? Bounce;
  return <Animation size={size} color={color} />;
}

import { ANIMATIONS } from './animations';
import type { SpinnerKind } from './spinnerKinds';

interface Props {
  type?: SpinnerKind;
  size?: number;
  color?: string;
}

/** One animation by the name of its kind, whatever the theme says. */
export function SpinnerAnimation({ type = 'Default', size, color }: Props) {
  const Animation = ANIMATIONS[type] ?? ANIMATIONS.Default;
  return <Animation size={size} color={color} />;
}

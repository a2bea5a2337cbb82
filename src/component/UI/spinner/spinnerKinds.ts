import type { ReactNode } from 'react';

/** The theme's `loadingSpinner` is an index into this list. */
export const types = [
  'Swing',
  'Bounce',
  'Wave',
  'WanderingCubes',
  'ChasingDots',
  'ThreeBounce',
  'Circle',
  '9CubeGrid',
  'FadingCircleAlt',
  'Default',
] as const;

export type SpinnerKind = (typeof types)[number];

/** Each platform moves them its own way. */
export type SpinnerAnimations = Record<SpinnerKind, (props: { size?: number; color?: string }) => ReactNode>;

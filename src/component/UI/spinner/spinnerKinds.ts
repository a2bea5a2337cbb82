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

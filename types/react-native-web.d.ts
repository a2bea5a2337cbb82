declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** An element of the page that takes the toolkit's styles. */
  export function unstable_createElement(type: string, props: Record<string, unknown>): ReactElement;
}

declare module 'react-native-web/dist/cjs/exports/processColor' {
  export { processColor as default } from 'react-native';
}

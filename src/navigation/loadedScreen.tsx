import { use, type ComponentType } from 'react';

export type LoadScreen<Props = object> = () => Promise<{ default: ComponentType<Props> }>;

/** A failure counts for as long as React needs to draw it. After that the next attempt asks again. */
const FAILURE_KEPT = 1000;

/**
 * A screen whose code is fetched when it is first drawn, or before by `preload`. Unlike `lazy` it does not keep
 * a failure for good: a visitor's connection comes back.
 */
export function loadedScreen<Props extends object = object>(load: LoadScreen<Props>) {
  let code: ReturnType<LoadScreen<Props>> | undefined;
  function preload() {
    if (code) return code;
    const fetched = load();
    fetched.then(
      // React draws a promise that carries its value at once, and shows no fallback for a moment.
      (value) => Object.assign(fetched, { status: 'fulfilled', value }),
      () => setTimeout(() => (code = undefined), FAILURE_KEPT),
    );
    code = fetched;
    return fetched;
  }
  function LoadedScreen(props: Props) {
    const { default: Screen } = use(preload());
    return <Screen {...props} />;
  }
  return Object.assign(LoadedScreen, { preload });
}

import { use, type ComponentType } from 'react';

export type LoadScreen = () => Promise<{ default: ComponentType }>;

/** A failure counts for as long as React needs to draw it. After that the next attempt asks again. */
const FAILURE_KEPT = 1000;

/**
 * A screen whose code is fetched when it is first drawn. Unlike `lazy` it does not keep a failure for good: a
 * visitor's connection comes back.
 */
export function loadedScreen(load: LoadScreen): ComponentType {
  let code: ReturnType<LoadScreen> | undefined;
  const fetchCode = () => {
    const fetched = load();
    fetched.catch(() => setTimeout(() => (code = undefined), FAILURE_KEPT));
    return fetched;
  };
  return function LoadedScreen() {
    code ??= fetchCode();
    const { default: Screen } = use(code);
    return <Screen />;
  };
}

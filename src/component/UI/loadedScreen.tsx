import { useEffect, useState, type ComponentType, type ReactNode } from 'react';

export type LoadScreen<Props = object> = () => Promise<{ default: ComponentType<Props> }>;

/** The code of something did not arrive. */
export class MissingCode extends Error {}

/**
 * A screen whose code is fetched when it is first drawn, or before by `preload`. React's own `lazy` would keep a
 * failure for good, though a visitor's connection comes back, and would hold back what has just arrived for a
 * third of a second.
 */
export function loadedScreen<Props extends object = object>(load: LoadScreen<Props>, placeholder: ReactNode = null) {
  let ready: ComponentType<Props> | undefined;
  let loading: Promise<ComponentType<Props>> | undefined;
  function preload() {
    loading ??= load().then(
      ({ default: Screen }) => (ready = Screen),
      (error: unknown) => {
        loading = undefined;
        throw error;
      },
    );
    return loading;
  }

  function LoadedScreen(props: Props) {
    const [Screen, setScreen] = useState(() => ready);
    const [failure, setFailure] = useState<MissingCode>();
    useEffect(() => {
      if (!Screen)
        preload().then(
          (loaded) => setScreen(() => loaded),
          (cause: unknown) => setFailure(new MissingCode(String(cause), { cause })),
        );
    }, [Screen]);
    if (failure) throw failure;
    return Screen ? <Screen {...props} /> : placeholder;
  }
  return Object.assign(LoadedScreen, { preload });
}

import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { whenBack } from './whenBack';

export type LoadScreen<Props = object> = () => Promise<{ default: ComponentType<Props> }>;

/** The code of something did not arrive. */
export class MissingCode extends Error {
  constructor(
    cause: unknown,
    /** Asks for it again. */
    readonly retry: () => Promise<unknown>,
  ) {
    super(String(cause), { cause });
  }
}

/** Code that is fetched once, and again after a failure. */
function fetchedOnce<Props>(load: LoadScreen<Props>) {
  let loading: Promise<ComponentType<Props>> | undefined;
  const code = {
    ready: undefined as ComponentType<Props> | undefined,
    preload() {
      loading ??= load().then(
        ({ default: Loaded }) => (code.ready = Loaded),
        (error: unknown) => {
          loading = undefined;
          throw error;
        },
      );
      return loading;
    },
  };
  return code;
}

/**
 * A screen, or what somebody has asked for, whose code is fetched when it is first drawn, or before by `preload`. One that
 * does not arrive is a `MissingCode` for the boundary around it. React's own `lazy` would keep a failure for good, though a
 * visitor's connection comes back, and would hold back what has just arrived for a third of a second.
 */
export function loadedScreen<Props extends object = object>(load: LoadScreen<Props>, placeholder: ReactNode = null) {
  const code = fetchedOnce(load);
  function LoadedScreen(props: Props) {
    const [Screen, setScreen] = useState(() => code.ready);
    const [failure, setFailure] = useState<MissingCode>();
    useEffect(() => {
      if (!Screen)
        code.preload().then(
          (loaded) => setScreen(() => loaded),
          (cause: unknown) => setFailure(new MissingCode(cause, code.preload)),
        );
    }, [Screen]);
    if (failure) throw failure;
    return Screen ? <Screen {...props} /> : placeholder;
  }
  return Object.assign(LoadedScreen, { preload: code.preload });
}

const FIRST_PAUSE = 1000;

/** Asks until the code is here, more and more seldom. Returns what ends that. */
function askUntilThere<Props>(preload: () => Promise<ComponentType<Props>>, use: (Part: ComponentType<Props>) => void) {
  let isOver = false;
  let endPause = () => {};
  const ask = (pause: number) =>
    preload().then(
      (Part) => isOver || use(Part),
      (error: unknown) => {
        if (isOver) return;
        console.error('Left out until its code comes:', error);
        endPause();
        endPause = whenBack(pause, () => void ask(2 * pause));
      },
    );
  void ask(FIRST_PAUSE);
  return () => {
    isOver = true;
    endPause();
  };
}

/**
 * The same for what a page can do without. While its code does not come its placeholder stands there, and nothing else of the
 * page is lost.
 */
export function loadedPart<Props extends object = object>(load: LoadScreen<Props>, Placeholder?: (props: Props) => ReactNode) {
  const code = fetchedOnce(load);
  function LoadedPart(props: Props) {
    const [Part, setPart] = useState(() => {
      // An effect comes much later on a slow phone. It also hears of a failure.
      if (!code.ready) code.preload().catch(() => undefined);
      return code.ready;
    });
    useEffect(() => (Part ? undefined : askUntilThere(code.preload, (loaded) => setPart(() => loaded))), [Part]);
    if (Part) return <Part {...props} />;
    return Placeholder ? <Placeholder {...props} /> : null;
  }
  return Object.assign(LoadedPart, { preload: code.preload });
}

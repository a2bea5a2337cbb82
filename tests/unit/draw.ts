import { act, createElement, type ComponentType } from 'react';
import { createRoot } from 'test-renderer';

/** Draws at once. What changes later by itself is drawn as in the app. */
function now(run: () => void) {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  act(run);
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
}

/** Draws a component of the phone without one. The views of its libraries are names here; `draw` tells the outermost one's props. */
export function createDrawing<Props extends object, View>(component: ComponentType<Props>) {
  const root = createRoot();
  return {
    draw(props: Props): View {
      now(() => root.render(createElement(component, props)));
      const [view] = root.container.children;
      return (typeof view === 'object' ? view.props : undefined) as View;
    },
    leave: () => now(() => root.unmount()),
  };
}

/** Runs a hook as a component does. `now` always has what it gave last. */
export function drawHook<Result extends object, Props extends object = object>(use: (props: Props) => Result) {
  const now = {} as Result;
  const drawing = createDrawing((props: Props) => {
    Object.assign(now, use(props));
    return null;
  });
  return { now, ...drawing };
}

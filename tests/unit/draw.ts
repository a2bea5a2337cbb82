import type { RefObject } from 'react';

type Inputs = readonly unknown[] | undefined;
interface Place {
  inputs?: Inputs;
  value?: unknown;
  end?: (() => void) | void;
}

/** One a hook, in the order in which a component calls them. */
let places: Place[] = [];
let next = 0;
let effects: (() => void)[] = [];

/** The hook's own place; `isNew` also when it has to be filled again. */
function take(inputs: Inputs) {
  const known = places[next];
  const isNew = !known || !inputs || inputs.some((input, at) => input !== known.inputs?.[at]);
  const place = (places[next++] ??= {});
  place.inputs = inputs;
  return { place, isNew };
}

function keepValue<Value>(make: () => Value, inputs: Inputs) {
  const { place, isNew } = take(inputs);
  if (isNew) place.value = make();
  return place.value as Value;
}

function afterDrawing(run: () => (() => void) | void, inputs?: Inputs) {
  const { place, isNew } = take(inputs);
  if (isNew)
    effects.push(() => {
      place.end?.();
      place.end = run();
    });
}

/** For `vi.mock('react')`: components of the phone are drawn without a phone, as the functions that they are. */
export const hooks = {
  useEffect: afterDrawing,
  useEffectEvent: <Listener>(listener: Listener) => listener,
  useImperativeHandle: <Handle>(ref: RefObject<Handle> | undefined, make: () => Handle, inputs?: Inputs) =>
    afterDrawing(() => void (ref && (ref.current = make())), inputs),
  useMemo: keepValue,
  useRef: <Value>(current: Value) => keepValue(() => ({ current }), []),
  useState<Value>(initial: Value | (() => Value)) {
    const state = keepValue(() => ({ value: typeof initial === 'function' ? (initial as () => Value)() : initial }), []);
    return [state.value, (value: Value) => void (state.value = value)];
  },
};

/** A component of its own: draws it with these props, and tells those of the view that it consists of. */
export function createDrawing<Props, View>(component: (props: Props) => unknown) {
  places = [];
  return {
    draw(props: Props): View {
      next = 0;
      const element = component(props) as { props: View } | null;
      for (const run of effects.splice(0)) run();
      return element?.props as View;
    },
    leave: () => places.forEach(({ end }) => end?.()),
  };
}

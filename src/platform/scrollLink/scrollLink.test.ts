/*
 * Runs the phone's and the browser's scroll links without a device: a helper draws the components,
 * the tests hand scroll events to the drawn props and read the linked values back. For the phone,
 * Animated comes from react-native-web, whose values are worked out in JavaScript and can be read
 * with `__getValue`.
 */
import { createElement, type ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';

/** A value that a phone's own side moves. */
interface Moved {
  __getValue(): unknown;
}
vi.mock('react-native', async () => {
  // Animated keeps its real events, clamps and interpolations; the components become mere names,
  // so their props can be looked at.
  const { default: animated } = await vi.importActual<{ default: object }>('react-native-web/dist/cjs/exports/Animated');
  return { Animated: { ...animated, View: 'View', ScrollView: 'ScrollView' }, ScrollView: 'ScrollView' };
});

// The phone's own side does not move anything here.
vi.spyOn(console, 'warn').mockImplementation(() => undefined);

/** Without its ending it would be the browser's. */
const PHONE = './index.tsx';
const load = async (file: string) => (await import(file)) as typeof import('./index');

it.each([PHONE, './index.web.tsx'])('%s: a header that has gone comes back as soon as somebody scrolls back', async (file) => {
  const { createScrollLink, heldWithin, LinkedScrollView } = await load(file);
  const link = createScrollLink();
  const held = heldWithin(link, 60);
  // The phone's link is an Animated value and the browser's has `get`, so each is read in its own
  // way.
  const place = () => (file === PHONE ? (held as unknown as Moved).__getValue() : (held as unknown as { get(): number }).get());
  const heard: number[] = [];
  const list = createDrawing<{ children?: ReactNode }, { onScroll(event: object): void }>(() =>
    createElement(LinkedScrollView, { link, onScroll: ({ contentOffset }) => heard.push(contentOffset.y) }),
  ).draw({});
  const places = [30, 200, 180, 100, 0].map((y) => {
    list.onScroll({ nativeEvent: { contentOffset: { x: 7, y } } });
    return place();
  });
  // The steps are +30, +170, -20, -80 and -100, clamped to 0 and 60 after each one. So 180 gives
  // 40 although it lies far beyond the range.
  expect(places).toEqual([30, 60, 40, 0, 0]);
  expect(heard).toEqual([30, 200, 180, 100, 0]);
});

// The event has 7 for x and 30 for y, so the result shows which axis was followed.
it.each([
  [true, 7],
  [false, 30],
])('on a phone, a list that lies (%s) is followed the way it moves', async (horizontal, place) => {
  const { createScrollLink, LinkedScrollView } = await load(PHONE);
  const link = createScrollLink();
  const list = createDrawing<object, { onScroll(event: object): void }>(() => createElement(LinkedScrollView, { link, horizontal })).draw(
    {},
  );
  list.onScroll({ nativeEvent: { contentOffset: { x: 7, y: 30 } } });
  expect((link as unknown as Moved).__getValue()).toBe(place);
});

it('on a phone, what is linked fades, moves and turns with the list, and no further', async () => {
  const { createScrollLink, LinkedView } = await load(PHONE);
  const link = createScrollLink();
  const look = { places: [0, 100], opacity: [1, 0], translateY: [0, 40], rotate: [0, 90] };
  const { style } = createDrawing<
    { children?: ReactNode },
    { style: [unknown, { opacity: Moved }, { transform: Record<string, Moved>[] }] }
  >(() => createElement(LinkedView, { link, look })).draw({});
  // The style is drawn once and read at both places: its values must follow the link without a new
  // drawing.
  const looks = [50, 300].map((at) => {
    (link as unknown as { setValue(value: number): void }).setValue(at);
    const transform = style[2].transform.map((part) => Object.entries(part).map(([name, value]) => [name, value.__getValue()]));
    return [style[1].opacity.__getValue(), ...transform.flat()];
  });
  // 50 is halfway, so the values are the middles of their pairs: 0.5, 20 and 45 degrees. 300 lies
  // beyond the last place and gives the end values.
  expect(looks).toEqual([
    [0.5, ['translateY', 20], ['rotate', '45deg']],
    [0, ['translateY', 40], ['rotate', '90deg']],
  ]);
});

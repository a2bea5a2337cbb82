/*
 * Tests the behaviour of small widgets without a screen. `createDrawing` renders a component, and
 * the tests read the drawn props and call the handlers among them as the toolkit would. The
 * toolkit's parts are replaced by plain names, time is faked, and chance is fixed, so pauses pass
 * at once and come out alike in every run.
 */
import { createElement, type ReactElement, type Ref } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { useHover } from './carousel/useHover';
import { Contained } from './Contained';
import { EndlessList } from './page/EndlessList';
import { Notice } from './page/Notice';
import { Slider } from './slider/Slider';
import { ToggleButton } from './toggle/ToggleButton';

/** A browser measures later than a phone. */
const measuring = vi.hoisted(() => ({ delay: 0 }));
// This `View` says that it stands 50 from the window's left edge and is 200 wide. The slider's
// tests count on both numbers.
vi.mock('react-native', async (toolkit) => {
  const { createElement, useImperativeHandle } = await import('react');
  function View({ ref, ...props }: { ref?: Ref<object> }) {
    useImperativeHandle(ref, () => ({
      measureInWindow(tell: (...place: number[]) => void) {
        // With a delay the answer comes by a timer, so a touch can end before it.
        if (measuring.delay) setTimeout(tell, measuring.delay, 50, 0, 200);
        else tell(50, 0, 200);
      },
    }));
    return createElement('View', props);
  }
  return { ...(await toolkit<object>()), View, FlatList: 'FlatList' };
});
vi.mock('../../core/text/Text', () => ({ Text: 'Text' }));
vi.mock('./Touchable', () => ({ Touchable: 'Touchable' }));
vi.mock('./toggle/ToggleTrack', () => ({ ToggleTrack: 'ToggleTrack' }));

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
});
afterEach(() => {
  vi.useRealTimers();
  // Otherwise the delay that one test sets would reach the next.
  measuring.delay = 0;
});

type Handlers = Record<string, (event?: object) => void> & Record<string, unknown>;

it('a slider follows the finger, and takes its last place also when a call ends that', async () => {
  const [onSlide, onChange] = [vi.fn(), vi.fn()];
  const { draw } = createDrawing<Parameters<typeof Slider>[0], Handlers>(Slider);
  const look = (max = 100) => draw({ label: 'Position', value: 20, max, onSlide, onChange });
  // The same touch twice: from the window's edge, and from the slider's, which lies 50 further
  // right.
  const at = (pageX: number) => ({ nativeEvent: { pageX, locationX: pageX - 50 } });
  const thumbAt = (value: number, max = 100) => {
    const [, thumb] = draw({ label: 'Position', value, max, onChange }).children as unknown as ReactElement<{ style: object[] }>[];
    return Object.assign({}, ...thumb!.props.style).left;
  };
  // The thumb stays on the track for values outside the range, and a `max` of 0 doesn't lead to a
  // division by zero.
  expect([thumbAt(20), thumbAt(150), thumbAt(-5), thumbAt(20, 0)]).toEqual(['20%', '100%', '0%', '0%']);
  look().onLayout!({ nativeEvent: { layout: { width: 200 } } });
  // 60 is 10 into a width of 200, thus 5 of 100.
  look().onResponderGrant!(at(60));
  expect(look()['aria-valuenow']).toBe(5);
  // 100 of 200 makes 50. While the finger moves, `onSlide` alone is told; `onChange` waits for the
  // end.
  look().onResponderMove!(at(150));
  expect([look()['aria-valuenow'], onSlide.mock.lastCall, onChange.mock.calls]).toEqual([50, [50], []]);
  look().onResponderTerminate!();
  expect(onChange.mock.calls).toEqual([[50]]);
  // The owner still passes 20, and once the touch is over its value counts again.
  expect(look()['aria-valuenow']).toBe(20);
  look().onResponderGrant!(at(60));
  // Far beyond the right end, so the value is held at 100.
  look().onResponderRelease!(at(900));
  expect(onChange).toHaveBeenLastCalledWith(100);
  expect(look()['aria-valuenow']).toBe(20);

  const preventDefault = vi.fn();
  // Forgets earlier calls first, so the result is this key's value, or undefined if it changed
  // nothing.
  const press = (key: string, max?: number) => (
    onChange.mockClear(),
    look(max).onKeyDown!({ key, preventDefault }),
    onChange.mock.calls[0]?.[0]
  );
  // From 20, an arrow moves by 5 and a page by 50; PageDown would reach -30 and stops at 0.
  expect(['ArrowRight', 'ArrowDown', 'PageUp', 'PageDown', 'Home', 'End', 'a'].map((key) => press(key))).toEqual([
    25,
    15,
    70,
    0,
    0,
    100,
    undefined,
  ]);
  // Without a length there is nowhere to go.
  expect(press('End', 0)).toBeUndefined();
  // The page stays where it is for the keys that it takes.
  expect(preventDefault).toHaveBeenCalledTimes(6);
  // Screen readers take the same steps of 5 as the arrow keys.
  look().onAccessibilityAction!({ nativeEvent: { actionName: 'decrement' } });
  expect(onChange).toHaveBeenLastCalledWith(15);
  look().onAccessibilityAction!({ nativeEvent: { actionName: 'increment' } });
  expect(onChange).toHaveBeenLastCalledWith(25);
});

it('a slider that is only touched goes there, also when the touch is over before it was measured', async () => {
  measuring.delay = 50;
  const onChange = vi.fn();
  const { draw } = createDrawing<Parameters<typeof Slider>[0], Handlers>(Slider);
  const look = () => draw({ label: 'Position', value: 20, max: 100, onChange });
  const at = { nativeEvent: { pageX: 100, locationX: 50 } };
  look().onLayout!({ nativeEvent: { layout: { width: 200 } } });
  look().onResponderGrant!(at);
  look().onResponderRelease!(at);
  // The place comes 50 ms after the touch, which is over by then. 50 of 200 still makes 25,
  // reported once.
  await vi.advanceTimersByTimeAsync(100);
  expect([onChange.mock.calls, look()['aria-valuenow']]).toEqual([[[25]], 20]);
});

it('a list asks for more when its last items come near, and not before', () => {
  const more = vi.fn(async () => true);
  const rest = { hasMore: true, isReading: false, moreFailed: false, more };
  const { draw } = createDrawing<Parameters<typeof EndlessList>[0], Handlers>(EndlessList);
  const list = draw({ data: Array.from({ length: 40 }), renderItem: () => null, rest });
  // Shows five items from `first` on, and returns how often that asked for more; `splice(0)`
  // empties the record for the next call.
  const asksAt = (first: number) => {
    list.onViewableItemsChanged!({ viewableItems: Array.from({ length: 5 }, (_none, place) => ({ index: first + place })) });
    return more.mock.calls.splice(0).length;
  };
  // Of 40 items, 20 to 24 in sight are too early, 30 to 34 near enough.
  expect([0, 20, 30].map(asksAt)).toEqual([0, 0, 1]);
});

it('a switch moves at once, and follows its owner', () => {
  const onToggle = vi.fn();
  const { draw } = createDrawing<Parameters<typeof ToggleButton>[0], Handlers>(ToggleButton);
  draw({ isOn: false, onToggle }).onPress!();
  // The owner still says false: the press alone has moved the switch.
  expect([draw({ isOn: false, onToggle })['aria-checked'], onToggle.mock.calls]).toEqual([true, [[true]]]);
  // The owner's value has to change to count, so it goes to true and then back to false.
  draw({ isOn: true, onToggle });
  expect(draw({ isOn: false, onToggle })['aria-checked']).toBe(false);
});

it('a notice tries by itself, ever more seldom, until it has gone; a press is one try', async () => {
  const retry = vi.fn(async () => undefined);
  // Lets the time pass, then counts the tries made in it and clears them.
  const tries = async (seconds: number) => {
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    return retry.mock.calls.splice(0).length;
  };
  const { draw, leave } = createDrawing<Parameters<typeof Notice>[0], { children: (ReactElement<{ onPress: () => void }> | false)[] }>(
    Notice,
  );
  const look = (persistent: boolean) => draw({ text: 'Nothing came', retry, persistent });
  look(false);
  expect(await tries(60)).toBe(0);
  look(true);
  // The first try falls within 7 seconds, the second between 14 and 20: the pause has grown.
  expect(await tries(7)).toBe(1);
  expect(await tries(7)).toBe(0);
  expect(await tries(6)).toBe(1);
  const press = () =>
    (look(false).children.find((part) => part && 'onPress' in part.props) as ReactElement<{ onPress: () => void }>).props.onPress();
  // Two presses in a row make one try; once that is over, a press counts again.
  press();
  press();
  expect(await tries(1)).toBe(1);
  press();
  expect(await tries(1)).toBe(1);
  look(true);
  // A notice that has gone must leave no timer behind that goes on trying.
  leave();
  expect(await tries(200)).toBe(0);
});

it('what can not be drawn is left out, and another record is tried afresh', () => {
  // React reports an error also when a boundary catches it, which would clutter the test's output.
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const onFailure = vi.fn();
  // Throws while rendering if there is no name, like a record that lacks a field.
  const Row = ({ name }: { name?: string }) => createElement('Row', { name: name!.trim() });
  const { draw } = createDrawing<{ name?: string }, { name: string }>(({ name }) =>
    createElement(Contained, { of: name, onFailure } as never, createElement(Row, { name })),
  );
  expect(draw({ name: 'Films' })).toMatchObject({ name: 'Films' });
  expect(draw({})).toBeUndefined();
  expect(onFailure).toHaveBeenCalledTimes(1);
  // A new `of` is what lets the container try its children again after a failure.
  expect(draw({ name: 'News' })).toMatchObject({ name: 'News' });
});

it('a mouse that only passes is no visit', async () => {
  const tell = vi.fn();
  // Each render puts the hook's latest handlers here, since the component itself draws nothing.
  let hover!: ReturnType<typeof useHover>;
  const { draw, leave } = createDrawing(() => ((hover = useHover(tell)), null));
  draw({});
  const come = async (time: number) => {
    hover.onPointerEnter();
    await vi.advanceTimersByTimeAsync(time);
  };
  // 50 ms is too short to count, and as no arrival was told, no departure is either.
  await come(50);
  hover.onPointerLeave();
  await vi.advanceTimersByTimeAsync(500);
  expect(tell).not.toHaveBeenCalled();
  await come(500);
  hover.onPointerLeave();
  expect(tell.mock.calls).toEqual([[true], [false]]);
  await come(50);
  // Removed while the pause still runs: its timer must not report a visit afterwards.
  leave();
  await vi.advanceTimersByTimeAsync(500);
  expect(tell).toHaveBeenCalledTimes(2);
});

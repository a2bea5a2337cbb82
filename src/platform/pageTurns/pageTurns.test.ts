/*
 * Listens on a feed made of bare event targets and counts the turns that keys and wheel events
 * bring. The flags in the page record decide what the feed and the document answer when they are
 * asked about layers, dialogs and fields. Each test starts with the flags down, a cleared count
 * and a new listener.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { pageTurns } from '.';

/** A feed of films, and what lies over it or has the keyboard. */
const page = { isCovered: false, hasDialog: false, isField: false };
/**
 * Its closest() is asked only about "[inert]", and contains() makes whatever has the focus count
 * as a frame within the feed.
 */
const feed = Object.assign(new EventTarget(), { closest: () => (page.isCovered ? {} : null), contains: () => true });
/**
 * It plays two parts: the document that is searched for a dialog, and the target of each key,
 * whose closest() tells whether a field takes keys.
 */
const document = Object.assign(new EventTarget(), {
  querySelector: () => (page.hasDialog ? {} : null),
  closest: () => (page.isField ? {} : null),
  activeElement: null as object | null,
});
/**
 * Events can be cancelled, so the result is false exactly when a listener has called
 * preventDefault.
 */
const tell = (place: EventTarget, name: string, news: object) =>
  place.dispatchEvent(Object.assign(new Event(name, { cancelable: true }), news));
const turn = vi.fn();
let end: () => void;

beforeEach(() => {
  vi.stubGlobal('document', document);
  Object.assign(page, { isCovered: false, hasDialog: false, isField: false });
  turn.mockClear();
  end = pageTurns.listen(feed as never, turn);
});
// The listeners hang on objects that all tests share: left there, they would turn a page a second
// time in the next test. Ending twice does no harm.
afterEach(() => end());

it('keys turn the pages of a feed that is seen, and of nothing that lies over it', () => {
  const press = (key: string, more = {}) => tell(document, 'keydown', { key, ...more });
  // The page itself stays where it is.
  expect(['ArrowDown', 'PageUp', 'a'].map((key) => press(key))).toEqual([false, false, true]);
  expect(turn.mock.calls).toEqual([[1], [-1]]);
  // From here on one obstacle at a time stands in the way, so each has to stop the key alone. The
  // count of two at the end covers them all.
  for (const held of ['altKey', 'ctrlKey', 'metaKey', 'shiftKey']) press('ArrowDown', { [held]: true });
  page.isCovered = true;
  press('ArrowDown');
  Object.assign(page, { isCovered: false, hasDialog: true });
  press('ArrowDown');
  Object.assign(page, { hasDialog: false, isField: true });
  press('ArrowDown');
  page.isField = false;
  end();
  press('ArrowDown');
  expect(turn).toHaveBeenCalledTimes(2);
});

it('a wheel turns one page a gesture, whatever it counts in, and a pinch or a roll to the side none', () => {
  const roll = (timeStamp: number, deltaY: number, more = {}) => {
    const event = new Event('wheel', { cancelable: true });
    // An event's own timeStamp can't be assigned to, so the values are defined on the event
    // itself.
    for (const [name, value] of Object.entries({ timeStamp, deltaX: 0, deltaY, deltaMode: 0, ctrlKey: false, ...more }))
      Object.defineProperty(event, name, { value });
    return !feed.dispatchEvent(event);
  };
  // The browser would come to rest between two pages.
  expect(roll(1000, 120)).toBe(true);
  expect(turn.mock.calls).toEqual([[1]]);
  // The times lie far enough apart for each event to begin a gesture. The first is left out for
  // its ctrlKey, the second because 120 to the side outweighs 10 down.
  expect([roll(5000, 120, { ctrlKey: true }), roll(6000, 10, { deltaX: 120 })]).toEqual([false, false]);
  expect(turn).toHaveBeenCalledTimes(1);
  // Three lines of 33 points make -99, which is enough for a turn; -3 points would not be.
  roll(9000, -3, { deltaMode: 1 });
  expect(turn).toHaveBeenLastCalledWith(-1);
});

it('a film in a frame gives the keyboard back', () => {
  // The frame is asked to give up the keyboard in a timeout, which runs here only when the timers
  // are told to.
  vi.useFakeTimers();
  const blur = vi.fn();
  document.activeElement = { matches: () => true, blur };
  tell(window as unknown as EventTarget, 'blur', {});
  vi.runAllTimers();
  expect(blur).toHaveBeenCalled();
  vi.useRealTimers();
});

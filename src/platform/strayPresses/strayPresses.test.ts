/*
 * Sends made-up events through a bare `EventTarget` that takes the place of the window, and looks
 * at whether the guard lets them pass. `tell` gives back what `dispatchEvent` does: false once a
 * listener has prevented the default. The guard is set up once, and its memory of the last click
 * and touch carries over from one event to the next.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { strayPresses } from '.';

/** A place of the page, as far as presses ask for it. A button is found from itself. */
const place = (kind: 'button' | 'tab' | 'input' | 'text') => ({
  isConnected: true,
  click: vi.fn(),
  closest() {
    return kind === 'text' ? null : this;
  },
  // Field selectors are split at ', ', but the roles are joined by a bare comma, so a tab is
  // looked for inside the whole string.
  matches: (selector: string) => selector.split(', ').includes(kind) || (kind === 'tab' && selector.includes('[role=tab]')),
});
type Place = ReturnType<typeof place>;

/** Whether the press arrives. A target of its own, since only the page's own elements can be one. */
function tell(name: string, target: Place | undefined, news: object = {}) {
  const event = new Event(name, { cancelable: true });
  // An event's own `target` and `timeStamp` can't be assigned, so properties of the same name are
  // laid over them.
  for (const [key, value] of Object.entries({ target, ...news })) Object.defineProperty(event, key, { value });
  return page.dispatchEvent(event);
}
const page = new EventTarget();
let under: Place;

beforeAll(() => {
  vi.stubGlobal('window', page);
  // `under` is read at each call, so a test can change what lies beneath the finger between two
  // presses.
  vi.stubGlobal('document', { elementFromPoint: () => under });
  strayPresses.guard();
});
beforeEach(() => void (under = place('text')));

it('the second click of a double click presses only what the first one has met', () => {
  const [card, play] = [place('button'), place('button')];
  expect(tell('click', card, { detail: 1 })).toBe(true);
  // Both are second clicks after one on `card`: the one on `card` passes, the one on `play` is
  // dropped.
  expect([tell('click', card, { detail: 2 }), tell('click', play, { detail: 2 })]).toEqual([true, false]);
  expect(tell('click', play, { detail: 1 })).toBe(true);
});

it.each([
  ['a short press is one, whatever it has opened', 200, true],
  ['a long press does not press what it has opened', 600, false],
])('%s', (_what, time, arrives) => {
  const card = place('button');
  const lift = () => {
    tell('touchstart', card, { timeStamp: 1000 });
    // With a time of 200 the touch ends below the limit of 400 and is let through unexamined; with
    // 600 the two places are compared.
    return tell('touchend', card, { timeStamp: 1000 + time, changedTouches: [{ clientX: 1, clientY: 1 }] });
  };
  under = card;
  expect(lift()).toBe(true);
  under = place('button');
  expect(lift()).toBe(arrives);
});

it('a key that is held down presses once, and goes on writing', () => {
  const hold = (key: string, kind: Parameters<typeof place>[0]) => tell('keydown', place(kind), { key, repeat: true });
  // Enter is dropped even in an input, where it writes nothing; a held space still writes there,
  // and 'a' is not a guarded key.
  expect([hold('Enter', 'button'), hold('Enter', 'input'), hold(' ', 'input'), hold('a', 'input')]).toEqual([false, false, true, true]);
});

it('the space bar presses a tab, and leaves buttons and fields to the browser', () => {
  const [tab, button, field] = [place('tab'), place('button'), place('input')];
  // False for the tab means that the guard has prevented scrolling and called `click` itself.
  expect([tab, button, field].map((each) => tell('keydown', each, { key: ' ' }))).toEqual([false, true, true]);
  expect([tab, button, field].map(({ click }) => click.mock.calls.length)).toEqual([1, 0, 0]);
});

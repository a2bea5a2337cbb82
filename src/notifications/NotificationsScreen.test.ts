/*
 * Draws the list and the bell against prepared answers of the back end, and reads the result as
 * words and buttons. Each test sets the answers, opens a screen, then presses or moves and waits
 * for what follows. The flag that holds the panel open lies in the shared store, so the tests both
 * set it beforehand and read it afterwards.
 */
import { act, type ReactNode } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { later, soon, stopTime } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import { clipboard } from '../platform/clipboard';
import { NotificationDropdown } from './NotificationDropdown';
import Notifications from './Notifications';

// Draws the portal's children in place, so that the panel's words are found in the same tree as
// the bell.
vi.mock('../platform/portal', () => ({ Portal: ({ children }: { children: ReactNode }) => children }));

const LIST = 'GET push-notification-configs/app/push-notifications';
/**
 * One has a link and no coupon, the other a coupon and no link, so each kind of button appears
 * once.
 */
const sent = [
  {
    _id: 'n1',
    heading: 'New film',
    title: 'Tonight',
    redirectionURL: 'https://lumen.example/packages/5',
    createdAt: '2026-01-05T10:00:00Z',
  },
  { _id: 'n2', heading: 'For you', title: 'Half price', coupon: 'HALF', createdAt: '2026-01-04T10:00:00Z' },
];

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // Otherwise a list cached by one test could answer the next.
  queryClient.clear();
  // The bell is drawn only with this screen switched on, and the app's address makes the first
  // notification's link an inner one.
  wear({ screens: { notifications: true } } as never, { appUrl: 'https://lumen.example' } as never);
  await beViewer('asha');
});

it('a notification leads to its page, and hands over its coupon', async () => {
  await answerWith({ [LIST]: sent });
  // The first copy is refused and the next succeeds, so "Copied" can only come from the second
  // press.
  const copy = vi.spyOn(clipboard, 'copy').mockRejectedValueOnce(new Error('not allowed')).mockResolvedValue(undefined);
  const { buttons, lines, press, went } = openScreen(Notifications);
  await soon(() => expect(lines()).toEqual(expect.arrayContaining(['New film', 'Tonight', 'For you', 'Half price'])));
  const [first, coupon, ...others] = buttons();
  expect([first, coupon, others]).toEqual([expect.stringContaining('Explore now'), 'Copy Coupon', []]);
  press('Copy Coupon');
  press('Copy Coupon');
  await soon(() => expect(buttons()).toContain('Copied'));
  expect(copy.mock.calls).toEqual([['HALF'], ['HALF']]);
  // Set as if the panel were open, so that the press on the link can be seen to close it.
  dataStore.set({ notification: true });
  press(first!);
  expect([went, dataStore.get().notification]).toEqual([[['navigate', 'packages', { id: '5' }]], false]);
});

// The list is an answer that succeeds with nothing in it; the number is the status of one that
// fails.
it.each([
  ['there are none', [], 'No Notification Available'],
  ['they do not come', 403, 'Notifications could not be loaded.'],
])('it is said that %s', async (_what, answer, words) => {
  await answerWith({ [LIST]: answer });
  const screen = openScreen(Notifications);
  await soon(() => expect(screen.words()).toContain(words));
});

/**
 * "Half price" is the title of the second notification, so it is among the words only while the
 * panel's list is drawn.
 */
const openBell = () => {
  const screen = openScreen(NotificationDropdown);
  return { ...screen, isOpen: () => screen.words().includes('Half price') };
};

it('the bell shows them to whoever comes by the keyboard, and takes them back', async () => {
  await answerWith({ [LIST]: sent });
  // Plays the focused bell: it matches whatever selector it is asked about, and counts how often
  // the focus is given back to it.
  const bell = { focus: vi.fn(), matches: () => true };
  vi.stubGlobal('document', { activeElement: bell });
  dataStore.set({ notification: false, showPopover: true });
  const { isOpen, keyboardAt, press } = openBell();
  press('Notifications');
  await soon(() => expect(isOpen()).toBe(true));
  expect([dataStore.get().showPopover, keyboardAt()]).toEqual([false, 'Notifications']);
  // Any key may arrive while the panel is open. The letter leaves the flag as it is; Escape closes
  // the panel and returns the focus once.
  window.dispatchEvent(Object.assign(new Event('keydown'), { key: 'a' }));
  expect(dataStore.get().notification).toBe(true);
  window.dispatchEvent(Object.assign(new Event('keydown'), { key: 'Escape' }));
  await soon(() => expect([isOpen(), bell.focus.mock.calls.length]).toEqual([false, 1]));
});

it('the bell shows them while the mouse is near, and under no other screen', async () => {
  await answerWith({ [LIST]: sent });
  vi.stubGlobal('document', { activeElement: null });
  dataStore.set({ notification: false });
  const { cover, isOpen, press, uncover, views } = openBell();
  await soon(() => press('Notifications'));
  await soon(() => expect(isOpen()).toBe(true));
  // Another screen over this one closes the panel, and it stays closed when that screen goes.
  cover();
  uncover();
  expect(isOpen()).toBe(false);

  // From here on the clock is moved by hand, so that the delays of hovering can be stepped
  // through.
  stopTime();
  // Places among the views that listen for the pointer, in the order in which they are drawn.
  const [bell, panel] = [0, 1];
  const move = (event: 'onPointerEnter' | 'onPointerLeave', place: number, pointerType = 'mouse') =>
    act(
      () =>
        void views('View')
          .filter((view) => view[event])
          [place]![event]({ nativeEvent: { pointerType } }),
    );
  // A touch also enters the bell, but must not count as hovering.
  move('onPointerEnter', bell, 'touch');
  expect(isOpen()).toBe(false);
  // A finger opens them by a press, and closes them by one beside them.
  press('Notifications');
  await later();
  expect(isOpen()).toBe(true);
  // The area beside the panel is the pressable one that is kept from assistive technology.
  act(() =>
    views('Pressable')
      .find(({ accessible }) => accessible === false)!
      .onPress(),
  );
  expect(isOpen()).toBe(false);
  move('onPointerEnter', bell);
  await later();
  expect(isOpen()).toBe(true);
  // Its way from the bell into the panel takes a moment.
  move('onPointerLeave', bell);
  // After 400 ms outside, the panel is still there. Entering it calls off the closing, as the
  // further 1000 ms show.
  await later(400);
  move('onPointerEnter', panel);
  await later(1000);
  expect(isOpen()).toBe(true);
  move('onPointerLeave', panel);
  await later();
  expect(isOpen()).toBe(false);
  // In and out at once: the opening that was under way must be dropped, so nothing shows 600 ms
  // later.
  move('onPointerEnter', bell);
  move('onPointerLeave', bell);
  await later(600);
  expect(isOpen()).toBe(false);
  // Gives the real clock back to the tests that follow.
  vi.useRealTimers();
});

it('nobody has a bell who is a guest', async () => {
  vi.stubGlobal('document', { activeElement: null });
  // Without a name the viewer is a guest, in place of the one signed in before each test.
  await beViewer();
  expect(openBell().buttons()).toEqual([]);
});

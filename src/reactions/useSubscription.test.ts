import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { createDrawing, drawHook } from '../../tests/unit/draw';
import { beViewer } from '../../tests/unit/viewer';
import { eventBus } from '../base/eventBus';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import { stay } from '../services/base/stay';
import { useChannelNews, useSubscription } from './useSubscription';

const told = vi.hoisted(() => [] as string[]);
vi.mock('../base/Toast', () => ({
  Toast: { showWarning: (text: string) => told.push(text), showInfo: (text: string) => told.push(text) },
}));
/**
 * Keeps one listener for each event name, so that a test can tell the hook that its screen was
 * left or came back.
 */
const screen = vi.hoisted(() => {
  const listeners = new Map<string, () => void>();
  const navigation = {
    isFocused: () => true,
    addListener(event: string, listener: () => void) {
      listeners.set(event, listener);
      return () => listeners.delete(event);
    },
  };
  return { navigation, tell: (event: string) => listeners.get(event)?.() };
});
vi.mock('../routes/navigation', () => ({ useAppNavigation: () => screen.navigation }));

/**
 * A creator's record whose count always fits its list of followers.
 */
const maker = (...subscriberIds: string[]) => ({
  _id: 'maker',
  name: 'Lamplight',
  creator: { subscribers: { count: subscriberIds.length, subscriberIds } },
});

/**
 * Leaving out `known` means that no list has told anything, and the hook must read the record
 * itself.
 */
function open(known?: boolean) {
  const { now: subscription, draw } = drawHook(() => useSubscription('maker', { known }));
  draw({});
  return subscription;
}

beforeEach(async () => {
  told.length = 0;
  queryClient.clear();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  dataStore.mount();
  await beViewer('asha');
});

const FOLLOW = 'PUT creator/subscribe/maker';
const LEAVE = 'PUT creator/unsubscribe/maker';

it('a creator is followed once the back end has it, with as many others as there are by then', async () => {
  // This object is changed during the test, and later requests get the new answers.
  const answers: Record<string, unknown> = { 'GET users/creator/maker': maker('ravi'), [FOLLOW]: {} };
  const sent = await answerWith(answers);
  const subscription = open();
  // Nobody knows yet what a press would do.
  subscription.toggle();
  await vi.waitFor(() => expect(subscription.state).toBe('ready'));
  // The press before the record came was dropped, not kept for later.
  expect(sent.map(({ name }) => name)).not.toContain(FOLLOW);
  // Zoya has followed meanwhile. The count must become 3, which adding one to the old 1 would
  // miss.
  answers['GET users/creator/maker'] = maker('ravi', 'asha', 'zoya');
  subscription.toggle();
  // The second press finds a change under way and does nothing, hence the single request below.
  subscription.toggle();
  expect(subscription.isSubscribed).toBe(false);
  // The message comes after the record has been read again, so the new state can be checked right
  // away.
  await vi.waitFor(() => expect(told).toEqual(['You subscribed Lamplight']));
  expect(subscription.isSubscribed).toBe(true);
  expect(subscription.creator?.creator?.subscribers?.count).toBe(3);
  expect(sent.filter(({ name }) => name === FOLLOW)).toHaveLength(1);
  answers['GET users/creator/maker'] = maker('ravi', 'zoya');
  answers[LEAVE] = {};
  subscription.toggle();
  await vi.waitFor(() => expect(told.at(-1)).toBe('You unsubscribed Lamplight'));
  expect(sent.filter(({ name }) => name === LEAVE)).toHaveLength(1);
});

// Each row holds the answer to the change, the answer to the reading after it, and what must show
// in the end.
it.each<[string, unknown, unknown, { isSubscribed: boolean; count: number; says: string }]>([
  ['was refused is not made', 403, maker('ravi'), { isSubscribed: false, count: 1, says: 'Something went wrong. Try again.' }],
  [
    'was made shows, although nobody can tell how many follow now',
    {},
    500,
    { isSubscribed: true, count: 2, says: 'You subscribed Lamplight' },
  ],
])('a change that %s', async (_what, answer, after, { isSubscribed, count, says }) => {
  const answers: Record<string, unknown> = { 'GET users/creator/maker': maker('ravi'), [FOLLOW]: answer };
  await answerWith(answers);
  const subscription = open();
  await vi.waitFor(() => expect(subscription.state).toBe('ready'));
  answers['GET users/creator/maker'] = after;
  subscription.toggle();
  await vi.waitFor(() => expect(told).toEqual([says]), 5000);
  // The message is shown from within the change, which is still busy at that moment.
  await vi.waitFor(() => expect(subscription.isBusy).toBe(false));
  // In the second row the hook works the count out itself: 1 so far, plus two ids now, minus one
  // id before, makes 2.
  expect([subscription.isSubscribed, subscription.creator?.creator?.subscribers?.count]).toEqual([isSubscribed, count]);
});

it('whoever signs in meanwhile hears nothing of it', async () => {
  // Does nothing until the request has arrived and put its own resolver here.
  let answer = () => {};
  const sent = await answerWith({
    'GET users/creator/maker': maker('ravi'),
    [FOLLOW]: () => new Promise<object>((resolve) => (answer = () => resolve({}))),
  });
  // A list of creators has told it: nobody has to wait for more.
  open(false).toggle();
  // The change takes its signal when it starts, so the stay may end only once the request is out.
  await vi.waitFor(() => expect(sent.map(({ name }) => name)).toContain(FOLLOW));
  stay.end();
  answer();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(told).toEqual([]);
});

it('what a list of creators has told shows at once, and nobody follows as a guest', async () => {
  await answerWith({ 'GET users/creator/maker': maker('asha') });
  // Both values come from the list at once, before any record has been read.
  expect([open(true).isSubscribed, open(false).isSubscribed]).toEqual([true, false]);
  await beViewer();
  const subscription = open(true);
  subscription.toggle();
  // For a guest the list's `true` does not count, since following needs a user id.
  expect([subscription.isSubscribed, told]).toEqual([false, ['You need to login first']]);
});

it('channels are chosen anew each time that a screen with such buttons is left, and once for each', () => {
  const hear = vi.fn();
  eventBus.on('STATUS_UPDATED', hear);
  const { draw, leave } = createDrawing(() => {
    useChannelNews();
    return null;
  });
  draw({});
  screen.tell('blur');
  expect(hear).toHaveBeenCalledTimes(1);
  screen.tell('focus');
  // This blur has already told the news, so leaving afterwards adds nothing and the count stays at
  // two.
  screen.tell('blur');
  leave();
  expect(hear).toHaveBeenCalledTimes(2);
});

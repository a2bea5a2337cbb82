import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { createDrawing } from '../../../tests/unit/draw';
import { useDonations } from './useDonations';

/** A screen, and the back end's news. */
const app = vi.hoisted(() => ({ isSeen: true, said: [] as string[], listeners: new Set<[string, (news?: object) => void]>() }));
vi.mock('../../core/data/useIsSeen', () => ({ useIsSeen: () => app.isSeen }));
vi.mock('../../services/socket/SocketUtility', () => ({
  SocketUtility: {
    initializeSocket: () => undefined,
    emit: (event: string, { contentId }: { contentId: string }) => app.said.push(`${event} ${contentId}`),
    on: (event: string, listener: () => void) => void app.listeners.add([event, listener]),
    removeListener(event: string, listener: () => void) {
      // An entry goes only if both the event and the very same function match, so the hook has to
      // remove the function that it added. Otherwise the counts of listeners below would not be 0.
      for (const entry of app.listeners) if (entry[0] === event && entry[1] === listener) app.listeners.delete(entry);
    },
  },
}));
const hear = (event: string, news?: object) => app.listeners.forEach(([name, listener]) => name === event && listener(news));

beforeEach(() => {
  Object.assign(app, { isSeen: true, said: [] });
  app.listeners.clear();
});

it('what is given for a stream shows as it happens, and only while somebody looks', async () => {
  // The answers name the oldest first, while the hook is expected to give the newest first.
  const given = (orderId: string) => ({ orderId, amount: 51 });
  const answers = { 'GET orders/video/ferry/getUsers': [given('first')] };
  const sent = await answerWith(answers);
  let shown: (string | undefined)[] | undefined;
  const { draw, leave } = createDrawing(() => {
    shown = useDonations('ferry')?.map(({ orderId }) => orderId);
    return null;
  });
  const shows = (...ids: string[]) => vi.waitFor(() => expect(shown).toEqual(ids));
  draw({});
  await shows('first');

  answers['GET orders/video/ferry/getUsers'] = [given('first'), given('second')];
  hear('update_donations_request_received', { contentId: 'another' });
  // Time for a request that should not come: news of another stream must leave the count at one.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(sent).toHaveLength(1);
  hear('update_donations_request_received', { contentId: 'ferry' });
  await shows('second', 'first');
  // Whatever was given while the connection was lost.
  answers['GET orders/video/ferry/getUsers'] = [given('first'), given('second'), given('third')];
  hear('connect');
  await shows('third', 'second', 'first');
  // Nobody takes anything back.
  answers['GET orders/video/ferry/getUsers'] = [];
  hear('connect');
  // Waits for the fourth request, after the first, the news and two connections. Without it the
  // list would be compared before the empty answer could do harm.
  await vi.waitFor(() => expect(sent).toHaveLength(4));
  await shows('third', 'second', 'first');

  app.isSeen = false;
  draw({});
  expect([app.listeners.size, app.said]).toEqual([0, ['join_live_stream_room ferry', 'leave_live_stream_room ferry']]);
  app.isSeen = true;
  draw({});
  leave();
  // Seen twice and left twice: two joins and two leaves make four messages.
  expect([app.listeners.size, app.said.length]).toEqual([0, 4]);
});

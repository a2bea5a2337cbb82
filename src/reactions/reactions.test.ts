import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
import type { ContentRecord } from '../services/records';
import { Description } from './Description';
import { Likes } from './Likes';
import { Polling } from './polls/Polling';
import { RatingModal } from './RatingModal';
import { ShareButton } from './share/ShareButton';
import { SubscribePill } from './SubscribePill';
import { useWatchLaterToggle } from './useWatchLaterToggle';

const app = vi.hoisted(() => ({ poll: undefined as object | undefined, shared: [] as unknown[], opened: [] as string[] }));
vi.mock('../platform/browser', () => ({ browser: { open: async (address: string) => void app.opened.push(address) } }));
vi.mock('../platform/share', () => ({ share: { open: async (shared: unknown) => (app.shared.push(shared), 'copied') } }));
// No item of today's back ends has one.
vi.mock('../services/PollUtility', async (real) => {
  const { PollUtility } = await real<typeof import('../services/PollUtility')>();
  return { PollUtility: { ...PollUtility, getPollAndVisibleStatus: async () => app.poll } };
});

const ferry = { _id: 'ferry', title: 'Night Ferry', appId: 'app' } as ContentRecord;

beforeEach(async () => {
  for (const level of ['info', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  wear();
  await beViewer('asha');
});

it('a title is rated by its stars, once, and shows what it comes to', async () => {
  const answers: Record<string, unknown> = {
    'GET drives/rating': { rating: 2 },
    'POST drives/rating': { totalRating: 3.666, rating: { rating: 4 } },
  };
  const sent = await answerWith(answers);
  const done: unknown[] = [];
  const open = () =>
    openScreen(() =>
      createElement(RatingModal, { content: ferry, onClose: () => done.push('closed'), onRated: (total) => done.push(total) }),
    );
  const { lines, part, press } = open();
  await vi.waitFor(() => expect(part('2 stars, Bad')['aria-checked']).toBe(true));
  expect(lines()).toContain('Bad');
  press('Submit');
  press('4 stars, Good');
  press('Submit');
  press('Submit');
  await vi.waitFor(() => expect(done).toEqual([3.7, 'closed']));
  expect(sent.filter(({ name }) => name.startsWith('POST'))).toMatchObject([{ body: { rating: 4, userId: 'asha', driveId: 'ferry' } }]);
  answers['POST drives/rating'] = 500;
  const again = open();
  await vi.waitFor(() => expect(again.part('4 stars, Good')['aria-checked']).toBe(true));
  again.press('1 star, Terrible');
  again.press('Submit');
  await vi.waitFor(() => expect([again.told, done.at(-1)]).toEqual([['Your rating could not be saved. Please try again.'], 'closed']));
});

it.each([
  ['normal', 'Cook', { pollId: 'who', response: 1 }],
  ['quizShow', 'Cook', { pollId: 'who', response: 2 }],
  ['quizShow', undefined, { pollId: 'who', response: 5 }],
] as const)('a %s question is answered with %s', async (kind, choice, answer) => {
  app.poll = { _id: 'who', question: 'Who did it?', options: ['The butler', 'Cook'] };
  const sent = await answerWith({ 'POST ott/users/polls/asha': true });
  const { lines, press, told } = openScreen(() => createElement(Polling, { content: ferry, kind }));
  await vi.waitFor(() => expect(lines()).toContain('Who did it?'));
  press('Submit');
  if (choice) press(choice);
  app.poll = undefined;
  press(choice ? 'Submit' : 'Skip');
  press(choice ? 'Submit' : 'Skip');
  await vi.waitFor(() => expect(lines()).toEqual([]));
  expect([told, sent.map(({ body }) => body)]).toEqual([['Response saved successfully.'], [answer]]);
});

it('a long description is cut until somebody wants the rest, and its links open', async () => {
  const long = `See https://sea.example/map. ${'It rains and rains. '.repeat(20)}The end.`;
  const { lines, press } = openScreen(() => createElement(Description, { description: long }), {}, 390);
  const cut = lines()[0]!;
  expect([cut.length < long.length, cut.endsWith(' ... More')]).toEqual([true, true]);
  press(' ... More');
  expect(lines()[0]).toMatch(/The end\. {1,2}Less$/);
  press(' Less');
  expect(lines()).toEqual([cut]);
  press('https://sea.example/map');
  await vi.waitFor(() => expect(app.opened).toEqual(['https://sea.example/map']));
});

it('a heart says how many have given theirs, where the customer wants to know', async () => {
  const likes = {
    'GET kesp/likes/ferry': () => Response.json({ data: false }),
    'GET kesp/likes/ferry/users': () => Response.json({ data: 1 }),
  };
  await answerWith({ ...likes, 'POST kesp/likes': {} });
  expect(openScreen(() => createElement(Likes, { content: ferry })).buttons()).toEqual([]);
  wear({ likes: true });
  const { lines, part, press } = openScreen(() => createElement(Likes, { content: ferry }));
  await vi.waitFor(() => expect([part('Like').accessibilityValue, lines()]).toEqual([{ text: '1 like' }, ['1']]));
  press('Like');
  await vi.waitFor(() => expect([part('Unlike').accessibilityValue, lines()]).toEqual([{ text: '2 likes' }, ['2']]));
});

/** A button that keeps a title in the viewer's list. */
const Keep = ({ content }: { content?: ContentRecord }) => {
  const [isKept, press] = useWatchLaterToggle('v-ferry-x', content);
  return createElement(SubscribePill, { isSubscribed: isKept, isBusy: false, toggle: press });
};

it('a title is kept in the viewer’s list and taken out, and what went wrong is told', async () => {
  const answers: Record<string, unknown> = { 'POST ott/watch-later': true, 'DELETE ott/watch-later/asha/video/ferry': true };
  const sent = await answerWith(answers);
  const { press, told } = openScreen(() => createElement(Keep, { content: ferry }));
  press('Subscribe');
  await vi.waitFor(() => expect(told.splice(0)).toEqual(['Added to My List']));
  press('Subscribed');
  await vi.waitFor(() => expect(told.splice(0)).toEqual(['Removed from My List']));
  expect(sent.flatMap(({ name }) => (/^(POST|DELETE)/.test(name) ? name : []))).toEqual(Object.keys(answers));
  answers['POST ott/watch-later'] = 400;
  await vi.waitFor(() => press('Subscribe'));
  await vi.waitFor(() => expect(told).toEqual(['Something went wrong. Try again.']));
  await vi.waitFor(() => press('Subscribe'));
});

it('what is live, or not known yet, is kept by nobody; a guest signs in first', async () => {
  const sent = await answerWith({});
  const live = openScreen(() => createElement(Keep, { content: { ...ferry, live: true } as ContentRecord }));
  live.press('Subscribe');
  expect(live.told).toEqual(["Live Streaming Can't be added to Watch Later"]);
  openScreen(() => createElement(Keep, {})).press('Subscribe');
  await beViewer();
  const { press, went } = openScreen(() => createElement(Keep, { content: ferry }));
  press('Subscribe');
  await vi.waitFor(() => expect(went).toEqual([['navigate', 'login']]));
  expect(sent.filter(({ name }) => name.startsWith('POST'))).toEqual([]);
});

it('an answer that was not saved stays for another try, and a guest signs in first', async () => {
  app.poll = { _id: 'who', question: 'Who did it?', options: ['The butler', 'Cook'] };
  await answerWith({});
  const { part, press, told, went } = openScreen(() => createElement(Polling, { content: ferry }));
  await vi.waitFor(() => press('Cook'));
  press('Submit');
  await vi.waitFor(() => expect(told).toEqual(['Your answer could not be saved. Try again.']));
  expect(part('Cook')['aria-checked']).toBe(true);
  await beViewer();
  press('Submit');
  await vi.waitFor(() => expect(went).toEqual([['navigate', 'login']]));
});

it('several presses share a title once, and who shares it reads where its link went', async () => {
  wear({ shareOnlyUrl: true });
  const item = { ...ferry, id: 'v-ferry-mix' };
  const share = async (kind: 'isVideo' | 'isNews' | 'isAudio') => {
    const props = { [kind]: true, contentId: 'v-ferry-x', content: item, newsContent: { ...item, title: 'Late' } };
    const { press, told } = openScreen(() => createElement(ShareButton, props));
    press('Share');
    press('Share');
    await vi.waitFor(() => expect(told).toEqual(['Link copied']));
    return app.shared.splice(0);
  };
  const link = (path: string) => [{ message: `http://localhost:4000/${path}` }];
  expect(await share('isVideo')).toEqual(link('content/night-ferry/v-ferry-x'));
  expect(await share('isNews')).toEqual(link('content/late/v-ferry-mix'));
  expect(await share('isAudio')).toEqual(link('music/night-ferry/v-ferry-mix'));
});

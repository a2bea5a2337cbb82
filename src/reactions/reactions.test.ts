import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
import type { ContentRecord } from '../services/records';
import { Polling } from './polls/Polling';
import { RatingModal } from './RatingModal';
import { ShareButton } from './share/ShareButton';

const app = vi.hoisted(() => ({ poll: undefined as object | undefined, shared: [] as unknown[] }));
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

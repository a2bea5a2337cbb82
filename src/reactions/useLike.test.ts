/*
 * Runs the real hook and the real query cache against a back end whose answers each test sets. The
 * answers must be set before the hook is drawn, because drawing starts the reading. Presses then
 * go through `toggle`, and the tests compare three things: what the hook shows, which requests
 * were sent and what the viewer was told. Where order matters, `held` keeps a request open until
 * the test lets it go.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { drawHook } from '../../tests/unit/draw';
import { beViewer } from '../../tests/unit/viewer';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import { stay } from '../services/base/stay';
import { readLikesAgain, useLike } from './useLike';

/**
 * The mock below is lifted above the imports, so the list it writes to has to be hoisted too.
 */
const told = vi.hoisted(() => [] as string[]);
vi.mock('../base/Toast', () => ({ Toast: { showError: (text: string) => told.push(text), showInfo: (text: string) => told.push(text) } }));

/**
 * Draws the hook for one item. `shows` waits, because a change in the cache reaches the hook a
 * moment later.
 */
function open(item: Partial<Parameters<typeof useLike>[0]> = { likes: 3 }) {
  const { now: like, draw, leave } = drawHook(() => useLike({ _id: 'film', ...item }));
  draw({});
  onTestFinished(leave);
  const shows = (isLiked: boolean, count: number) => vi.waitFor(() => expect([like.isLiked, like.count]).toEqual([isLiked, count]));
  return { like, shows };
}

const answerLikes = (change: () => unknown) =>
  answerWith({
    'GET kesp/likes/film': 404,
    // A bare number would be a refusal.
    'GET kesp/likes/film/users': () => Response.json({ data: 7 }),
    'POST kesp/likes': change,
    'DELETE kesp/likes/film': change,
  });

/** Answers that come when the test wants them. */
function held() {
  // One entry for each change request, in the order in which they arrive: `answers[0]` settles the
  // first.
  const answers: ((code: number) => void)[] = [];
  return { answers, ask: () => new Promise((resolve) => answers.push((code) => resolve(code === 200 ? {} : code))) };
}

// The cache is shared by all tests: without clearing it, a like from one would show in the next.
beforeEach(async () => {
  told.length = 0;
  queryClient.clear();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  dataStore.mount();
  await beViewer('asha');
});

it('a heart turns at once, its presses are sent one after the other, and a refusal turns it back', async () => {
  const { answers, ask } = held();
  const sent = await answerLikes(ask);
  const { like, shows } = open();
  // Until the back end has answered, the title's own record tells.
  expect(like.count).toBe(3);
  // The 404 is read as not liked, and the back end's 7 takes the place of the record's 3.
  await shows(false, 7);
  const changes = () => sent.filter(({ name }) => !name.startsWith('GET')).map(({ name }) => name);
  like.toggle();
  await shows(true, 8);
  // The first request is still open, so this press only changes what shows. The running loop picks
  // it up later.
  like.toggle();
  await shows(false, 7);
  expect(changes()).toEqual(['POST kesp/likes']);
  answers[0]!(200);
  await vi.waitFor(() => expect(changes()).toEqual(['POST kesp/likes', 'DELETE kesp/likes/film']));
  // The like was accepted before, so the refusal returns to that state, liked with 8, and not to
  // the 7 of the beginning.
  answers[1]!(403);
  await shows(true, 8);
  expect(told).toEqual(['Failed to unlike video. Please try again.']);
});

it('whoever signs in meanwhile likes nothing, and is told nothing', async () => {
  const { answers, ask } = held();
  const sent = await answerLikes(ask);
  const { like, shows } = open();
  await shows(false, 7);
  like.toggle();
  await shows(true, 8);
  like.toggle();
  await shows(false, 7);
  await beViewer('ravi');
  // The stay ends while the first request is open. Its signal stops the loop, which would
  // otherwise send the DELETE for the second press.
  stay.end();
  answers[0]!(200);
  // A request that must not come cannot be waited for, so some time is given to it.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(sent.filter(({ name }) => name.startsWith('DELETE'))).toEqual([]);
  expect(told).toEqual([]);
});

it('a press that comes before the answer takes back a like that was given long ago', async () => {
  const likes = {
    'GET kesp/likes/film': () => Response.json({ data: true }),
    'GET kesp/likes/film/users': () => Response.json({ data: 7 }),
  };
  const sent = await answerWith({ ...likes, 'DELETE kesp/likes/film': {} });
  const { like, shows } = open({});
  like.toggle();
  // The press reads the record first, finds liked with 7, and turns that around to 6. Without the
  // reading it would have sent a second like.
  await shows(false, 6);
  await vi.waitFor(() => expect(sent.at(-1)!.name).toBe('DELETE kesp/likes/film'));
});

it('a reel’s own count stays right when it is asked again who likes it', async () => {
  let isLiked = false;
  const sent = await answerWith({
    'GET kesp/likes/film': () => Response.json({ data: isLiked }),
    'POST kesp/likes': () => ((isLiked = true), {}),
  });
  const { like, shows } = open({ likes: 3, isCounted: true, appId: 'tv', orgId: 'org' });
  await vi.waitFor(() => expect(like.isKnown).toBe(true));
  like.toggle();
  await shows(true, 4);
  // Reading again before the back end has the like would bring back the old answer.
  await vi.waitFor(() => expect(isLiked).toBe(true));
  await readLikesAgain('film');
  // It is drawn a moment later.
  await new Promise((resolve) => setTimeout(resolve, 20));
  // The item still says 3. The count comes from the cache instead: 4 + 1 - 1 = 4, as the like was
  // already in it.
  await shows(true, 4);
  expect(sent.find(({ name }) => name === 'POST kesp/likes')!.body).toMatchObject({
    videoId: 'film',
    appId: 'tv',
    orgId: 'org',
    userId: 'asha',
  });
});

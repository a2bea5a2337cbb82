/*
 * Opens the creator, cast, review and upload screens against a made-up back end and checks what a
 * viewer reads, presses and is led to. Each test names its answers by method and path, opens a
 * screen, and waits with soon until the expected lines, buttons or messages are there. The answers
 * stay in an object that some tests change midway, so that a request which failed succeeds the
 * next time. The review tests share one helper, which also collects what was written to the back
 * end.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { film } from '../../tests/unit/titles';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
import { stay } from '../services/base/stay';
import { NativeStorage } from '../services/store/NativeStorage';
import CastScreen from './CastScreen';
import CreatorScreen from './CreatorScreen';
import { creatorVideos, ownUploads } from './queries';
import ReviewScreen from './ReviewScreen';
import UploadedContentScreen from './UploadedContentScreen';

const ferry = film('Ferry');
const PHONE = 390;
const DESKTOP = 1280;

// Cached answers and stored data would otherwise leak from one test into the next. The viewer
// signs in after the storage is emptied, so that the cleaning can't undo it.
beforeEach(async () => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  await NativeStorage.cleanDB();
  wear({ creatorMode: true });
  await beViewer('asha');
});

// The lines are joined to check their order too: Subscribe stands after the name on both, but
// before the counts on a phone and after them on a desktop.
it.each([
  [PHONE, 'Mira | @mira.films | Subscribe | 2 Subscribers  •  2 videos | By the sea. | Videos | Ferry | Salt'],
  [DESKTOP, 'Mira | @mira.films | 2 Subscribers  •  2 videos | Subscribe | By the sea. | Videos | Ferry | Salt'],
])('a creator’s page in a window %d wide tells of them and shows their films, which lead on', async (width, lines) => {
  const counts = { subscribers: { count: 2 }, videos: { totalCount: 2 } };
  await answerWith({
    'GET users/creator/mira': {
      _id: 'mira',
      name: 'Mira',
      img: '/media/mira.webp',
      userName: 'mira.films',
      description: 'By the sea.',
      creator: counts,
    },
    'GET drives//videos': { videos: [film('Ferry', { seriesName: 'Boats' }), film('Salt')] },
  });
  const screen = openScreen(CreatorScreen, { creatorId: 'mira' }, width);
  await soon(() => expect(screen.lines().join(' | ')).toBe(lines));
  expect([screen.tab(), screen.views('img')[0]]).toMatchObject(['Mira', { src: expect.stringContaining('mira.webp') }]);
  screen.press('Salt');
  // The last part of the id names the list that the film was opened from, here the creator's id
  // with _cr.
  expect(screen.went).toEqual([['push', 'content', { id: 'v-salt-mira_cr', title: 'salt' }]]);
});

it('a creator whose record does not come is known by their films; without any there is a way back', async () => {
  // The creator's own record has no answer here, so the name can only come from the userInfo of a
  // film.
  await answerWith({ 'GET drives//videos': { videos: [film('Ferry', { userInfo: { _id: 'mira', name: 'Mira' } })] } });
  const screen = openScreen(CreatorScreen, { creatorId: 'mira' }, PHONE);
  await soon(() => expect(screen.lines()).toEqual(expect.arrayContaining(['Mira', 'Ferry'])));
  // Without a creatorId the screen goes back at once, with no request to wait for.
  expect(openScreen(CreatorScreen).went).toEqual([['goBack']]);
});

it('the page of somebody in a title tells of them, and leads to what else they are in', async () => {
  const anna = { _id: 'anna', name: 'Anna', about: 'She sails.', image: '/media/anna.webp' };
  // Rivers has seasons but no type, so the test can tell whether it is still opened as a series.
  const others = [ferry, { ...film('Rivers'), type: undefined, seasons: [{ _id: 'one', content: [ferry] }] }];
  const listOf = (_id: string, content: object[]) => ({ recommendations: { playlist: { _id, name: _id, status: 1, content } } });
  // A reply that isn't JSON has to count as a failure, even though its status is 200.
  const answers: Record<string, unknown> = { 'GET drives/ferry/casts/anna': () => new Response('A proxy') };
  await answerWith(answers);
  const screen = openScreen(CastScreen, { castId: 'anna', contentId: 'v-ferry-new' }, PHONE);
  await soon(() => expect(screen.lines()).toEqual(['This page could not be loaded', 'Try again']));
  // Added to the same object that answerWith was given, so the retry meets these answers.
  Object.assign(answers, {
    'GET drives/ferry/casts/anna': anna,
    'POST zemblo/drives/videos/v-anna-anna_cp': listOf('hers', others),
    'POST zemblo/drives/videos/v-ferry-new': listOf('alike', [film('Mill')]),
  });
  screen.press('Try again');
  await soon(() => expect(screen.lines()).toEqual(expect.arrayContaining(['Anna', 'She sails.', 'Videos', 'More like this', 'Mill'])));
  expect([screen.tab(), screen.views('img')[0]]).toMatchObject(['Anna', { src: expect.stringContaining('anna.webp') }]);
  for (const name of ['Video tileFerry', 'Video tileRivers', 'Video tileMill']) screen.press(name);
  // Films that she is in open with their own id and _cp, not with the id of the list "hers". Mill
  // opens with its list's id, "alike". Rivers gets the s- of a series.
  expect(screen.went.map(([, , params]) => params)).toMatchObject([
    { id: 'v-ferry-ferry_cp' },
    { id: 's-rivers-rivers_cp' },
    { id: 'v-mill-alike' },
  ]);
  expect(openScreen(CastScreen).lines()).toContain('Page Not Found');
});

// Three ways to have nothing more to show: an answer without recommendations, a failed request,
// and a playlist without content. None of them may take the person's page away or leave an empty
// heading.
it('somebody has a page also when nothing else is known of their title', async () => {
  await answerWith({
    'GET drives/ferry/casts/anna': { _id: 'anna', name: 'Anna' },
    'POST zemblo/drives/videos/v-anna-anna_cp': {},
    'POST zemblo/drives/videos/v-ferry-new': 500,
    'GET drives/salt/casts/anna': { _id: 'anna', name: 'Anna' },
    'POST zemblo/drives/videos/v-salt-new': { recommendations: { playlist: { _id: 'alike', name: '', content: [] } } },
  });
  for (const contentId of ['v-ferry-new', 'v-salt-new']) {
    const screen = openScreen(CastScreen, { castId: 'anna', contentId }, PHONE);
    await soon(() => expect(screen.lines()).toContain('Anna'));
    expect(screen.lines()).not.toContain('More like this');
  }
});

it('the second page of films goes on after the first one', async () => {
  const names = Array.from({ length: 12 }, (_none, place) => `Film ${place + 1}`);
  const sent = await answerWith({
    'GET drives//videos': { videos: names.map((name) => film(name)) },
    'GET drives/videos/user-uploaded': [],
  });
  // Pages count from 0 and hold ten films. The back end sends all twelve at once, so page 1 is cut
  // from them here and holds Film 11 and Film 12.
  expect((await creatorVideos('mira').readPage(1))?.map(({ title }) => title)).toEqual(names.slice(10));
  // The viewer's own uploads are paged by the back end instead, so the page number has to be in
  // the request.
  await ownUploads.readPage(1);
  expect(sent.at(-1)!.query).toMatchObject({ pageNum: '1' });
});

/**
 * In the order in which a review sends them. The tests below rely on it, both for what was written
 * and for where the sending stops.
 */
const PARTS = ['POST kesp/likes', 'POST drives/rating', 'POST comments-v2/comments'];
/**
 * The viewer's entry comes second, so it has to be found by user and not by place. Without a
 * comment it is an empty review, yet one that exists: the button says UPDATE.
 */
const kept = (comment?: object) => [
  { user: { _id: 'ben' }, interaction: { rating: { rating: 1 } } },
  { user: { _id: 'asha' }, interaction: { comment } },
];

/**
 * Opens the review screen for one title and waits until the viewer's earlier review has been read.
 * The answers are handed back so that a test can change them later. written() leaves out the GETs
 * and gives name and body in the order of sending.
 */
async function review(_id: string, answers: object = {}, own: object[] = kept()) {
  const all: Record<string, unknown> = { [`GET zemblo/content/interaction/${_id}`]: own, ...answers };
  const sent = await answerWith(all);
  const updated = vi.fn();
  const screen = openScreen(ReviewScreen, { id: `v-${_id}-new`, content: { ...ferry, _id }, onReviewUpdate: updated }, PHONE);
  await soon(() => expect(screen.buttons()).toContain('UPDATE'));
  return { answers: all, screen, updated, written: () => sent.flatMap(({ name, body }) => (name.startsWith('GET') ? [] : [[name, body]])) };
}

it('a review goes out part by part; what fails is said, and nothing that was written is lost', async () => {
  const { answers, screen, updated, written } = await review('ferry', { 'POST kesp/likes': true, 'POST drives/rating': 500 });
  // With neither stars nor words, nothing is sent. splice empties the messages, so the next check
  // sees only new ones.
  screen.press('UPDATE');
  expect(screen.told.splice(0)).toEqual(['Please give rating and comment']);
  screen.press('4 stars');
  screen.press('Like');
  screen.type('Review', ' Fine ');
  screen.press('UPDATE');
  // The second press comes while the first is still being sent and must add nothing. Two requests
  // go out, the like and the refused rating; the comment after them is never tried.
  screen.press('UPDATE');
  await soon(() => expect(screen.told.splice(0)).toEqual(['Your rating could not be saved. Please try again.']));
  expect([written().length, screen.field('Review').value, screen.went, updated.mock.calls]).toEqual([2, ' Fine ', [], []]);

  // The button has to say UPDATE again before the next press can count.
  Object.assign(answers, { 'POST drives/rating': {}, 'POST comments-v2/comments': {} });
  await soon(() => expect(screen.buttons()).toContain('UPDATE'));
  screen.press('UPDATE');
  await soon(() => expect(screen.told).toEqual(['Review submitted successfully!']));
  // The first two requests are skipped. The new attempt starts from the beginning, so the like
  // goes out once more, and the comment is sent without the spaces around it.
  expect(written().slice(2)).toMatchObject([
    [PARTS[0], { videoId: 'ferry', liked: true, userId: 'asha' }],
    [PARTS[1], { driveId: 'ferry', rating: 4 }],
    [PARTS[2], { videoId: 'ferry', message: 'Fine' }],
  ]);
  expect([updated.mock.calls.length, screen.went]).toEqual([1, [['goBack']]]);
});

// Only Ben's entry is left, and somebody else's review must not count as the viewer's own.
it('a first review has nothing to be changed', async () => {
  await answerWith({ 'GET zemblo/content/interaction/weir': kept().slice(0, 1) });
  const screen = openScreen(ReviewScreen, { id: 'v-weir-new', content: { ...ferry, _id: 'weir' } }, PHONE);
  await soon(() => expect(screen.buttons()).toContain('POST'));
});

// The entry holds a like and neither rating nor comment, which is when DELETE is offered.
it('a like alone can be taken back, and stays while the back end refuses that', async () => {
  const own = [{ user: { _id: 'asha' }, interaction: { liked: { liked: true } } }];
  const UNLIKE = 'DELETE kesp/likes/dam';
  const { answers, screen, written } = await review('dam', { [UNLIKE]: 500 }, own);
  // Asked anew at each call, since the button changes between the checks.
  const isLiked = () => screen.part('Like', 'aria-pressed')['aria-pressed'];
  screen.press('DELETE');
  await soon(() => expect(screen.told.splice(0)).toEqual(['Your like could not be deleted. Please try again.']));
  expect(isLiked()).toBe(true);
  answers[UNLIKE] = true;
  await soon(() => expect(screen.buttons()).toContain('DELETE'));
  screen.press('DELETE');
  await soon(() => expect(screen.told).toEqual(['successfully deleted']));
  // The set folds the refused and the repeated request into one name, and shows that nothing else
  // was written.
  expect([isLiked(), new Set(written().map(([name]) => name))]).toEqual([false, new Set([UNLIKE])]);
});

it('a browser has no list of uploads', () => {
  expect(openScreen(UploadedContentScreen).went).toEqual([['navigate', 'home']]);
});

it('a viewer’s own review shows, and is changed', async () => {
  const own = kept({ _id: 'c1', message: 'Long' });
  // Added to the viewer's entry, next to the comment that kept() put there.
  Object.assign(own[1]!.interaction, { rating: { rating: 2 }, liked: { liked: true } });
  const done = { 'POST kesp/likes': true, 'POST drives/rating': {}, 'PUT comments-v2/comments/c1': {} };
  const { screen, written } = await review('salt', done, own);
  // The stars tell their state by aria-checked and Like by aria-pressed, so whichever is there is
  // read.
  const chosen = () => screen.buttons().filter((name) => screen.part(name)['aria-checked'] ?? screen.part(name)['aria-pressed']);
  expect([chosen(), screen.field('Review').value, screen.buttons().includes('DELETE')]).toEqual([['2 stars', 'Like'], 'Long', false]);
  // With a rating of 2, the second star has the colour of the first and the other three don't.
  const [gold, ...others] = screen.colours('star');
  expect(others.map((colour) => colour === gold)).toEqual([true, false, false, false]);
  const [liked] = screen.colours('heart');
  screen.press('Like');
  expect(screen.colours('heart')).not.toEqual([liked]);
  // The second press brings the like back, so the review still has it when it is sent.
  screen.press('Like');
  screen.press('3 stars');
  screen.press('UPDATE');
  // The comment is changed under its own id, c1, by a PUT; a POST has no answer here.
  await soon(() => expect(written().at(-1)).toEqual(['PUT comments-v2/comments/c1', { message: 'Long' }]));
});

// The back end can keep a record of a like with liked set to false, so finding the record is not
// enough.
it('a like that was taken back is none', async () => {
  const own = kept({ _id: 'c2', message: 'Long' });
  Object.assign(own[1]!.interaction, { liked: { liked: false } });
  const { screen } = await review('reef', {}, own);
  expect(screen.part('Like')['aria-pressed']).toBe(false);
});

// With 1 the stay ends during the like, so rating and comment are not sent. With 3 all parts go
// out, but there is still no message, no way back and no call of onReviewUpdate.
it.each([1, 3])('a review whose writer leaves while its part %d is sent ends there, in silence', async (parts) => {
  const done = Object.fromEntries(PARTS.map((part) => [part, {}]));
  // Ends the stay from within the answer, so that the request is already out but its result has
  // not reached the screen.
  const ends = () => {
    stay.end();
    return {};
  };
  const { screen, written, updated } = await review(`mill${parts}`, { ...done, [PARTS[parts - 1]!]: ends });
  screen.press('4 stars');
  screen.press('Like');
  screen.type('Review', 'Fine');
  screen.press('UPDATE');
  // Waiting for UPDATE as well shows that the sending is over, so the silence checked next isn't
  // just an early look.
  await soon(() => expect([written().length, screen.buttons().includes('UPDATE')]).toEqual([parts, true]));
  expect([written().length, screen.told, screen.went, updated.mock.calls]).toEqual([parts, [], [], []]);
});

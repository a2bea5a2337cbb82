/*
 * Drives the comment screens from outside against a fake back end: tests press, type and read
 * lines of text, then compare what was shown, what was sent and what the viewer was told. Most go
 * through open, which renders CommentsV2 over the comments array and lets a test swap replies
 * midway through known. The last two set up their own answers, for the plain service and for
 * reviews.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { openScreen } from '../../../tests/unit/screen';
import { beViewer } from '../../../tests/unit/viewer';
import { wear } from '../../../tests/unit/wear';
import { queryClient } from '../../core/data/client';
import CommentsScreen from '../CommentsScreen';
// They are here before somebody waits for them.
import './CommentsColumn';
import './CommentsPanel';
import { CommentsV2 } from './CommentsV2';
import { CommentsV3 } from './CommentsV3';

const LIST = 'GET comments-v2/comments/ferry';
const POST = 'POST comments-v2/comments';
const FIELD = 'Write a comment...';
const FAILED = 'Your comment could not be posted. Try again.';

/**
 * The fake back end's store, oldest first. Nothing is taken out during a test, so numbering by
 * length, from said-0 on, keeps each _id unique.
 */
let comments: { _id: string; userName: string; message: string }[];
function say(message: string, userName = 'Ravi') {
  comments.push({ _id: `said-${comments.length}`, userName, message });
  return Response.json(comments.at(-1));
}
/**
 * Newest first, whatever order or search is asked for. Tests therefore check those in the query
 * that was sent, not by the lines shown.
 */
const list = () => Response.json({ totalComments: comments.length, comments: comments.toReversed() });

/** The comments of a title's page on a phone, and in the panel that opens over it. */
async function open(answers: Record<string, unknown> = {}, width = 390) {
  // The given answers come last and so replace the defaults. What is posted is stored under Asha,
  // the viewer's name, because a retry recognises an arrived comment by author as well as by
  // words.
  const known: Record<string, unknown> = { [LIST]: list, [POST]: ({ message }: { message: string }) => say(message, 'Asha'), ...answers };
  const sent = await answerWith(known);
  const page = openScreen(() => createElement(CommentsV2, { videoId: 'ferry' }), {}, width);
  const shows = (...texts: string[]) => vi.waitFor(() => expect(page.lines()).toEqual(expect.arrayContaining(texts)));
  // The list lies between the Oldest button and the last line, the field's Post. Single characters
  // are the initials beside the names and are dropped.
  const panel = () =>
    page
      .lines()
      .slice(page.lines().indexOf('Oldest') + 1, -1)
      .filter((text) => text.length > 1);
  return {
    ...page,
    known,
    sent,
    shows,
    /** What the panel lists. */
    lists: (...texts: string[]) => vi.waitFor(() => expect(panel()).toEqual(texts), 3000),
    // The empty array leaves other requests out, so the length counts the posts that were sent.
    posted: () => sent.flatMap(({ name, body }) => (name === POST ? body : [])),
  };
}

// Comments without an answer are remembered in useComments by a map that isn't cleared here. Tests
// that make a post fail end with a try that succeeds, which removes the entry; otherwise it would
// reach the next test on the same title.
beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  wear();
  await beViewer('asha');
  comments = [];
  say('Too long');
  say('What a harbour');
});

it('comments open from the newest, in either order, and are searched for once their viewer rests', async () => {
  const { known, sent, lists, press, type, lines, shows, back } = await open();
  await shows('Comments  2', 'What a harbour');
  expect(lines()).not.toContain('Too long');
  // The card is one touchable, named by its joined text: heading, initial, name and message.
  press('Comments  2RRaviWhat a harbour');
  await lists('Ravi', 'What a harbour', 'Ravi', 'Too long');
  press('Oldest');
  // Two requests, not three: the panel opened on the list the card had read, and only the other
  // order was asked for.
  await vi.waitFor(() => expect(sent).toHaveLength(2));
  press('Search comments');
  // How many there are is another question than how many are found.
  known[LIST] = () => Response.json({ totalComments: 1, comments: [] });
  type('Search comments...', 'har');
  // Follows before the pause is over, so the timer for "har" is cleared and no request for it
  // appears below.
  type('Search comments...', 'HARB');
  await vi.waitFor(() => expect(sent.at(-1)!.query).toMatchObject({ sortOrder: 'asc', search: 'HARB', page: '1' }));
  expect(sent.map(({ query }) => `${query.sortOrder} ${query.search}`)).toEqual(['desc undefined', 'asc undefined', 'asc HARB']);
  await shows('Nobody has said that.');
  back();
  // Still 2, though the search was answered with 1: a total that comes with a search isn't kept.
  expect(lines()).toEqual(['Comments  2', 'R', 'Ravi', 'What a harbour']);
  press('Comments  2RRaviWhat a harbour');
  press('Close');
  expect(lines()).toEqual(['Comments  2', 'R', 'Ravi', 'What a harbour']);
});

it('a long comment is cut until somebody wants the rest, or searches it; one that did not come is asked for again', async () => {
  // Eight times 14 characters and 8 more make 120, beyond the 100 that the cut keeps.
  const long = `${'So much rain. '.repeat(8)}The end.`;
  say(long);
  const { known, lists, press, type, shows } = await open({ [LIST]: 400 });
  await shows('The comments could not be loaded.');
  known[LIST] = list;
  press('Try again');
  const cut = `${long.slice(0, 100)}...`;
  await shows('Comments  3', cut);
  press(`Comments  3RRavi${cut} `);
  const others = ['Ravi', 'What a harbour', 'Ravi', 'Too long'];
  await lists('Ravi', `${cut} See More`, ...others);
  press('See More');
  await lists('Ravi', `${long} See Less`, ...others);
  press(' See Less');
  press('Search comments');
  type('Search comments...', 'rain');
  // The fake doesn't filter, so the others stay. What matters is that the long one is whole and
  // has no toggle.
  await lists('Ravi', long, ...others);
});

it('a desk has all comments beside the title, and says so when they did not come', async () => {
  const { known, lines, press, type, shows } = await open({ [LIST]: 400 }, 1280);
  await shows('The comments could not be loaded.');
  known[LIST] = list;
  press('Try again');
  // The field stands above the list here, so Post comes second; in the panel it is last.
  await vi.waitFor(() =>
    expect(lines().filter((text) => text.length > 1)).toEqual(['Comments  2', 'Post', 'Ravi', 'What a harbour', 'Ravi', 'Too long']),
  );
  type(FIELD, 'Rain!');
  press('Post');
  await shows('Comments  3', 'You', 'Rain!');
});

it('only users see all that a creator’s followers have said', async () => {
  wear({ creatorType: 1 });
  await beViewer();
  const { lines, press, shows, told } = await open();
  // No previewCommentCount is given, so the card shows both comments and not just the newest.
  await shows('Comments • 2', '@Ravi', 'Too long');
  press(lines().join(''));
  expect(told).toEqual(['You need to login first']);
});

it('one’s own comment stands first and is counted; without an answer its words stay, and are not said twice', async () => {
  const { known, told, lists, press, type, shows, field, posted } = await open();
  await shows('Comments  2');
  press('Comments  2RRaviWhat a harbour');
  await lists('Ravi', 'What a harbour', 'Ravi', 'Too long');
  // The spaces around it are gone in the posted body.
  type(FIELD, ' Rain! ');
  press('Post');
  await lists('You', 'Rain!', 'Ravi', 'What a harbour', 'Ravi', 'Too long');
  await shows('Comments  3');
  expect([field(FIELD).value, posted()]).toEqual(['', [{ videoId: 'ferry', message: 'Rain!' }]]);

  const write = known[POST] as (body: { message: string }) => Response;
  // Stores the comment and then answers 500: it has arrived, but the viewer's side can't tell.
  known[POST] = (body: { message: string }) => (write(body), 500);
  type(FIELD, 'And wind');
  press('Post');
  await vi.waitFor(() => expect(told).toEqual([FAILED]));
  expect(field(FIELD).value).toBe('And wind');
  // This try first reads the newest comments, finds these words from Asha under an _id that wasn't
  // there before, and shows that one without posting. Two posts remain in all: "Rain!" and the
  // first "And wind".
  press('Post');
  await lists('You', 'And wind', 'You', 'Rain!', 'Ravi', 'What a harbour', 'Ravi', 'Too long');
  expect(posted()).toHaveLength(2);
});

it('nothing empty is said, and the other order has what was said meanwhile', async () => {
  const { lists, part, posted, press, sent, shows, told, type } = await open();
  await shows('Comments  2');
  press('Comments  2RRaviWhat a harbour');
  await lists('Ravi', 'What a harbour', 'Ravi', 'Too long');
  // Reads the other order once, so that there is a cached copy which the later post has to drop.
  press('Oldest');
  await vi.waitFor(() => expect(sent.at(-1)!.query.sortOrder).toBe('asc'));
  press('Latest');
  type(FIELD, '  ');
  press('Post');
  await vi.waitFor(() => expect(part('Post')['aria-busy']).toBe(false));
  type(FIELD, 'Rain!');
  press('Post');
  await lists('You', 'Rain!', 'Ravi', 'What a harbour', 'Ravi', 'Too long');
  press('Oldest');
  // Asha and not You, because this order was read again; You is put only on the copy that posting
  // adds. It still stands first because the fake doesn't sort.
  await lists('Asha', 'Rain!', 'Ravi', 'What a harbour', 'Ravi', 'Too long');
  expect([posted().length, told]).toEqual([1, []]);
});

it('a comment of somebody who says the same, or has said more, is not taken for one without an answer', async () => {
  const { known, lists, posted, press, type, shows, told } = await open();
  await shows('Comments  2');
  press('Comments  2RRaviWhat a harbour');
  await lists('Ravi', 'What a harbour', 'Ravi', 'Too long');
  const write = known[POST];
  // Two near misses arrive during the failed try: the same words from Ravi, and other words from
  // Asha. Neither matches in both author and message, so the second try posts.
  known[POST] = () => (say('Rain!'), say('Wind!', 'Asha'), 500);
  type(FIELD, 'Rain!');
  press('Post');
  await vi.waitFor(() => expect(told).toEqual([FAILED]));
  known[POST] = write;
  press('Post');
  // Neither near miss is listed, since the new comment is put into the pages read before they
  // arrived.
  await lists('You', 'Rain!', 'Ravi', 'What a harbour', 'Ravi', 'Too long');
  expect(posted()).toHaveLength(2);
});

it('what is said about a reel or a live stream stands like a chat, and nothing empty is sent', async () => {
  const POST = 'POST kesp/comments';
  const known: Record<string, unknown> = { 'GET kesp/comments': [{ _id: 'a', username: 'Ravi', message: 'Louder' }] };
  const sent = await answerWith(known);
  const { lines, part, press, told, type } = openScreen(CommentsScreen, { videoId: 'show' });
  await vi.waitFor(() => expect(lines()).toEqual(['Comments', 'R', 'Ravi', 'Louder']));
  press('Post');
  // splice empties what was told, so the later check sees the failure alone.
  expect(told.splice(0)).toEqual(['Type your Comment first!']);
  await vi.waitFor(() => expect(part('Post')['aria-busy']).toBe(false));
  // Keeps the comment but answers 500. Later readings hold "Encore" alone; "Louder" in the last
  // lines comes from the page read before.
  known[POST] = ({ message }: { message: string }) => {
    known['GET kesp/comments'] = [{ _id: 'b', username: 'Asha', message }];
    return 500;
  };
  type('Comment', 'Encore');
  press('Post');
  await vi.waitFor(() => expect(told).toEqual([FAILED]));
  press('Post');
  await vi.waitFor(() => expect(lines().slice(-6)).toEqual(['A', 'Asha', 'Encore', 'R', 'Ravi', 'Louder']));
  // Only one post for two presses: the second found the comment already there.
  expect(sent.filter(({ name }) => name === POST)).toEqual([
    { name: POST, query: { appId: 'app' }, body: { appId: 'app', message: 'Encore', username: 'Asha', userId: 'asha', videoId: 'show' } },
  ]);
});

it('reviews show their stars and the first of their words, two of them beside the title', async () => {
  const review = (name: string, rating: number, message: string) => ({
    user: { _id: name, name },
    interaction: { rating: { rating }, comment: { _id: name, message } },
  });
  const long = `${'So much rain. '.repeat(8)}The end.`;
  await answerWith({ 'GET zemblo/content/interaction/ferry': [review('Ravi', 3, long), review('Lena', 5, 'Go'), review('Kim', 1, 'No')] });
  const { back, lines, press } = openScreen(() => createElement(CommentsV3, { videoId: 'ferry' }));
  const cut = `${long.slice(0, 100)}...`;
  const two = ['Comments', '@Ravi', `${cut} See More`, '@Lena', 'Go', 'View all'];
  await vi.waitFor(() => expect(lines()).toEqual(two));
  press('View all ');
  // The six lines of the page stay beneath the sheet, so the sheet's own begin at index 6.
  expect(lines().slice(6)).toEqual(['FeedBack...', '@Ravi', `${cut} See More`, '@Lena', 'Go', '@Kim', 'No']);
  press(' See More');
  expect(lines()[8]).toBe(`${long} See Less`);
  back();
  // The preview is still cut, though the same review was unfolded in the sheet.
  expect(lines()).toEqual(two);
});

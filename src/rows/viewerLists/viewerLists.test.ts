/*
 * Draws both viewer lists on a screen 390 wide and works them as a viewer would: looking at cards,
 * holding one, pressing the offer to remove it. The back end is a table of answers keyed by method
 * and path, so a removal succeeds or fails by what stands there. Continue watching is filled
 * straight through its context, watch later by its own adding call. Much is awaited with `soon`,
 * because the sheet is loaded on demand and a removal ends later than its press.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { openScreen } from '../../../tests/unit/screen';
import { soon } from '../../../tests/unit/time';
import { beViewer } from '../../../tests/unit/viewer';
import { wear } from '../../../tests/unit/wear';
import { ContinueWatchingContext } from '../../core/lists/ContinueWatchingContext';
import { WatchLaterContext } from '../../core/lists/WatchLaterContext';
import { useAppNavigation } from '../../routes/navigation';
import type { ContentRecord } from '../../services/records';
import { ContinueWatchingPlaylist, WatchLaterPlaylist } from './ViewerLists';

/**
 * The path carries the viewer set in `beforeEach` and the type and id that `film` gives, so a
 * change to one of them has to be made here too.
 */
const REMOVED = 'DELETE ott/continue-watching/asha/video/ferry';
const EMPTIED = REMOVED.replace('ferry', 'salt');
/**
 * With a duration of 100 the current time is also the percentage seen: 30 becomes a bar of 30%.
 */
const film = (_id: string, currentTime = 50): ContentRecord => ({
  _id,
  title: _id,
  type: 'video',
  verticalThumbnail: '/media/v.webp',
  videoMetadata: { duration: 100 },
  currentTime,
});
/**
 * More than the 25 that a row shows, so that the cut can be seen.
 */
const many = Array.from({ length: 30 }, (_none, place) => film(`f${place}`));

function show(content: ContentRecord[], row: object = {}) {
  // The list has to be in the context before the screen opens, as the row takes it from there and
  // not from a prop.
  ContinueWatchingContext.get().setContinueWatchingPlaylist({ _id: 'continue_watching', name: 'Go on', content });
  return openScreen(
    () => createElement(ContinueWatchingPlaylist, { navigation: useAppNavigation(), showProgressBar: true, ...row }),
    {},
    390,
  );
}

beforeEach(async () => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  wear();
  await beViewer('asha');
});

it('what was begun says how far it was seen; a long list has a page of its own', async () => {
  await answerWith({});
  // Views without a bar give an empty array, which `flatMap` drops. Of 30, 0 and 100 that leaves
  // [30, 100]: a film at 0 has no bar, a finished one has.
  const bars = (screen: ReturnType<typeof show>) => screen.views('View').flatMap((view) => view['aria-valuenow'] ?? []);
  const few = show([film('ferry', 30), film('salt', 0), film('mill', 100)]);
  expect([few.lines(), bars(few)]).toEqual([['Go on'], [30, 100]]);
  expect(few.views('View').flatMap(({ style }) => [style].flat(9).map((part) => part?.width))).toContain('30%');
  expect(bars(show([film('ferry')], { showProgressBar: false }))).toEqual([]);

  const cards = (screen: ReturnType<typeof show>) => screen.buttons().filter((name) => name.startsWith('Video tile')).length;
  // The row stops at 25 of 30 cards and offers the rest by its button, while the vertical page
  // below shows all 30 without a carousel.
  const row = show(many);
  expect([cards(row), row.buttons()]).toEqual([25, expect.arrayContaining(['More from Go on'])]);
  const page = show(many, { vertical: true, visibleName: false });
  await soon(() => expect(cards(page)).toBe(30));
  expect([page.lines(), page.views('Carousel')]).toEqual([[], []]);
  expect(show([]).words()).toBe('');
});

it('a long press offers to take a title out, which says so, and stays when that fails', async () => {
  // The object is kept by name because the test changes it later: the same request first fails
  // with 404 and then succeeds.
  const answers: Record<string, unknown> = { [REMOVED]: 404 };
  await answerWith(answers);
  const empty = vi.fn();
  const screen = show([film('ferry'), film('salt')], { emptyContWatch: empty });
  const TAKE = 'Remove from continue watching';
  // Both waits matter. The sheet's code arrives by a dynamic import after the long press, and the
  // sheet goes only when the removal has resolved, so the list is settled once the label is gone.
  const hold = async (title: string) => {
    screen.part(`Video tile${title}`, 'onLongPress').onLongPress();
    await soon(() => expect(screen.buttons()).toContain(TAKE));
    screen.press(TAKE);
    await soon(() => expect(screen.buttons()).not.toContain(TAKE));
  };
  const tiles = () => screen.buttons().filter((name) => name.startsWith('Video tile'));
  await hold('ferry');
  // After the failure the sheet has closed, but both films are still there and nothing was told.
  expect([tiles(), screen.told]).toEqual([['Video tileferry', 'Video tilesalt'], []]);
  Object.assign(answers, { [REMOVED]: {}, [EMPTIED]: {} });
  await hold('ferry');
  expect([tiles(), screen.told, empty.mock.calls]).toEqual([['Video tilesalt'], [TAKE.replace('Remove', 'Removed')], []]);
  // Taking out the last film calls `emptyContWatch` once and without arguments, hence `[[]]`.
  // After the first removal it wasn't called, because one film was left.
  await hold('salt');
  expect([screen.lines(), empty.mock.calls]).toEqual([[], [[]]]);
});

it('what is kept for later can be taken out too', async () => {
  await answerWith({ 'POST ott/watch-later': true, 'DELETE ott/watch-later/asha/video/reef': {} });
  wear({ iconText: { myList: 'Later' } });
  await WatchLaterContext.get().addToWatchLater(film('reef') as never);
  const empty = vi.fn();
  // `vertical: false` has to be said, since this list is vertical by default.
  const screen = openScreen(
    () => createElement(WatchLaterPlaylist, { navigation: useAppNavigation(), vertical: false, emptyWatchLater: empty }),
    {},
    390,
  );
  screen.part('Video tilereef', 'onLongPress').onLongPress();
  await soon(() => screen.press('Remove from Later'));
  await soon(() => expect([screen.lines(), empty.mock.calls]).toEqual([[], [[]]]));
});

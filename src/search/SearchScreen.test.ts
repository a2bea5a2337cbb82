/*
 * Plays the whole search screen against prepared answers and checks what it shows, what it asks
 * the back end for and where it leads. Each test begins with open, which lays the test's own
 * answers over the common ones, mounts the screen and waits for the first genre. The query cache
 * and the stored data outlive a screen, so both are emptied before each test. Answers arrive later
 * than the press or the text that caused them, which is why most expectations on them wait in
 * soon.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { film } from '../../tests/unit/titles';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
import { NativeStorage } from '../services/store/NativeStorage';
import SearchScreen from './SearchScreen';

const FOUND = 'GET drives';
const ANSWERS = {
  'GET genres': [
    { _id: 'g1', name: 'Drama' },
    { _id: 'g2', name: 'Sea' },
  ],
  'GET drives/casts': [
    { _id: 'anna', name: 'Anna', image: '/media/anna.webp' },
    { _id: 'ben', name: 'Ben' },
  ],
  'GET kesp/trendings/playlist': { _id: 'most', name: 'What others watch', status: 1, content: [film('Salt')] },
  'GET drives/videos': [film('Rivers', { type: 'series' })],
};
const TABS = { videos: true, reels: true, casts: true };
const PHONE = 390;
const DESKTOP = 1280;
const FIELD = 'Search';

async function open(width = PHONE, answers: object = {}, params: object = {}) {
  // The same object goes to answerWith and back to the test, so a test can change an answer while
  // the screen is open, as the one about failure does. asked filters the requests anew at each
  // call and so sees the later ones too.
  const all: Record<string, unknown> = { ...ANSWERS, ...answers };
  const sent = await answerWith(all);
  const screen = openScreen(SearchScreen, params, width);
  // The genre's name shows that the head is filled, not that the list below it has come: tests
  // that need the list wait for it themselves.
  await soon(() => expect(screen.lines()).toContain('Drama'));
  return { screen, sent, answers: all, asked: () => sent.filter(({ name }) => name === FOUND).map(({ query }) => query) };
}

beforeEach(async () => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // The search's queries stay fresh for five minutes, so a test would otherwise be shown the
  // answers of the one before.
  queryClient.clear();
  await NativeStorage.cleanDB();
  // The videoAppId names the list of whatever is opened before a search: with "films", Salt is
  // opened in films_rp.
  wear({ searchTabs: TABS, iconText: { SearchPlaceholder: FIELD } }, { videoAppId: 'films' } as never);
  await beViewer('asha');
});

it.each([PHONE, DESKTOP])('in a window %d wide a search shows what others watch, then what was found, and leads to it', async (width) => {
  const { screen, asked } = await open(width, { [FOUND]: [film('Ferry')] });
  await soon(() => expect(screen.lines()).toEqual(['Genres', 'Drama', 'Sea', 'What others watch', 'Salt']));
  expect([screen.keyboardAt() === FIELD, screen.buttons().includes('Clear')]).toEqual([width === DESKTOP, false]);
  screen.press('Salt');
  // splice(0) empties the record as it reads it, so the later check on went sees Ferry's step
  // alone.
  expect(screen.went.splice(0)).toMatchObject([['push', 'content', { id: 'v-salt-films_rp' }]]);

  screen.type(FIELD, 'fer');
  // Typing alone asks for nothing; the search begins with this event.
  screen.field(FIELD).onSubmitEditing!({} as never);
  await soon(() => expect(screen.lines()).toContain('Ferry'));
  expect([asked()[0], screen.lines().slice(0, 3)]).toMatchObject([{ search: 'fer', videos: 'true' }, ['Videos', 'Reels', 'Casts']]);
  screen.press('Ferry');
  // After a search the list is named by the result itself, ferry_vsp, and the text waits in
  // storage for the next screen.
  await soon(() => expect(screen.went).toMatchObject([['push', 'content', { id: 'v-ferry-ferry_vsp' }]]));
  expect(await NativeStorage.getItem('search')).toBe('fer');

  screen.press('Clear');
  await soon(() => expect(screen.lines()).toEqual(['Genres', 'Drama', 'Sea', 'What others watch', 'Salt']));
  expect([screen.field(FIELD).value, screen.keyboardAt()]).toEqual(['', FIELD]);
});

// The trending list is switched on here, with status 1, but holds nothing, so the best rated take
// its place. Song and Storm are dropped from that list as well, because the filter runs after the
// choice between the two.
it('where nobody watches anything yet, the best rated shows', async () => {
  const { screen } = await open(PHONE, {
    'GET kesp/trendings/playlist': { _id: 'most', name: 'What others watch', status: 1, content: [] },
    'GET drives/videos/highest-rated': [film('Mill'), film('Song', { isAudio: true }), film('Storm', { isNews: true })],
  });
  await soon(() => expect(screen.lines()).toEqual(['Genres', 'Drama', 'Sea', 'Recommended Videos', 'Mill']));
});

it('a genre finds only what belongs to it; among reels it finds reels', async () => {
  // The back end gives the same two films for each kind; which of them shows is decided by the
  // tab.
  const { screen, asked } = await open(PHONE, { [FOUND]: [film('Ferry'), film('Wave', { isReel: true })] });
  screen.press('Sea');
  await soon(() => expect(screen.lines()).toContain('Ferry'));
  // The genre's name is sent twice, as the text and as the genre.
  expect(asked()[0]).toMatchObject({ search: 'Sea', genres: 'Sea' });
  expect(['Sea', 'Drama'].map((name) => screen.part(name).accessibilityState.selected)).toEqual([true, false]);
  // Forgets the scrolling that the genre's own search caused, so that only the change of tab can
  // satisfy the check below.
  screen.scrolls.length = 0;
  screen.press('Reels');
  await soon(() => expect(screen.lines()).toContain('Wave'));
  expect(screen.scrolls).toContainEqual({ offset: 0, animated: false });
  expect([screen.lines().includes('Ferry'), screen.part('Reels').accessibilityState.selected]).toEqual([false, true]);
  // A reel found by a text opens by its id alone, without a list.
  screen.press('Wave');
  await soon(() => expect(screen.went).toEqual([['push', 'reels', { reelId: 'wave' }]]));
});

it('a book and an album show their covers', async () => {
  const found = [
    film('Song', { type: 'album', thumbnail: '/media/song.webp' }),
    film('Tale', { type: 'book', thumbnail: '/media/small.webp', verticalThumbnail: '/media/tale.webp' }),
    film('Ferry', { thumbnail: '/media/small.webp', isNews: true }),
  ];
  const { screen } = await open(PHONE, { [FOUND]: found }, { data: { SearchedText: 'a' } });
  // Keeps the telling end of each address. "small" is looked for as well, so a book or a film that
  // showed its plain thumbnail would turn up in the list and break the check.
  const pictures = () => screen.views('img').flatMap(({ src }) => /(song|tale|h)\.webp|small/.exec(String(src))?.[0] ?? []);
  await soon(() => expect(pictures()).toEqual(['song.webp', 'tale.webp', 'h.webp']));
  // One of them is marked as news.
  expect(screen.views('img').filter(({ src }) => src?.startsWith('data:'))).toHaveLength(1);
});

it('people are found by their faces', async () => {
  const { screen } = await open(PHONE, { [FOUND]: [] });
  screen.type(FIELD, 'boat');
  screen.field(FIELD).onSubmitEditing!({} as never);
  await soon(() => expect(screen.lines()).toContain('No Content available for "boat" in videos'));
  screen.press('Casts');
  await soon(() => expect(screen.lines()).toContain('Choose somebody above.'));
  expect(screen.views('img').map(({ src }) => src)).toContain('/media/anna.webp');
  const faces = () => screen.buttons().filter((name) => ['Anna', 'Ben'].includes(name));
  expect(faces()).toEqual(['Anna', 'Ben']);
  screen.type(FIELD, 'ben');
  screen.field(FIELD).onSubmitEditing!({} as never);
  // Ben moves to the front, but Anna stays: the text orders the people and hides nobody.
  await soon(() => expect(faces()).toEqual(['Ben', 'Anna']));
  screen.press('Anna');
  await soon(() => expect(screen.lines()).toContain('Rivers'));
  screen.press('Rivers');
  // The list is Anna's, anna_cp, and does not carry the id of the film.
  await soon(() => expect(screen.went).toMatchObject([['push', 'content', { id: 's-rivers-anna_cp' }]]));
  // An empty field leaves them.
  screen.type(FIELD, '');
  await soon(() => expect(screen.lines()).toContain('What others watch'));
  // Whoever comes with a text looks for videos.
  screen.follow({ data: { SearchedText: 'anna' } });
  // The tab was casts until now; a text that comes with the navigation sets it back to videos.
  await soon(() => expect(screen.lines()).toContain('No Content available for "anna" in videos'));
  screen.press('See what others watch');
  await soon(() => expect(screen.lines()).toContain('Salt'));
});

it('a search that fails says so and is tried again; one page without anything is not the end', async () => {
  // The body is no JSON, so the search fails although the response has status 200.
  const { screen, answers, asked } = await open(PHONE, { [FOUND]: () => new Response('A proxy') }, { data: { SearchedText: 'sea' } });
  await soon(() => expect(screen.lines()).toContain('The search failed.'));
  let page = 0;
  // The first page holds only Ferry, which is no reel, so nothing of it is left on this tab. Wave
  // can appear only if the search goes on by itself to the next page, whose pageNum is 1.
  answers[FOUND] = () => (page++ ? [film('Wave', { isReel: true })] : [film('Ferry')]);
  screen.press('Reels');
  await soon(() => expect(screen.lines()).toContain('Wave'));
  expect(asked().map(({ pageNum }) => pageNum)).toContain('1');
});

/*
 * Opens the language, city and switcher menus against a faked back end and checks what the viewer
 * sees and what comes of a press: buttons, icons, toasts, navigation, the request sent and the
 * choice stored. The shared set-up empties cache and storage, puts on a plain theme and signs asha
 * in. A case gives the answers before it opens a screen, because drawing starts the requests, and
 * waits with soon for what depends on them. To change an answer midway it writes into the object
 * it gave to answerWith.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import { NativeStorage } from '../services/store/NativeStorage';
import CitiesMenu from './cities/CitiesMenu';
import LanguagesMenu from './languages/LanguagesMenu';
import { SwitchersMenuMobile } from './switchers/SwitchersMenuMobile';
import { useOffers } from './useOffers';

const PHONE = 390;
/**
 * The id is the name in small letters: 'Pune' gets 'pune', which is what the storage and request
 * checks look for.
 */
const two = (...names: string[]) => names.map((name) => ({ _id: name.toLowerCase(), name }));
const KEPT = 'PUT ott/users/asha';
/**
 * A new object for every call, because cases overwrite entries in theirs. The kept answer is typed
 * unknown so that a status such as 404 can take its place.
 */
const answers = () => ({
  'GET drives/languages': two('English', 'Hindi'),
  'GET drives/cities': two('Pune', 'Delhi'),
  'GET drives/switchers': two('Kids', 'Sport'),
  'GET channels': [{ _id: 'films', name: 'Films' }],
  [KEPT]: { _id: 'asha' } as unknown,
});

// A list still in the cache or a choice still in storage would decide what the next case sees, so
// both go before the viewer comes.
beforeEach(async () => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  await NativeStorage.cleanDB();
  wear({});
  await beViewer('asha');
});

it.each([PHONE, 1280])('the languages in a window %d wide can be chosen, and home begins anew', async (width) => {
  const sent = await answerWith(answers());
  const screen = openScreen(LanguagesMenu, { popup: true }, width);
  await soon(() => expect(screen.buttons()).toEqual(expect.arrayContaining(['English', 'Hindi', 'Skip'])));
  // buttons() leaves out disabled ones, so Submit is missing until something is picked. The page
  // counts as shown already.
  expect([screen.buttons().includes('Submit'), await NativeStorage.getItem('languagePageShown')]).toEqual([false, true]);
  screen.press('Hindi');
  expect(['English', 'Hindi'].map((name) => screen.part(name)['aria-checked'])).toEqual([false, true]);
  screen.press('Submit');
  await soon(() => expect(screen.went).toEqual([['reset', { index: 0, routes: [{ name: 'home' }] }]]));
  // The ids are sent, not the names on the tiles.
  expect(sent.find(({ name }) => name === KEPT)!.body).toMatchObject({ languages: ['hindi'] });
});

it('languages that did not come are asked for again; where there are none, home is near', async () => {
  // This answer has status 200 but a body that is no list. It has to count as a failure, or there
  // would be no 'Try again' to press.
  const all: Record<string, unknown> = { ...answers(), 'GET drives/languages': () => new Response('A proxy') };
  await answerWith(all);
  const screen = openScreen(LanguagesMenu, {}, PHONE);
  // Checked without waiting: while the request is still under way, the page must not claim that
  // there are no languages.
  expect(screen.lines()).not.toContain('No Language Available');
  await soon(() => expect(screen.lines()).toContain('No Language Available'));
  // Now the request succeeds with nothing in it, so the notice stays and just its retry goes.
  all['GET drives/languages'] = [];
  screen.press('Try again');
  await soon(() => expect(screen.buttons()).not.toContain('Try again'));
  screen.press('Go to Home');
  expect(screen.went).toEqual([['reset', { index: 0, routes: [{ name: 'home' }] }]]);
});

it.each([PHONE, 1280])('the cities in a window %d wide close when one was kept, and stay when that failed', async (width) => {
  const all: Record<string, unknown> = { ...answers(), [KEPT]: 404 };
  await answerWith(all);
  dataStore.set({ openCity: true });
  const screen = openScreen(CitiesMenu, {}, width);
  await soon(() => expect(screen.buttons()).toContain('Pune'));
  expect(screen.buttons()).not.toContain('Save');
  expect(new Set(screen.icons())).not.toContain('radio-button-on');
  screen.press('Pune');
  expect(screen.icons()).toContain('radio-button-on');
  screen.press('Save');
  // Save disappears while the request is under way. The refusal then brings one toast and leaves
  // openCity on.
  await soon(() => expect(screen.buttons()).not.toContain('Save'));
  await soon(() => expect(screen.told).toEqual(['Your choice could not be saved. Please try again.']));
  expect(dataStore.get().openCity).toBe(true);
  all[KEPT] = { _id: 'asha' };
  // The refused pick is still there and still unsaved, which is why Save returns without another
  // press on a city.
  await soon(() => expect(screen.buttons()).toContain('Save'));
  screen.press('Save');
  await soon(() => expect(dataStore.get().openCity).toBe(false));
  expect(await NativeStorage.getItem('cities')).toEqual(['pune']);
});

it('cities that did not come close by themselves, and the desktop’s panel when it is left', async () => {
  await answerWith(answers());
  dataStore.set({ openCity: true });
  const panel = openScreen(CitiesMenu);
  await soon(() => expect(panel.buttons()).toContain('Close'));
  // Longer than it takes to leave.
  await new Promise((resolve) => setTimeout(resolve, 300));
  // Still open after 300 milliseconds, longer than the 200 of the way out: closing starts the
  // timer, opening does not.
  expect(dataStore.get().openCity).toBe(true);
  panel.back();
  await soon(() => expect(dataStore.get().openCity).toBe(false));
  dataStore.set({ openCity: true });
  const other = openScreen(CitiesMenu);
  await soon(() => other.press('Close'));
  await soon(() => expect(dataStore.get().openCity).toBe(false));
  // The cities are in the cache by now; without clearing it the next menu could show them and the
  // failure would go unnoticed.
  panel.leave();
  queryClient.clear();
  await answerWith({ 'GET drives/cities': () => new Response('A proxy') });
  dataStore.set({ openCity: true });
  const screen = openScreen(CitiesMenu);
  await soon(() => expect([dataStore.get().openCity, screen.told]).toEqual([false, ['The cities could not be loaded.']]));
});

it('each choice has what belongs to it', async () => {
  await answerWith(answers());
  const languages = openScreen(LanguagesMenu, {}, PHONE);
  await soon(() => expect(languages.buttons()).toContain('Hindi'));
  const cities = openScreen(CitiesMenu, {}, PHONE);
  await soon(() => expect(cities.buttons()).toContain('Delhi'));
});

it('a switcher that is on has a picture of its own; without any the row says so', async () => {
  const kids = { _id: 'kids', name: 'Kids', thumbnail: '/media/off.webp', selectedThumbnail: '/media/on.webp' };
  const all: Record<string, unknown> = { ...answers(), 'GET drives/switchers': [kids, { ...kids, _id: 'sport', name: 'Sport' }] };
  await answerWith(all);
  // Sport is stored as the one that is on, so the pictures come in list order as off for Kids and
  // on for Sport.
  await NativeStorage.setItem('switchers', ['sport']);
  const screen = openScreen(() => createElement(SwitchersMenuMobile), {}, PHONE);
  await soon(() => expect(screen.views('img').map(({ src }) => src)).toEqual(['/media/off.webp', '/media/on.webp']));
  screen.leave();
  queryClient.clear();
  all['GET drives/switchers'] = [];
  const none = openScreen(() => createElement(SwitchersMenuMobile), {}, PHONE);
  await soon(() => expect(none.lines()).toEqual(['No Switchers Available']));
});

// Unlike languages and cities, a switcher is saved by the press itself, and a new one takes the
// place of the old. When the 404 arrives, Sport, shown as on in the meantime, gives way to Kids.
it('of the switchers one is on; one that is refused gives way to the one before', async () => {
  const all: Record<string, unknown> = answers();
  await answerWith(all);
  const screen = openScreen(() => createElement(SwitchersMenuMobile), {}, PHONE);
  await soon(() => expect(screen.buttons()).toEqual(['Kids', 'Sport']));
  const on = () => screen.buttons().filter((name) => screen.part(name)['aria-pressed']);
  screen.press('Kids');
  await soon(() => expect(screen.went).toHaveLength(1));
  await soon(() => expect(on()).toEqual(['Kids']));
  all[KEPT] = 404;
  // A press counts once the one before has been kept.
  await soon(() => {
    screen.press('Sport');
    expect(on()).toEqual(['Sport']);
  });
  await soon(() => expect(on()).toEqual(['Kids']));
});

it('a guest chooses languages, and cities only once they have signed in', async () => {
  wear({ screens: { languages: true }, citiesSelection: true } as never);
  const sent = await answerWith(answers());
  await beViewer();
  // Both hooks are read at each drawing and nothing is drawn, so offered holds the latest pair.
  let offered: boolean[] = [];
  openScreen(() => void (offered = [useOffers('languages'), useOffers('cities')]));
  await soon(() => expect(offered).toEqual([true, false]));
  // For a guest the cities are not even asked for, although the theme offers them.
  expect(sent.map(({ name }) => name)).toEqual(['GET drives/languages']);
  // Signing in is enough to change the second value; the screen is not opened again.
  await beViewer('asha');
  await soon(() => expect(offered).toEqual([true, true]));
});

/*
 * Opens the header, footer, side rail and tab bar in a test screen and compares their buttons,
 * texts, pictures and the ways they lead. The look comes from a theme and a customer's
 * configuration that are put on with wear, and the data from a table of back-end answers. Query
 * cache, device store, data store and viewer are shared by the tests, so they are set back before
 * each one. A test that wants another look, viewer or answer sets it before it opens its screen,
 * as the parts are drawn from them.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { dataStore } from '../core/context/dataStore';
import { options } from '../choices/options';
import { queryClient } from '../core/data/client';
import { readRecord } from '../core/data/useRecord';
import { browser } from '../platform/browser';
import { useAppNavigation } from '../routes/navigation';
import type { ThemeConfig } from '../services/records';
import { NativeStorage } from '../services/store/NativeStorage';
import { Footer } from './footer/Footer';
import { Branding } from './header/Branding';
import { Header } from './header/Header';
import { ProfileIconNative } from './header/ProfileIconNative';
import { SideRail } from './menu/SideRail';
import { TabBar } from './tabs/TabBar';

const PHONE = 390;
const DESKTOP = 1280;
/**
 * Has a Play Store address but none for the App Store. Footer look 0 therefore shows one badge,
 * while look 1 shows both as soon as one address is there.
 */
const customer = {
  appName: 'Harbour',
  logoUrl: '/media/logo.webp',
  aboutUs: 'Who we are',
  appPlayStoreUrl: 'https://play.example/harbour',
};
/**
 * The three channels differ on purpose. Films has the top-bar mark and is expected at both widths,
 * Series lacks it and is expected on a desktop alone, and Empty has the mark but no playlists and
 * is expected in no bar.
 */
const answers = {
  'GET channels': [
    { _id: 'films', name: 'Films', showOnAppTopBar: true, playlists: [{ _id: 'new', name: 'New' }] },
    { _id: 'series', name: 'Series', playlists: [{ _id: 'old', name: 'Old' }] },
    { _id: 'empty', name: 'Empty', showOnAppTopBar: true, playlists: [] },
  ],
  'GET drives/cities': [{ _id: 'pune', name: 'Pune' }],
  'GET drives/switchers': [{ _id: 'kids', name: 'Kids' }],
};
/**
 * One mock serves all tests because Bar closes over it. Its calls are cleared before each test,
 * since the bar tests compare the whole list of calls.
 */
const changeChannel = vi.fn();
/**
 * A component of its own, because useAppNavigation is a hook and has to run while something
 * renders.
 */
const Bar = () => createElement(Header, { navigation: useAppNavigation() as never, showChannelTabs: true, changeChannel });

beforeEach(async () => {
  // Has to come before the console spies below: it takes spies back, and would undo them at once
  // if it ran later.
  vi.restoreAllMocks();
  changeChannel.mockClear();
  dataStore.set({ openCity: false, showPopover: false });
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // Cached answers and stored choices would otherwise reach into the next test, where a switcher
  // picked earlier would still be on.
  queryClient.clear();
  await NativeStorage.cleanDB();
  await answerWith(answers);
  wear({}, customer as never);
  // Tests begin with a signed-in viewer; those about guests call beViewer again without a name.
  await beViewer('asha');
});

/**
 * The theme beneath most header tests. It is spread first and the row's own theme after it, so a
 * row with sidebar: true overrides the false given here.
 */
const LOOK = { sidebar: false, screens: { notifications: true }, citiesSelection: true };
// Each row holds a theme, a window width and the expected button names. The names are joined into
// one string, so a wrong order or a button too many fails as well as one that is lacking.
it.each<[Partial<ThemeConfig>, number, string]>([
  [{ mobileHeader: 0 }, PHONE, 'Choose your cities | Search | Notifications | Go to Profile | Films'],
  [{ mobileHeader: 1 }, PHONE, 'Choose your cities | Notifications | Go to Profile | Films'],
  [{ mobileHeader: 2 }, PHONE, 'Choose your cities | Notifications | Films'],
  [{ mobileHeader: 3 }, PHONE, 'Films'],
  [{ mobileHeader: 4 }, PHONE, 'Choose your cities | Notifications | Films'],
  [{ mobileHeader: 5 }, PHONE, 'Download App | Choose your cities | Notifications | Go to Profile | Films'],
  [{ mobileHeader: 6 }, PHONE, 'Notifications | Films'],
  [{ webHeader: 0 }, DESKTOP, 'Choose your cities | Search | Notifications | Go to Profile | Films | Series'],
  [{ webHeader: 3 }, DESKTOP, 'Films | Series | Notifications | Go to Profile'],
  [{ webHeader: 5 }, DESKTOP, 'Download App | Choose your cities | Notifications | Go to Profile | Films | Series'],
  [{ switchers: true }, PHONE, 'More | find | Choose your cities | Go to Profile | Show everything | Kids | Films'],
  [{ switchers: true }, DESKTOP, 'Kids | More | Films | Series | SEARCH | LOCATION | INBOX | Go to Profile | Show everything'],
  [{ sidebar: true }, DESKTOP, 'Films | Series | Notifications | Choose your cities | Download App'],
])('with %j, the bar of a window %d wide offers the channels and what belongs to the viewer', async (theme, width, buttons) => {
  wear({ ...LOOK, ...theme }, customer as never);
  const screen = openScreen(Bar, {}, width);
  await soon(() => expect(screen.buttons().join(' | ')).toBe(buttons));
  // The bar reports its first channel by itself, with id and index, and does so once: the whole
  // list of calls must be [['films', 0]] before anything is pressed.
  await soon(() => expect(changeChannel.mock.calls).toEqual([['films', 0]]));
  // Series stands in the bar at desktop width only, so a phone has nothing to press here. It comes
  // second, hence the index 1.
  if (width === DESKTOP) screen.press('Series');
  if (width === DESKTOP) expect(changeChannel).toHaveBeenLastCalledWith('series', 1);
});

it('the bar has room for two switchers, and shows which one is on', async () => {
  const switchers = ['Kids', 'Sport', 'News'].map((name) => ({ _id: name.toLowerCase(), name }));
  await answerWith({ ...answers, 'GET drives/switchers': switchers });
  // Stored before the screen opens, because useChoice reads the device's store when it mounts and
  // after that on LOGIN and LOGOUT.
  await NativeStorage.setItem('switchers', ['sport']);
  wear({ ...LOOK, switchers: true } as never, customer as never);
  const screen = openScreen(Bar);
  // Of three switchers the first two get a button; News has none, and More follows directly. Sport
  // is the stored one, so the pressed states are false for Kids and true for Sport.
  await soon(() => expect(screen.buttons().slice(0, 3)).toEqual(['Kids', 'Sport', 'More']));
  await soon(() => expect(['Kids', 'Sport'].map((name) => screen.part(name)['aria-pressed'])).toEqual([false, true]));
});

it('the bar’s logo leads a desktop home, and there to its beginning', async () => {
  const logo = () => createElement(Branding, { logo: true, title: true });
  const screen = openScreen(logo);
  screen.press('Home');
  // Makes the app believe it is at home already. The same press that navigated before now resets
  // the stack to a single home route, which is how the page gets back to its beginning.
  vi.spyOn(dataStore.navigationRef.current!, 'getCurrentRoute').mockReturnValue({ key: 'home', name: 'home' });
  screen.press('Home');
  expect(screen.went).toEqual([
    ['navigate', 'home'],
    ['reset', { index: 0, routes: [{ name: 'home' }] }],
  ]);
  expect(screen.lines()).toEqual(['Harbour']);
  // At phone width the same logo is no button at all.
  expect(openScreen(logo, {}, PHONE).buttons()).toEqual([]);
});

// Each row gives the user, the expected text lines and the number of pictures. With a picture
// there is no text; without one, "Asha Rao" is shortened to "AR".
it.each([
  [{ img: '/media/asha.webp', name: 'Asha Rao' }, [], 1],
  [{ name: 'Asha Rao' }, ['AR'], 0],
])('a phone’s profile shows %j', (user, lines, pictures) => {
  dataStore.set({ user: { _id: 'asha', ...user } as never });
  const screen = openScreen(() => createElement(ProfileIconNative, { onPress: () => undefined }), {}, PHONE);
  expect([screen.lines(), screen.views('img').length]).toEqual([lines, pictures]);
});

it.each([PHONE, DESKTOP])('the bar of a window %d wide shows which channel is on', async (width) => {
  // The customer has a shop address, so it is showDownloadButton with top: false that must keep
  // "Download App" out of the bar.
  wear({ ...LOOK, sidebar: width === DESKTOP, headerSearch: true, showDownloadButton: { top: false } } as never, customer as never);
  const screen = openScreen(Bar, {}, width);
  await soon(() => expect(screen.part('Films', 'aria-selected')['aria-selected']).toBe(true));
  expect(screen.buttons()).not.toContain('Download App');
});

// The theme asks for a search field in both rows; the width alone decides, so 1280 gives one field
// and 800 gives none.
it.each([
  [DESKTOP, 1],
  [800, 0],
])('a bar %d wide has room for %d fields', async (width, fields) => {
  wear({ ...LOOK, sidebar: true, headerSearch: true } as never, customer as never);
  const screen = openScreen(Bar, {}, width);
  // Waits for the channels first. An expectation of zero fields would otherwise hold before the
  // bar has been filled, and prove nothing.
  await soon(() => expect(screen.buttons()).toContain('Films'));
  await soon(() => expect(screen.views('TextInput')).toHaveLength(fields));
});

it('a phone’s logo ends the choice of a switcher; whoever is not signed in is led there', async () => {
  // For a signed-in viewer, keepChoice updates the profile first and writes to the device's store
  // afterwards. The PUT therefore needs an answer, or the stored list would not become empty.
  await answerWith({ ...answers, 'PUT ott/users/asha': { _id: 'asha' } });
  await NativeStorage.setItem('switchers', ['kids']);
  wear({ ...LOOK, switchers: true } as never, customer as never);
  const screen = openScreen(Bar, {}, PHONE);
  await soon(() => expect(screen.part('Kids', 'aria-pressed')['aria-pressed']).toBe(true));
  screen.press('Show everything');
  // Ending the choice stores an empty list instead of removing the entry, so the expected value is
  // [] and not null.
  await soon(async () => expect(await NativeStorage.getItem('switchers')).toEqual([]));
  await beViewer();
  // A second screen is opened for the guest, who finds "Login" in the bar where the signed-in
  // viewer had a profile.
  const guest = openScreen(Bar, {}, PHONE);
  await soon(() => guest.press('Login'));
  expect(guest.went).toEqual([['push', 'login']]);
});

it('a guest has no bell and no cities', async () => {
  // The cities are read while asha is still signed in. That there are cities to offer is thus
  // settled, and their absence below comes from the guest's not being signed in.
  await readRecord(options('cities'));
  await beViewer();
  wear({ ...LOOK, mobileHeader: 0 }, customer as never);
  const screen = openScreen(Bar, {}, PHONE);
  // The same theme gives a signed-in viewer five buttons in the first table; cities, notifications
  // and profile drop out here.
  await soon(() => expect(screen.buttons()).toEqual(['Search', 'Films']));
});

// The last column is the expected navigation call. One name can lead two ways: "Go to Profile"
// navigates to the profile inside "more" with mobileHeader 0, but pushes "profile" with switchers.
it.each<[string, Partial<ThemeConfig>, number, unknown]>([
  ['Search', { mobileHeader: 0 }, PHONE, ['navigate', 'search']],
  ['Notifications', { mobileHeader: 0 }, PHONE, ['navigate', 'notifications']],
  ['Go to Profile', { mobileHeader: 0 }, PHONE, ['navigate', 'more', { screen: 'profile' }]],
  ['find', { switchers: true }, PHONE, ['push', 'search']],
  ['More', { switchers: true }, PHONE, ['push', 'more']],
  ['Go to Profile', { switchers: true }, PHONE, ['push', 'profile']],
])('"%s" in the bar with %j leads on', async (name, theme, width, way) => {
  wear({ ...LOOK, ...theme }, customer as never);
  const screen = openScreen(Bar, {}, width);
  // The press stands inside soon because the button may not be there at the first try.
  await soon(() => screen.press(name));
  expect(screen.went).toEqual([way]);
});

it('the bar opens the cities, the app’s own shop, and a search that was typed in it', async () => {
  // Replaces the real opening of an address, so nothing leaves the test and the addresses can be
  // compared.
  const outside = vi.spyOn(browser, 'open').mockResolvedValue(undefined);
  wear({ ...LOOK, sidebar: true, headerSearch: true, iconText: { SearchPlaceholder: 'Look for' } }, customer as never);
  const screen = openScreen(Bar);
  // The button is a toggle: the first press sets openCity in the data store, the second takes it
  // back.
  await soon(() => screen.press('Choose your cities'));
  expect(dataStore.get().openCity).toBe(true);
  screen.press('Choose your cities');
  expect(dataStore.get().openCity).toBe(false);
  await soon(() => screen.press('Download App'));
  expect(outside.mock.calls).toEqual([['https://play.example/harbour']]);
  const field = await soon(() => screen.field('Look for'));
  // Submitting while the field is empty must lead nowhere, so the list of ways is still empty on
  // the next line.
  field.onSubmitEditing!({} as never);
  expect(screen.went).toEqual([]);
  screen.type('Look for', 'ferry');
  screen.press('Search');
  screen.type('Look for', 'salt');
  // The field is looked up again after typing, as the handler taken earlier belongs to a render
  // with the old text. "ferry" goes by the button and "salt" by the field's own submit, and both
  // must lead to the same kind of search.
  screen.field('Look for').onSubmitEditing!({} as never);
  expect(screen.went).toEqual(['ferry', 'salt'].map((SearchedText) => ['navigate', 'search', { data: { SearchedText } }]));
  await soon(() => expect(screen.field('Look for').value).toBe(''));
});

it.each([
  [0, 'Instagram | Twitter | Facebook | Linkedin | Youtube | Play Store | About Us | Map'],
  [1, 'Instagram | Twitter | Facebook | Linkedin | Youtube | About Us | Map | Play Store | App Store'],
])('the footer %d leads to the customer’s pages, links and networks', async (footer, links) => {
  const outside = vi.spyOn(browser, 'open').mockResolvedValue(undefined);
  // The same link is given twice, the second time under another title and with status: false. "Old
  // map" must stay out of the expected buttons.
  const map = { title: 'Map', url: 'https://map.example' };
  const usefullLinks = {
    status: true,
    links: [
      { ...map, status: true },
      { ...map, title: 'Old map', status: false },
    ],
  };
  // Only Twitter has an address of the customer's own. Facebook is pressed below to show that a
  // network without one leads to its general page.
  wear({ footer, screens: { aboutUs: true }, usefullLinks, urls: { twitter: 'https://twitter.com/harbour' } } as never, customer as never);
  const screen = openScreen(Footer);
  await soon(() => expect(screen.buttons().join(' | ')).toBe(links));
  for (const name of ['Twitter', 'Facebook', 'Map', 'Play Store']) screen.press(name);
  const ways = ['https://twitter.com/harbour', 'https://www.facebook.com', 'https://map.example', 'https://play.example/harbour'];
  expect(outside.mock.calls).toEqual(ways.map((way) => [way]));
  // Look 1 asks for labelled badges, so the shop's name is also a line of text there. In look 0 it
  // is known by the button's name alone.
  expect(screen.lines().includes('Play Store')).toBe(footer === 1);
  screen.press('About Us');
  expect(screen.went).toEqual([['navigate', 'pages', { key: 'about-us' }]]);
});

it('a page that the customer has not written is none, but for the form of those who publish', async () => {
  // None of the three has a text of its own in this list, but the customer's configuration has
  // aboutUs. So the refunds page drops out, the partner form stays, and the alias "Us" wins over
  // the title "About".
  const footerLinks = [
    { key: 'contentPartner', title: 'Content Partner', status: true },
    { key: 'refundPolicy', title: 'Refunds', status: true },
    { key: 'aboutUs', title: 'About', alias: 'Us', status: true },
  ];
  wear({ footer: 0, footerLinks } as never, customer as never);
  const screen = openScreen(Footer);
  await soon(() => expect(screen.buttons().slice(-2)).toEqual(['Register as Content Partner', 'Us']));
  // No footerDesc is given, so Footer0 builds its own sentence. The pattern accepts any year from
  // 2000 to 2099, which keeps the test from depending on the day it runs.
  expect(screen.lines().slice(0, 2)).toEqual([
    'Available On',
    expect.stringMatching(/^This site .* © 20\d\d Harbour\. All rights reserved\.$/),
  ]);
});

it('a footer without links to other places, and without shops, has no words about them', async () => {
  // The link itself is switched on, but the status of the whole list is false, and that must be
  // enough to hide it.
  const links = [{ title: 'Map', url: 'https://map.example', status: true }];
  // The shop address is a single blank, which Footer0 trims to nothing. Neither a badge nor
  // "Available On" may appear, and the given footerDesc replaces the whole sentence.
  wear(
    { footer: 0, alias: { footerDesc: 'By the sea' }, usefullLinks: { status: false, links } } as never,
    { appPlayStoreUrl: ' ' } as never,
  );
  const screen = openScreen(Footer);
  await soon(() => expect(screen.lines()).toEqual(['By the sea']));
  wear({ footer: 1 } as never, {} as never);
  const other = openScreen(Footer);
  // An empty configuration is still an object, so Footer1 renders, and without shops it shows the
  // networks with their titles. The filter drops lines that have no words.
  await soon(() => expect(other.lines().filter(Boolean)).toEqual(['Instagram', 'Twitter', 'Facebook', 'Linkedin', 'Youtube']));
});

/**
 * The menu's icons in their order. The rail and the menu under the viewer's picture are both held
 * against this list.
 */
const MENU = ['home', 'search', 'user', 'transactions', 'myList', 'package', 'reels', 'thirdPartyIframe', 'logout'];

it('the rail leads through the app, and hides beside a film', async () => {
  const rail = (current: string) => openScreen(() => createElement(SideRail, { current }));
  const screen = rail('home');
  expect(screen.buttons()).toEqual(expect.arrayContaining(['Home', 'Search', 'Profile']));
  expect(screen.icons()).toEqual(MENU);
  expect(screen.part('Home', 'aria-current')['aria-current']).toBe('page');
  screen.press('Search');
  expect(screen.went).toEqual([['navigate', 'search', undefined]]);
  // On the "watch" route the rail offers no buttons at all.
  expect(rail('watch').buttons()).toEqual([]);
});

it('a phone’s tabs show where its viewer is, and lead to the others', async () => {
  // Builds a tab whose icon is its display name in lower case, so icons() tells the tabs apart.
  const tab = (name: string, displayName: string, options = {}) => ({
    name,
    icon: displayName.toLowerCase(),
    options: { displayName, ...options },
  });
  const tabs = [tab('home', 'Home'), tab('channel', 'Series', { channelId: 'series' }), tab('search', 'Search')];
  // Takes the routes as a stack, the present one last, so each call can place the viewer
  // elsewhere.
  const show = (...routes: { name: string; params?: object }[]) =>
    openScreen(() => createElement(TabBar, { routes, tabs, settled: true } as never), {}, PHONE);
  const chosen = ({ buttons, part }: ReturnType<typeof show>) => buttons().filter((name) => part(name)['aria-selected']);
  expect(chosen(show({ name: 'home' }))).toEqual(['Home']);
  // "content" has no tab of its own, so the choice falls back to the home route beneath it.
  expect(chosen(show({ name: 'home' }, { name: 'content' }))).toEqual(['Home']);
  const screen = show({ name: 'home' }, { name: 'channel', params: { channelId: 'series' } });
  expect(screen.icons()).toEqual(['home', 'series', 'search']);
  // Compares two unchosen tabs with each other and then with the chosen one, so the test needs no
  // colour values and holds for any palette.
  expect(screen.colours('home')).toEqual(screen.colours('search'));
  expect(screen.colours('home')).not.toEqual(screen.colours('series'));
  expect(chosen(screen)).toEqual(['Series']);
  screen.press('Search');
  screen.press('Series');
  expect(screen.went).toEqual([
    ['navigate', 'search', undefined],
    ['navigate', 'channel', { channelId: 'series', title: 'series' }],
  ]);
});

const INSIDE = { insideAppLogo: '/media/inside.webp' };
// Rows give theme, configuration and expected pictures. The inside logo wins over logoUrl, and the
// wide one from logoConfig wins over both. With an empty logoUrl and nothing else there is no
// picture, and the name "Harbour" is shown.
it.each<[Partial<ThemeConfig>, object, string[]]>([
  [{ mobileHeader: 0 }, {}, ['/media/logo.webp']],
  [{ mobileHeader: 0 }, INSIDE, ['/media/inside.webp']],
  [{ mobileHeader: 4 }, {}, ['/media/logo.webp']],
  [{ mobileHeader: 4 }, INSIDE, ['/media/inside.webp']],
  [{ mobileHeader: 6 }, {}, ['/media/logo.webp']],
  [{ mobileHeader: 6 }, INSIDE, ['/media/inside.webp']],
  [{ mobileHeader: 0, logoConfig: { logoType: 2, logo2: '/media/wide.webp' } }, INSIDE, ['/media/wide.webp']],
  [{ mobileHeader: 0 }, { logoUrl: '' }, []],
])('with %j and %j the bar bears the customer’s logo, or their name', async (theme, configuration, logos) => {
  wear({ ...LOOK, ...theme }, { ...customer, ...configuration } as never);
  const screen = openScreen(Bar, {}, PHONE);
  await soon(() => expect(screen.views('img').map(({ src }) => src)).toEqual(logos));
  await soon(() => expect(screen.lines()).toEqual(logos.length ? ['Films'] : ['Harbour', 'Films']));
  // Without a logo there is no picture that could fail, so the row ends here.
  if (!logos.length) return;
  // Calls the picture's error handler by hand, as if it could not be loaded; the customer's name
  // must then take its place.
  screen.views('img')[0]!.onError({ currentTarget: { style: {} } });
  await soon(() => expect(screen.lines()).toEqual(['Harbour', 'Films']));
});

it('where no rail leads through the app, the viewer’s picture opens its menu, and their profile from there', async () => {
  wear({ ...LOOK, webHeader: 0 }, customer as never);
  const screen = openScreen(Bar);
  // Set to true beforehand so that the press can be seen to change it: opening the menu must also
  // set notification to false.
  dataStore.set({ notification: true } as never);
  await soon(() => screen.press('Go to Profile'));
  expect(dataStore.get()).toMatchObject({ notification: false, showPopover: true });
  await soon(() => expect(screen.buttons()).toEqual(expect.arrayContaining(['Home', 'My List', 'Logout'])));
  expect(screen.icons()).toEqual(['search', 'notifications', 'ios-person-circle', ...MENU]);
  screen.press('My List');
  await soon(() => expect(screen.went).toEqual([['navigate', 'my-list', undefined]]));
  // Choosing an entry closes the menu, so its buttons are gone.
  expect(screen.buttons()).not.toContain('My List');
  // The first press opens the menu again, and the second, with the menu open, goes to the profile.
  // The slice below skips the earlier way to "my-list".
  screen.press('Go to Profile');
  screen.press('Go to Profile');
  expect(screen.went.slice(1)).toEqual([['navigate', 'profile']]);
  screen.leave();

  await beViewer();
  const guest = openScreen(Bar);
  await soon(() => guest.press('Menu'));
  // For a guest the second press leads nowhere: the list of ways stays empty, and the menu offers
  // "Login".
  guest.press('Menu');
  await soon(() => expect(guest.buttons()).toContain('Login'));
  expect(guest.went).toEqual([]);
});

it('a tab stays chosen under what belongs to none, and leads to a page of others by its name', () => {
  const tabs = [
    { name: 'home', icon: 'home', options: { displayName: 'Home' } },
    { name: 'third-party', icon: '1', options: { displayName: 'Fun Games', isSingleIframe: true } },
    { name: 'multi-iframe', icon: '2', options: { displayName: 'More', isMultiIframe: true } },
  ];
  // Reassigned below; the component reads the variable at each render, so screen.follow({}) makes
  // the same tab bar see the new routes.
  let routes = [{ name: 'third-party' }];
  const screen = openScreen(() => createElement(TabBar, { routes, tabs, settled: true } as never), {}, PHONE);
  const chosen = () => screen.buttons().filter((name) => screen.part(name)['aria-selected']);
  expect(chosen()).toEqual(['Fun Games']);
  routes = [{ name: 'content' }];
  screen.follow({});
  // Here the stack holds nothing but "content", with no tab's route beneath it. The tab bar has to
  // remember its last choice, which is why one screen is kept throughout.
  expect(chosen()).toEqual(['Fun Games']);
  routes = [{ name: 'home' }];
  screen.follow({});
  expect(chosen()).toEqual(['Home']);
  screen.press('Fun Games');
  screen.press('More');
  // The title that is passed on comes from the display name, in lower case and with a hyphen for
  // the blank: "Fun Games" becomes "fun-games".
  expect(screen.went).toEqual([
    ['navigate', 'third-party', { title: 'fun-games' }],
    ['navigate', 'multi-iframe', { title: 'more' }],
  ]);
});

it('a finger’s first press on the rail shows the names, and the next one chooses', async () => {
  const screen = openScreen(() => createElement(SideRail, { current: 'home' }));
  const rail = () => screen.views('View').find(({ role }) => role === 'navigation')!;
  // The width of the shut rail is taken before any touch, so the later comparisons need no fixed
  // numbers.
  const shut = rail().style[1].width;
  const touch = () => rail().onPointerDown({ nativeEvent: { pointerType: 'touch' } });
  touch();
  screen.press('Search');
  // Losing the focus right after the touch must not shut the rail again: it is still wider than at
  // the start, and the press has led nowhere.
  screen.happen('Main', 'onBlur', {});
  expect([screen.went, rail().style[1].width > shut]).toEqual([[], true]);
  touch();
  screen.press('Search');
  // The second press leads on once, and the rail is back at its first width.
  expect([screen.went.length, rail().style[1].width]).toEqual([1, shut]);
});

// Looks 0 and 4 name both tabs, look 1 names none, and look 2 names only Home, where the viewer
// is.
it.each([
  [0, ['Home', 'Search']],
  [1, []],
  [2, ['Home']],
  [4, ['Home', 'Search']],
])('a phone’s tabs with the look %d bear their names as it wants', (controlBar, names) => {
  const tabs = ['Home', 'Search'].map((displayName) => ({ name: displayName.toLowerCase(), options: { displayName } }));
  const show = (settled: boolean) =>
    openScreen(() => createElement(TabBar, { routes: [{ name: 'home' }], tabs, settled } as never), {}, PHONE).lines();
  wear({ controlBar } as never);
  // With settled false there are no names in any of the four looks, even where the settled bar
  // shows both.
  expect([show(true), show(false)]).toEqual([names, []]);
});

/*
 * Drives the profile, the More menu and the static pages as a viewer would, by typing and
 * pressing, and then checks words, messages, navigation steps and requests. The back end answers
 * from a table keyed by request, and the viewer is set both in storage and in the shared store.
 * Storage, query cache, theme and viewer are reset before each test, so a test sets up its answers
 * and its viewer before it opens a screen. Work that ends later is awaited with `soon`.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { frame } from '../../tests/unit/frame';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { AppConstants } from '../base/AppConstants';
import { eventBus } from '../base/eventBus';
import { PlatformUtility } from '../base/PlatformUtility';
import { DataContext } from '../core/context/DataContext';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import { FileUploadUtility } from '../core/utilities/FileUploadUtility';
import { filePicker } from '../platform/filePicker';
import { hostPage } from '../platform/hostPage';
import { network } from '../platform/network';
import { SDK } from '../services/base/SDK';
import type { ThemeConfig, UserRecord } from '../services/records';
import { NativeStorage } from '../services/store/NativeStorage';
import { storedUser } from '../services/store/session';
import { DayPicker } from './editor/DayPicker';
import MoreScreen from './more/MoreScreen';
import PageScreen from './pages/PageScreen';
import ProfileScreen from './ProfileScreen';

// A birthday is chosen as on phones: browsers have a calendar of their own.
vi.mock('../platform/dateInput', () => ({ DateField: null }));

const asha: UserRecord = {
  _id: 'asha',
  name: 'Asha',
  email: 'asha@example.com',
  status: 1,
  verified: true,
  token: 'hers',
  dob: '2000-02-29',
};
/**
 * These serve both as keys of the answer tables and as names to look up in `sent`, so the two uses
 * must keep one spelling.
 */
const READ = 'GET ott/users/asha';
const WRITE = 'PUT ott/users/asha';
/**
 * A reset to a single route leaves no profile behind to go back to.
 */
const HOME = ['reset', { index: 0, routes: [{ name: 'home' }] }];
/**
 * Keeps the order of sending, so `at(-1)` is the latest body.
 */
const bodies = (sent: { name: string; body: unknown }[], request: string) =>
  sent.filter(({ name }) => name === request).map(({ body }) => body);

/** Something plays on in the corner. */
function playOn() {
  const { miniPlayer, setIsPlaying, setMiniPlayer, showHideMiniPlayer } = DataContext.get();
  setMiniPlayer({ ...miniPlayer, show: true });
  showHideMiniPlayer(true);
  setIsPlaying(true);
}
/**
 * One flag left on is enough to count as playing, so a false result proves that all three were
 * cleared.
 */
const playsOn = () => {
  const { isPlaying, miniPlayer, showMiniPlayer } = dataStore.get();
  return isPlaying || miniPlayer.show || showMiniPlayer;
};

/**
 * The record goes to storage as well as to the store, and after `beViewer`, so that the given user
 * is the one that stands in both.
 */
async function beAsha(user = asha) {
  await beViewer('asha');
  await NativeStorage.setItem('user', user);
  dataStore.set({ user });
}

// Mocks are restored first: done after the console spies, it would take those away again.
beforeEach(async () => {
  vi.restoreAllMocks();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await NativeStorage.cleanDB();
  queryClient.clear();
  wear();
  await beViewer();
});

// The saved record must carry the country `Spain`, which only the answer to the read holds. A save
// that sent just the stored copy would lose it.
it('a profile is saved once it is confirmed, without what was changed elsewhere meanwhile', async () => {
  // The write is refused at first. The test later replaces this entry in the same object, so the
  // table must not be copied before it is handed over.
  const answers: Record<string, unknown> = { [READ]: { ...asha, country: 'Spain' }, [WRITE]: 400 };
  const sent = await answerWith(answers);
  // Her stored record has no email here, since an address that is an account's key cannot be
  // edited.
  await beAsha({ ...asha, email: undefined });
  const connection = vi.spyOn(network, 'isConnected').mockResolvedValue(true);
  const { field, press, submit, told, type, went, words } = openScreen(ProfileScreen);
  // There is nothing to save until something has been changed.
  expect([field('Name').value, words().includes('Save')]).toEqual(['Asha', false]);
  // A name of one space counts as empty. All three faults are reported together, and the
  // confirmation does not open.
  type('Name', ' ');
  type('Email', 'asha@');
  type('Phone number', '12');
  press('Save');
  await soon(() => expect(words()).toMatch(/Name can not be empty.*invalid mobile number.*Invalid email address/));
  expect(words()).not.toContain('Do you wish');
  type('Name', ' Asha Rao ');
  type('Email', ' asha@example.com ');
  type('Phone number', '+91 90909 09090');
  // Only the next check finds no connection; later ones fall back to the `true` set above.
  connection.mockResolvedValueOnce(false);
  submit();
  // `splice(0)` empties the list while reading it, so the next expectation sees new messages only.
  await soon(() => expect(told.splice(0)).toEqual(['You are not connected to internet']));
  expect(words()).not.toContain('Do you wish');
  submit();
  await soon(() => expect(words()).toContain('Do you wish to update your profile?'));
  expect(words()).not.toContain('invalid');
  press('No');
  // Not even the read has been sent: requests wait for the confirmation.
  expect([words().includes('Do you wish'), sent]).toEqual([false, []]);
  press('Save');
  await soon(() => expect(words()).toContain('Do you wish'));
  press('Yes');
  // Pressing the busy button and submitting once more must not start a second save, which would
  // show as a second message below.
  press('Please wait...');
  submit();
  await soon(() => expect(told).toEqual(['Email/Mobile already exists!']));
  await soon(() => expect(words()).not.toContain('Please wait'));
  // After a refusal the field keeps what was typed, spaces included, so that it can be corrected
  // and sent again.
  expect([field('Name').value, words().includes('Do you wish'), went]).toEqual([' Asha Rao ', false, []]);
  answers[WRITE] = { ...asha, name: 'Asha Rao' };
  press('Save');
  await soon(() => expect(words()).toContain('Do you wish'));
  press('Yes');
  await soon(() => expect(went).toEqual([HOME]));
  expect(told.at(-1)).toBe('Profile Updated Successfully');
  // The spaces around name and email are gone, and `+91 90909 09090` is split into the code `+91`
  // and the number `9090909090`.
  expect(bodies(sent, WRITE).at(-1)).toMatchObject({
    name: 'Asha Rao',
    email: 'asha@example.com',
    mobile: '9090909090',
    phoneCountryCode: '+91',
    country: 'Spain',
  });
  // The new name has to reach the running store and the stored session alike, or a restart would
  // bring back the old one.
  expect([dataStore.get().user?.name, (await storedUser())?.name]).toEqual(['Asha Rao', 'Asha Rao']);
});

it('whoever comes while a profile is saved is neither told of it nor led away', async () => {
  await answerWith({
    [READ]: asha,
    // The authorization disappears while the write is being answered, so the answer succeeds but
    // its owner is no longer there.
    [WRITE]() {
      SDK.clearAuthorization();
      return asha;
    },
  });
  await beAsha();
  // Gives the session a header whose loss can be observed below.
  SDK.setAuthorization('hers');
  const { press, told, type, went, words } = openScreen(ProfileScreen);
  type('Name', 'Asha Rao');
  press('Save');
  // Repeated until the confirmation is there to be pressed.
  await soon(() => press('Yes'));
  await soon(() => expect(SDK.headers.authorization).toBeUndefined());
  // An absence cannot be awaited, so a late message or step gets 50 ms to show itself.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([told, went, words().includes('Do you wish')]).toEqual([[], [], false]);
});

// Each case gives the name standing in the field when the session ends, and what the next visit
// then says. `Ash` differs from the stored `Asha` and is kept; typing `Asha` again leaves no
// change to bring back.
it.each([
  ['comes back after a session that was cut short', 'Ash', ['Your changes are not saved yet.']],
  ['and back again is none', 'Asha', []],
])('what was changed goes with the visit; what %s', async (_what, name, said) => {
  await answerWith({ [READ]: asha });
  await beAsha();
  const first = openScreen(ProfileScreen);
  first.type('Name', 'Ash');
  // Covering the screen ends the visit as leaving does: the typed `Ash` is gone when it is
  // uncovered, and nothing is said about it.
  first.cover();
  first.uncover();
  // An address is an account's key.
  expect([first.field('Name').value, first.field('Email').editable, first.told]).toEqual(['Asha', false, []]);
  first.type('Name', 'Ash');
  first.leave();
  const second = openScreen(ProfileScreen);
  expect([second.field('Name').value, second.told]).toEqual(['Asha', []]);
  second.type('Name', 'Ash');
  second.type('Name', name);
  // A session that ends by itself is the one case here where unsaved changes survive, unlike the
  // two departures above.
  eventBus.emit('SESSION_OVER', 'Your session has ended.');
  await soon(() => expect(second.went).toEqual([['navigate', 'login']]));
  second.leave();
  // The same user signs in again, so what was kept is offered to its owner.
  await beAsha();
  const third = openScreen(ProfileScreen);
  expect([third.field('Name').value, third.told]).toEqual([name, said]);
});

it('the country of a number is found by what people type', async () => {
  await beAsha();
  const { lines, part, press, submit, type, words } = openScreen(ProfileScreen);
  press('Country code');
  // Country lines are told from the rest of the screen by their bracket.
  const found = () => lines().filter((line) => line.includes('('));
  expect(found().length).toBeGreaterThan(200);
  type('Search', 'kingdom');
  // Comparing with a list of one shows that the search leaves nothing else over.
  expect(found()).toEqual([expect.stringContaining('United Kingdom')]);
  // Digits search the dialling codes: `34` finds Spain, whose name holds no digit.
  type('Search', '34');
  expect(found()).toEqual([expect.stringContaining('Spain')]);
  type('Search', 'united');
  // Several names may match here, so only the first is checked.
  expect(found()[0]).toContain('United');
  type('Search', 'spain');
  press(found()[0]!);
  // The field shows the code alone, so the missing word `Spain` means that the list has closed.
  expect([part('Country code').accessibilityValue.text, words().includes('Spain')]).toEqual(['+34', false]);
  press('Country code');
  type('Search', 'india');
  submit();
  expect(words()).not.toContain('Spain');
});

// The range runs from 1 January 1924 to 30 June 2024 and the picker starts on a leap day, so
// changing the year or the month can lead to days that do not exist or lie beyond the end.
it('a birthday is a day that there is, and none to come', async () => {
  const [chosen, closed] = [vi.fn(), vi.fn()];
  const picker = { title: 'D.O.B', value: '2024-02-29', first: '1924-01-01', last: '2024-06-30', onChoose: chosen, onClose: closed };
  // The picker takes props, so it is wrapped in a component without any, and `createElement`
  // stands in for JSX in a `.ts` file.
  const { part, press } = openScreen(() => createElement(DayPicker, picker));
  const isChosen = (name: string) => part(name).accessibilityState.selected;
  expect([isChosen('Day 29'), isChosen('Month Feb'), isChosen('Year 2024'), isChosen('Day 1')]).toEqual([true, true, true, false]);
  // February 2024 has 29 days.
  expect(() => part('Day 30')).toThrow();
  // 29 February does not exist in 2023, so the day falls back to the 28th, the first date expected
  // below.
  press('Year 2023');
  press('Ok');
  press('Month Dec');
  press('Day 31');
  press('Ok');
  // With December and day 31 still chosen this would be 2024-12-31, past the last day allowed. The
  // `Ok` that follows hands over nothing, which is why only two calls are expected.
  press('Year 2024');
  press('Ok');
  expect(chosen.mock.calls).toEqual([['2023-02-28'], ['2023-12-31']]);
  press('close');
  expect(closed).toHaveBeenCalledOnce();
});

it('whoever has told no birthday chooses one from today on', async () => {
  await beAsha({ ...asha, dob: undefined });
  const { part, press, words } = openScreen(ProfileScreen);
  press('D.O.B');
  // Counted back from the current year, so the test does not age.
  press(`Year ${new Date().getFullYear() - 30}`);
  press('Month Jan');
  press('Day 7');
  press('Ok');
  // The order of day, month and year depends on the locale, so only the day and a four-digit year
  // are looked for.
  expect(part('D.O.B').accessibilityValue.text).toMatch(/0?7.*\d{4}/);
  expect([words().includes('Ok'), words().includes('Save')]).toEqual([false, true]);
});

it('a picture is replaced and deleted, and what is none is refused', async () => {
  // Answers with the record plus whatever was sent, as a back end that accepts the change would,
  // so the picture shown follows the write.
  const sent = await answerWith({ [WRITE]: (changes: object) => ({ ...asha, ...changes }) });
  await beAsha();
  const pick = vi.spyOn(filePicker, 'pick');
  // Holds the `resolve` of the pending upload, which lets the test look at the screen midway and
  // decide when the upload ends.
  let arrive = (_address: string) => {};
  const upload = vi.spyOn(FileUploadUtility, 'uploadOwnFile').mockImplementation((_file, { onProgress } = {}) => {
    onProgress!(40);
    return new Promise((resolve) => (arrive = resolve));
  });
  const { buttons, press, told, views, words } = openScreen(ProfileScreen);
  const shown = () => views('img')[0]!.src as string;
  // The default picture counts as having none, so there is nothing to delete.
  expect([buttons().includes('Delete'), shown(), words().includes('%')]).toEqual([false, AppConstants.defaultProfilePicture, false]);
  // A text file is refused before any upload starts; the single upload counted further down is
  // that of the image.
  pick.mockResolvedValueOnce({ name: 'notes.txt', type: 'text/plain', uri: 'blob:1' } as never);
  press('Edit');
  await soon(() => expect(told.splice(0)).toEqual(['Failed to update profile picture']));
  // A picker closed without a choice gives undefined, and nothing is said about it.
  pick.mockResolvedValueOnce(undefined);
  press('Edit');
  pick.mockResolvedValueOnce({ name: 'me.png', type: 'image/png', uri: 'blob:2' } as never);
  press('Edit');
  await soon(() => expect(upload).toHaveBeenCalledOnce());
  // The file gets a name of its own with a number in it, and only the extension of `me.png` is
  // kept.
  expect(upload.mock.calls[0]![0].name).toMatch(/^profile_img_\d+\.png$/);
  // While the upload runs its progress is shown and `Edit` is away, so a second one cannot be
  // started from there.
  expect([buttons().includes('Edit'), words().includes('40%')]).toEqual([false, true]);
  arrive('/pictures/me.png');
  await soon(() => expect(told.splice(0)).toEqual(['Profile picture updated successfully']));
  // The address may be that of the picture before.
  expect(shown()).toMatch(/^\/pictures\/me\.png\?t=\d+$/);
  const connection = vi.spyOn(network, 'isConnected').mockResolvedValueOnce(false);
  press('Delete');
  await soon(() => expect(told.splice(0)).toEqual(['You are not connected to internet']));
  // The single call shows that the connection was looked at before the deletion was tried.
  expect(connection).toHaveBeenCalledOnce();
  press('Delete');
  await soon(() => expect(told.splice(0)).toEqual(['Profile picture deleted successfully']));
  expect(buttons()).not.toContain('Delete');
  // Deleting writes the address of the default picture. The `?t=` seen on screen is not part of
  // what is saved.
  expect(bodies(sent, WRITE)).toEqual([{ img: '/pictures/me.png' }, { img: AppConstants.defaultProfilePicture }]);
});

// The owner leaves between the start and the end of the upload, so its address must neither be
// written to an account nor announced.
it("a picture that arrives after its owner has left is nobody else's", async () => {
  const sent = await answerWith({ [WRITE]: asha });
  await beAsha();
  SDK.setAuthorization('hers');
  vi.spyOn(filePicker, 'pick').mockResolvedValue({ name: 'me.png', type: 'image/png', uri: 'blob:2' } as never);
  let arrive = (_address: string) => {};
  const upload = vi.spyOn(FileUploadUtility, 'uploadOwnFile').mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  const { buttons, press, told } = openScreen(ProfileScreen);
  press('Edit');
  await soon(() => expect(upload).toHaveBeenCalledOnce());
  SDK.clearAuthorization();
  arrive('/pictures/me.png');
  // `Edit` coming back marks the end of the handling; only then does the lack of messages and
  // requests prove anything.
  await soon(() => expect(buttons()).toContain('Edit'));
  expect([told, sent]).toEqual([[], []]);
});

it('an account is deleted once that is confirmed', async () => {
  // Deletion is an update that carries `delete: true`, not a DELETE request.
  const DELETE = 'PUT ott/users/auth';
  const answers: Record<string, unknown> = { [READ]: asha, [DELETE]: 400 };
  const sent = await answerWith(answers);
  await beAsha();
  // Something has to be playing, so that a failed deletion can be seen to leave it alone and a
  // successful one to stop it.
  playOn();
  const { press, told, views, went, words } = openScreen(ProfileScreen);
  const waits = () => views('View').some(({ accessibilityLabel }) => accessibilityLabel === 'Loading');
  press('Delete account');
  expect(words()).toContain('Do you wish to delete your account?');
  press('No');
  press('Delete account');
  press('Yes');
  expect(waits()).toBe(true);
  await soon(() => expect(waits()).toBe(false));
  // A failure changes nothing for the viewer: no navigation, and the player goes on.
  expect([told.splice(0), went, playsOn()]).toEqual([['Something went wrong. Try again.'], [], true]);
  answers[DELETE] = true;
  press('Delete account');
  press('Yes');
  await soon(() => expect(went).toContainEqual(HOME));
  expect([told, playsOn(), dataStore.get().isUserAuthorized]).toEqual([['User has been deleted successfully'], false, false]);
  // Two bodies for three openings of the question: `No` sent nothing, the refused try and the
  // accepted one sent one each.
  expect(bodies(sent, DELETE)).toEqual([
    { delete: true, _id: 'asha' },
    { delete: true, _id: 'asha' },
  ]);
});

it('a code for a new password is on its way but once', async () => {
  const sent = await answerWith({ 'POST ott/users/v2/auth': { _id: 'asha' } });
  await beAsha({ ...asha, username: 'asha@example.com' });
  const { press, went, words } = openScreen(ProfileScreen);
  await soon(() => press('Change password'));
  // The second press meets the busy button. One request and one step are expected, so it must not
  // ask for another code.
  press('Please wait...');
  await soon(() => expect(went).toHaveLength(1));
  expect([went[0]![1], sent.length]).toEqual(['otp', 1]);
  await soon(() => expect(words()).toContain('Change password'));
});

it('a guest gets the sign-in in place of a profile', async () => {
  const { went, words } = openScreen(ProfileScreen);
  // The profile is replaced rather than covered, so going back does not return a guest to it.
  await soon(() => expect(went).toEqual([['replace', 'login']]));
  expect(words()).toBe('My Profile');
});

/**
 * Names no `languages`, so signing out with this theme leads to the sign-in, as `logout` navigates
 * only where that switch is off.
 */
const MENU = {
  screens: { profile: true, myList: true, notifications: true, downloadScreen: true, termsAndCondition: true, subscriptions: true },
  mobileHeader: 3,
  citiesSelection: true,
} as Partial<ThemeConfig>;

it('each entry of the menu leads to its own page', async () => {
  // The menu offers `Cities` only once there is a city to choose, so the test has to answer this
  // request and wait for the entry.
  await answerWith({ 'GET drives/cities': [{ _id: 'c1', name: 'Pune' }] });
  wear(MENU, { termsAndConditions: '<p>Terms</p>' } as never);
  await beAsha();
  // No page around the app has signed them in: they may leave.
  await NativeStorage.setItem('ssoEnabled', true);
  vi.spyOn(hostPage, 'isAround').mockReturnValue(false);
  const { buttons, press, went, words } = openScreen(MoreScreen);
  await soon(() => expect(buttons()).toContain('Cities'));
  // The labels are read once, before the first press. The steps therefore come out in menu order,
  // while `Cities` and `Logout` open something in place and are checked separately.
  for (const entry of buttons()) press(entry);
  expect(went).toEqual([
    ['navigate', 'profile', undefined],
    ['navigate', 'my-list', { id: 'asha_wl' }],
    ['navigate', 'notifications', undefined],
    ['navigate', 'packages', undefined],
    ['navigate', 'pages', { key: 'terms-and-conditions' }],
  ]);
  expect([dataStore.get().openCity, words()]).toEqual([true, expect.stringContaining('Are you sure')]);
  // Browsers have no version of the app.
  expect(words()).not.toContain('2.0.');
  // From here the app takes itself for a phone, which brings the version and the `Downloads`
  // entry.
  vi.spyOn(PlatformUtility, 'isWeb').mockReturnValue(false);
  const phone = openScreen(MoreScreen);
  await soon(() => expect(phone.words()).toContain('2.0.'));
  expect(phone.buttons()).toContain('Downloads');
});

// Both cases run inside a host page; the stored `ssoEnabled` alone decides whether `Logout` is
// offered.
it.each([
  ['leaves signing out to a page that has signed them in', true, false],
  ['has its own way out in any other page', undefined, true],
])('the menu of an app within a page %s', async (_what, ssoEnabled, offers) => {
  vi.spyOn(hostPage, 'isAround').mockReturnValue(true);
  wear(MENU);
  await beAsha();
  await NativeStorage.setItem('ssoEnabled', ssoEnabled);
  const { buttons } = openScreen(MoreScreen);
  // Waits for an entry that only signed-in viewers get. Without it a missing `Logout` could just
  // mean that the menu is not drawn yet.
  await soon(() => expect(buttons()).toContain('Notifications'));
  expect(buttons().includes('Logout')).toBe(offers);
});

it.each([
  ['finds the sign-in', {}, true, [['navigate', 'login']]],
  ['stays without a connection', {}, false, []],
  ['stays where there are languages to choose', { languages: true }, true, []],
])('whoever signs out from the menu %s', async (_what, screens, isConnected, steps) => {
  vi.spyOn(network, 'isConnected').mockResolvedValue(isConnected);
  await answerWith({ 'DELETE ott/users/devices/own/user/asha': true });
  // `screens` replaces the whole group of switches. `Logout` is still there, as it depends on no
  // switch.
  wear({ ...MENU, screens });
  await beAsha();
  // This id and the user's make up the address of the DELETE request answered above.
  await NativeStorage.setItem('deviceId', 'own');
  playOn();
  const { press, told, went, words } = openScreen(MoreScreen);
  await soon(() => expect(words()).toContain('Logout'));
  press('Logout');
  // Declining first shows that the question can be closed and asked again before anything is
  // signed out.
  press('No');
  press('Logout');
  press('Yes');
  await soon(() => expect(told).toEqual(['User Logged Out Successfully']));
  await soon(() => expect(words()).toContain('Login'));
  await soon(() => expect(words()).not.toContain('Yes'));
  expect([playsOn(), dataStore.get().isUserAuthorized, await storedUser(), went]).toEqual([false, false, null, steps]);
});

const answer = (text: string, status = 200, type = 'text/plain') => new Response(text, { status, headers: { 'Content-Type': type } });
// The configuration does hold `anything`, yet that is not the key of a page, so its value must not
// be shown.
it('an address that names no page says so', () => {
  wear({}, { anything: true } as never);
  expect(openScreen(PageScreen, { key: 'anything' }).words()).toContain('Page Not Found');
});

// The content decides the path: a text is shown as it is, `true` leads to a fetch that may fail,
// and undefined ends in the notice for an empty page without waiting for one.
it.each([
  ['that the configuration holds', '<p>Our terms</p>', answer('', 404), 'Our terms', ''],
  ['that is still to be read', true, answer('<p>Their terms</p>'), 'Their terms', ''],
  ['that does not come', true, answer('', 500), undefined, 'This page could not be loaded.Try again'],
  ['without a text', undefined, answer('', 404), undefined, 'No Content AvailableGo to Home'],
])("a customer's page %s", async (_what, content, reply, text, notice) => {
  // A response body can be read only once, so each call gets a clone. Other addresses get a 404.
  vi.stubGlobal('fetch', async (address: string) => (address === '/page-texts/termsAndConditions' ? reply.clone() : answer('', 404)));
  wear({ screens: { termsAndCondition: true } } as Partial<ThemeConfig>, { termsAndConditions: content } as never);
  // The frame is shared between cases, and a page left over from the one before could satisfy the
  // check below.
  frame.page = undefined;
  const page = openScreen(PageScreen, { key: 'terms-and-conditions' });
  await soon(() => expect(page.words()).toBe(`Terms And Conditions${notice}`));
  // Where no text is expected, `text &&` yields undefined, which must then equal the missing page.
  await soon(() => expect(frame.page?.html).toEqual(text && expect.stringContaining(text)));
});

/*
 * Plays through the upload screen and the list of a viewer's own films as on an Android phone,
 * against a back end that answers from a table. A test sets the answers, opens a screen, presses
 * and types, and then reads the lines, buttons, messages and ways taken. The query cache, the
 * storage and the viewer are shared by the tests, so they are set anew before each one. What the
 * screens do comes late, which is why most checks are repeated until they hold.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { films } from '../../tests/unit/film';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { eventBus } from '../base/eventBus';
import { settings } from '../base/settings';
import { queryClient } from '../core/data/client';
import { FileUploadUtility } from '../core/utilities/FileUploadUtility';
import { filePicker } from '../platform/filePicker';
import { Refusal } from '../services/base/reply';
import { stay } from '../services/base/stay';
import { NativeStorage } from '../services/store/NativeStorage';
import UploadedContentScreen from './UploadedContentScreen';
import UploadScreen from './UploadScreen';

// Runs before the imports, so a module that reads the variable while it loads already finds it.
vi.hoisted(() => void (process.env.VANTOR_DEVICE = 'android'));

const kites = { uri: 'file:kites', name: 'kites.mp4', type: 'video/mp4', size: 9 };
const ADDRESS = 'https://files.example/kites.mp4';
const MADE = 'POST drives';
const OWN = 'GET drives/videos/user-uploaded';

beforeEach(async () => {
  vi.restoreAllMocks();
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  // Cleaning comes before the configuration is stored, or it would be wiped again. The viewer
  // signs in last, when the app is set up.
  await NativeStorage.cleanDB();
  await NativeStorage.setItem('configuration', { _id: 'app' }, true);
  // Nobody tells of back ends elsewhere.
  settings.cdnUrl = '';
  wear({ contentUploadButton: true });
  await beViewer('asha');
});

/** Sends the film to the storage, as far as it goes. */
function open(params: object = { file: kites }) {
  // By default a transfer never ends, which keeps a screen at "Uploading…" for as long as a test
  // needs.
  const transfer = vi.spyOn(FileUploadUtility, 'uploadOwnFile').mockImplementation(() => new Promise(() => undefined));
  // Holds for transfers that begin afterwards. One that is already running stays pending, so a
  // screen has to be opened after this call.
  const arrived = (address = ADDRESS) => transfer.mockResolvedValue(address);
  return { arrived, screen: () => openScreen(UploadScreen, params, 390) };
}

it('a film is made known once it has arrived and has its words; after a failure it is looked for first', async () => {
  // The test changes this table as it goes on: making a record fails at first, and the list of own
  // films is empty.
  const answers: Record<string, unknown> = { [MADE]: 500, [OWN]: [] };
  const sent = await answerWith(answers);
  const { arrived, screen: show } = open();
  const coming = show();
  // While the film is on its way the word "Upload" is on the screen, but there is no button to
  // press.
  expect([coming.lines(), coming.buttons()]).toEqual([
    ['Upload Video', 'Upload', 'Title', 'Description', '0%', 'Uploading…'],
    ['Go back', 'Cancel the upload'],
  ]);
  coming.leave();

  arrived();
  const screen = show();
  await soon(() => expect(screen.buttons()).toContain('Upload'));
  // The title is proposed from the file's name without its ending.
  expect(screen.field('Title').value).toBe('kites');
  screen.cover();
  screen.uncover();
  expect(films.told).toContain('file:kites plays');
  for (const field of ['Title', 'Description']) {
    // A blank is no word: either field, left with only a space, takes the button away.
    screen.type(field, ' ');
    expect(screen.buttons(), field).not.toContain('Upload');
    screen.type(field, 'Kites');
  }
  screen.press('Upload');
  // The second press comes before the first is answered and must not send another request; one is
  // counted below.
  screen.press('Upload');
  // Emptying the list of messages lets the same message be awaited anew after the next try.
  await soon(() => expect(screen.told.splice(0)).toEqual(['Something went wrong. Try again.']));
  const made = () => sent.filter(({ name }) => name === MADE);
  expect([made().length, made()[0]!.body]).toMatchObject([
    1,
    // It costs nobody anything, and waits until somebody has looked at it.
    { title: 'Kites', description: 'Kites', videoUrl: ADDRESS, subscriberId: 'asha', isFree: true, status: 4 },
  ]);

  // Nothing was made, so it is made now.
  await soon(() => expect(screen.buttons()).toContain('Upload'));
  screen.press('Upload');
  // The list is still empty, so the film is not found there and a second request goes out.
  await soon(() => expect(made()).toHaveLength(2));
  await soon(() => expect(screen.told.splice(0)).toEqual(['Something went wrong. Try again.']));

  // Only the answer was lost.
  answers[OWN] = [{ _id: 'k', title: 'Kites', webhookResponse: { sourceUrl: ADDRESS } }];
  await soon(() => expect(screen.buttons()).toContain('Upload'));
  screen.press('Upload');
  await soon(() => expect(screen.told).toEqual(['Video uploaded successfully.']));
  // The third press finds the film's address in the list, so it succeeds without a third request.
  expect([made().length, screen.went]).toEqual([2, [['navigate', 'upload-content']]]);
});

// Coming from home, the list takes the place of the upload screen; otherwise the viewer is taken
// to the list by navigating.
it.each([
  ['from home', { home: true }, ['replace', 'upload-content']],
  ['from their list', {}, ['navigate', 'upload-content']],
])('whoever came %s is led to their list', async (_where, params, way) => {
  await answerWith({ [MADE]: { _id: 'k' } });
  const { arrived, screen: show } = open({ file: kites, ...params });
  arrived();
  const screen = show();
  await soon(() => expect(screen.buttons()).toContain('Upload'));
  screen.press('Upload');
  await soon(() => expect(screen.went).toEqual([way]));
});

it('a film that is refused says why, and gives way to another', async () => {
  await answerWith({});
  // A refusal is not retried, so the reason shows without any pause being waited out.
  vi.spyOn(FileUploadUtility, 'uploadOwnFile').mockRejectedValue(new Refusal('Longer than an hour'));
  const screen = openScreen(UploadScreen, { file: kites, home: true }, 390);
  await soon(() =>
    expect(screen.lines().slice(-3)).toEqual(['This video was not accepted', 'Longer than an hour', 'Choose another video']),
  );
  const another = { ...kites, name: 'boats.mp4' };
  vi.spyOn(filePicker, 'pick').mockResolvedValue(another);
  screen.press('Choose another video');
  // The mark for having come from home goes along with the new film, so the end still leads the
  // right way.
  await soon(() => expect(screen.went).toEqual([['replace', 'upload', { file: another, home: true }]]));
});

it('a film stays with whoever has picked it', async () => {
  await answerWith({});
  const screen = open().screen();
  expect(screen.lines()).toContain('Uploading…');
  // The sign-out is completed in its two parts before the next viewer signs in, while the screen
  // stays open with the same film in its parameters.
  stay.end();
  eventBus.emit('LOGOUT');
  await beViewer('ben');
  // The new viewer is asked for a film as if none had been given.
  await soon(() => expect(screen.lines()).toContain('Which video shall it be?'));
});

it('where no films are taken, nothing is offered', () => {
  // Takes away the upload button that the setup has switched on; the film in the parameters does
  // not help then.
  wear({});
  expect(openScreen(UploadScreen, { file: kites }, 390).lines()).toContain("Videos can't be uploaded here");
});

it('who comes without a film picks one', async () => {
  const screen = openScreen(UploadScreen, {}, 390);
  // The picker can hand over any type, here a picture, so the screen has to check it and stay
  // where it is.
  const pick = vi.spyOn(filePicker, 'pick').mockResolvedValue({ ...kites, type: 'image/png' });
  screen.press('Choose a video');
  await soon(() => expect(screen.told).toEqual(['This is not a video. Please choose another file.']));
  pick.mockResolvedValue(kites);
  screen.press('Choose a video');
  await soon(() => expect(screen.went).toEqual([['replace', 'upload', { file: kites }]]));
});

it('a viewer’s own films play from their list, which says why it is empty', async () => {
  // Plain text with a good status is no list. It must show as a failure that can be tried again,
  // not as an empty list.
  const answers: Record<string, unknown> = { [OWN]: () => new Response('A proxy') };
  await answerWith(answers);
  const screen = openScreen(UploadedContentScreen, {}, 390);
  await soon(() => expect(screen.lines()).toContain('Try again'));
  answers[OWN] = [];
  screen.press('Try again');
  await soon(() => expect(screen.lines()).toContain('The videos that you upload will be here.'));
  expect(screen.buttons()).toContain('Choose a video');
  screen.leave();

  // Without this the second screen could begin with the empty list that the first one has read.
  queryClient.clear();
  // The record has no address of its own, only the one in its webhook response, and that is what
  // the player is given.
  answers[OWN] = [{ _id: 'k', title: 'Kites', ageRating: '12+', thumbnail: 'kites.webp', webhookResponse: { sourceUrl: ADDRESS } }];
  const full = openScreen(UploadedContentScreen, {}, 390);
  await soon(() => expect(full.lines()).toEqual(['Uploaded Content', 'Kites', '12+']));
  expect(full.views('img')).toMatchObject([{ src: expect.stringContaining('kites.webp') }]);
  full.press('Kites');
  expect(full.went).toEqual([['navigate', 'watch', { id: 'v-k-k', uploadedVideoUrl: ADDRESS }]]);

  // Without a name there is no viewer, and the list offers the login instead.
  await beViewer();
  const guest = openScreen(UploadedContentScreen, {}, 390);
  guest.press('Login');
  expect(guest.went).toEqual([['navigate', 'login']]);
});

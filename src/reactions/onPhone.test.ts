/*
 * Presses the upload button and checks what follows: the chooser opens, a message is told or the
 * viewer is led to the upload. The chooser and the network are mocks that read the shared `phone`
 * object, so a test sets the outcome by changing it before a press. `asked` counts how often the
 * chooser was opened.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { openScreen } from '../../tests/unit/screen';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import type { PickedFile } from '../platform/filePicker/contract';

/**
 * Hoisted above the imports, because the mock factories use the object and the device has to be
 * set before an imported module reads it.
 */
const phone = vi.hoisted(() => {
  process.env.VANTOR_DEVICE = 'android';
  return { isConnected: true, asked: 0, pick: async (): Promise<PickedFile | undefined> => undefined };
});
// `phone.pick` is looked up when the chooser is called, so a test may replace it after the button
// was imported.
vi.mock('../platform/filePicker', () => ({ filePicker: { pick: () => ((phone.asked += 1), phone.pick()) } }));
vi.mock('../platform/network', () => ({ network: { isConnected: async () => phone.isConnected, watch: () => () => undefined } }));

import UploadButton from './UploadButton';

const NAME = 'Upload a video';
const film = { name: 'holiday.mp4', type: 'video/mp4', size: 9000, uri: 'file:holiday.mp4' };

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // `pick` is not reset here, so a test that gets as far as the chooser sets its own.
  Object.assign(phone, { isConnected: true, asked: 0 });
  wear({ contentUploadButton: true });
  await beViewer('asha');
});

it.each<[string, PickedFile | undefined, string[], unknown[]]>([
  ['a film leads to its upload', film, [], [['navigate', 'upload', { file: film }]]],
  ['one whose kind the phone doesn’t know, too', { ...film, type: '' }, [], [['navigate', 'upload', { file: { ...film, type: '' } }]]],
  ['a picture is refused', { ...film, type: 'image/png' }, ['This is not a video. Please choose another file.'], []],
  ['an empty file is refused', { ...film, size: 0 }, ['This file is empty. Please choose another one.'], []],
  ['whoever changes their mind stays', undefined, [], []],
])('%s', async (_what, file, said, ways) => {
  phone.pick = async () => file;
  const { press, told, went } = openScreen(UploadButton, {}, 390);
  press(NAME, 2);
  await vi.waitFor(() => expect([phone.asked, told, went]).toEqual([1, said, ways]));
});

it('without a connection nobody chooses in vain, and after a failure everybody may try again', async () => {
  phone.isConnected = false;
  const { press, told } = openScreen(UploadButton, {}, 390);
  press(NAME);
  await vi.waitFor(() => expect(told).toEqual(['You are not connected to internet']));
  phone.isConnected = true;
  phone.pick = () => Promise.reject(new Error('The chooser is gone.'));
  press(NAME);
  await vi.waitFor(() => expect(phone.asked).toBe(1));
  // A timer runs after the promise callbacks already waiting, so the rejection can be dealt with
  // before the next press.
  await new Promise((resolve) => setTimeout(resolve));
  press(NAME);
  await vi.waitFor(() => expect(phone.asked).toBe(2));
});

it('guests, and customers who take no films, have no such button', async () => {
  await beViewer();
  expect(openScreen(UploadButton, {}, 390).buttons()).toEqual([]);
  await beViewer('asha');
  // Signed in, but without `contentUploadButton`: the button needs both.
  wear();
  expect(openScreen(UploadButton, {}, 390).buttons()).toEqual([]);
});

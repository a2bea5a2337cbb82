/*
 * Runs the phone's picker against imitations of the two system choosers and checks which one it
 * opens. The shared `phone` object sets the platform, whether the viewer chooses something, and
 * whether the system has been given room. The choosers hand back a file only when both of the
 * latter are true, so a pick that does not wait its turn comes back empty.
 */
import { beforeEach, expect, it, vi } from 'vitest';

/**
 * Hoisted because the mock factories below run before the module's ordinary constants exist.
 */
const phone = vi.hoisted(() => ({ platformName: '', isChosen: true, hasRoom: false }));
vi.mock('../target', () => phone);
// Room comes one turn later. A chooser opened in the same turn still finds `hasRoom` false and
// hands back nothing.
vi.mock('../../base/leavingWindows', () => ({ roomForSystem: () => Promise.resolve().then(() => (phone.hasRoom = true)) }));
vi.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: { Compatible: 'compatible' },
  async launchImageLibraryAsync({ preferredAssetRepresentationMode: form }: { preferredAssetRepresentationMode: string }) {
    // Browsers can't show what an iPhone takes.
    const isHeic = form !== 'compatible';
    const photo = { uri: 'photo', fileName: isHeic ? 'me.heic' : 'me.jpg', mimeType: isHeic ? 'image/heic' : 'image/jpeg', fileSize: 5 };
    // The second asset must be ignored, and null assets are what a cancelled choice looks like.
    return phone.isChosen && phone.hasRoom ? { assets: [photo, { uri: 'another' }] } : { assets: null };
  },
}));
vi.mock('expo-file-system', () => ({
  File: {
    async pickFileAsync({ mimeTypes }: { mimeTypes: string }) {
      const isVideo = mimeTypes === 'video/*';
      const file = isVideo
        ? { uri: 'film', name: 'film.mp4', type: 'video/mp4', size: 9 }
        : { uri: 'file', name: 'me.png', type: 'image/png', size: 5 };
      return { result: phone.isChosen && phone.hasRoom ? file : null };
    },
  },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

// Each row gets a newly evaluated picker.
beforeEach(() => void vi.resetModules());

it.each([
  ['ios', 'image', { uri: 'photo', name: 'me.jpg', type: 'image/jpeg', size: 5 }],
  ['android', 'image', { uri: 'file', name: 'me.png', type: 'image/png', size: 5 }],
  ['ios', 'video', { uri: 'film', name: 'film.mp4', type: 'video/mp4', size: 9 }],
] as const)('%s: an %s is chosen where people have theirs', async (platformName, kind, chosen) => {
  Object.assign(phone, { platformName, isChosen: true, hasRoom: false });
  const { filePicker } = (await import(PHONE)) as typeof import('./index');
  expect(await filePicker.pick(kind)).toEqual(chosen);
  // `hasRoom` is still true from the first pick, so only the missing choice can make this one
  // undefined.
  phone.isChosen = false;
  expect(await filePicker.pick(kind)).toBeUndefined();
});

/*
 * Opens files on an imitated phone whose disk, folders and failures live in one hoisted object.
 * `steps` records what happened in which order, since the file may be shown only after `onHere`
 * has run and the system has room.
 */
import { beforeEach, expect, it, vi } from 'vitest';

/** A phone with its files, and what is done with them one after the other. */
const phone = vi.hoisted(() => ({
  disk: new Set<string>(),
  folders: new Set<string>(),
  steps: [] as string[],
  failure: '',
  canShow: true,
}));
// It notes its step a moment late, so "shown" would come before "room" if the code did not wait
// for it.
vi.mock('../../base/leavingWindows', () => ({ roomForSystem: () => Promise.resolve().then(() => phone.steps.push('room')) }));
vi.mock('react-native-file-viewer-turbo', () => ({
  open: async (uri: string) => (phone.canShow ? phone.steps.push(`shown: ${uri}`) : Promise.reject(new Error('No app'))),
}));
vi.mock('expo-file-system', () => {
  class File {
    readonly uri: string;
    constructor(folder: { uri: string }, name: string) {
      this.uri = `${folder.uri}/${name}`;
    }
    static async downloadFileAsync(_address: string, file: File, { idempotent }: { idempotent: boolean }) {
      // Opening the same file twice works only when the download may replace the first copy.
      if (phone.disk.has(file.uri) && !idempotent) throw new Error('There is such a file.');
      if (!phone.folders.has(file.uri.replace(/\/[^/]*$/, ''))) throw new Error('There is no such folder.');
      phone.disk.add(file.uri);
      // The file is on the disk before the failure, as after a download that broke off, so the
      // code has to delete it.
      if (phone.failure) throw new Error(phone.failure);
    }
    get exists() {
      return phone.disk.has(this.uri);
    }
    delete = () => void phone.disk.delete(this.uri);
  }
  class Directory {
    readonly uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    create = () => void phone.folders.add(this.uri);
  }
  return { File, Directory, Paths: { document: 'documents' } };
});

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';
const open = async () => {
  const { documents } = (await import(PHONE)) as typeof import('./index');
  return documents.open('https://files.example/1', 'Invoice.pdf', () => phone.steps.push('here'));
};

beforeEach(() => {
  phone.disk.clear();
  phone.steps = [];
});

it('a file opens as often as somebody wants, once what it would lie on has gone', async () => {
  phone.failure = '';
  expect([await open(), await open()]).toEqual([true, true]);
  const steps = ['here', 'room', 'shown: documents/attachments/Invoice.pdf'];
  expect(phone.steps).toEqual([...steps, ...steps]);
  phone.canShow = false;
  await expect(open()).rejects.toThrow('No app');
});

it('a file that its server refuses is told apart from a lost connection, and half a file is not kept', async () => {
  phone.failure = 'Response status: 403';
  // The word "status" in the error's message tells a refusal, answered with false, from other
  // failures, which are thrown on.
  expect(await open()).toBe(false);
  phone.failure = 'The connection was lost';
  await expect(open()).rejects.toThrow('lost');
  // After both failures no file is left, and neither `onHere` nor the viewer was called.
  expect([phone.disk.size, phone.steps]).toEqual([0, []]);
});

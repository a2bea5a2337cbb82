/*
 * Runs the browser's picker without a page. The stubbed document hands out one shared chooser and
 * one shared canvas, which the picker fills in and the tests then read. A pick stays pending until
 * a test calls `onchange` or `oncancel`, as the browser would.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { filePicker } from '.';

/** The browser's chooser, and what it can draw. */
const chooser = { type: '', accept: '', files: [] as File[], onchange: () => {}, oncancel: () => {}, click: vi.fn(), remove: vi.fn() };
/**
 * Keeps the size of the last redraw, and turns every drawing into a JPEG.
 */
const canvas = {
  width: 0,
  height: 0,
  getContext: () => ({ drawImage: vi.fn() }),
  toBlob: (take: (drawn: Blob) => void) => take(new Blob(['jpg'], { type: 'image/jpeg' })),
};
/**
 * What the browser decodes from the chosen file; undefined makes decoding fail, as for a file that
 * is no picture.
 */
let picture: { width: number; height: number } | undefined;

beforeEach(() => {
  chooser.click.mockClear();
  picture = { width: 800, height: 600 };
  vi.stubGlobal('document', { createElement: (name: string) => (name === 'canvas' ? canvas : chooser), body: { append: () => undefined } });
  vi.stubGlobal('createImageBitmap', async () => {
    if (!picture) throw new Error('This is no picture.');
    return { ...picture, close: () => undefined };
  });
});
afterEach(() => void vi.unstubAllGlobals());

/**
 * The picker sets its handlers and clicks before it returns its promise, so the chooser can be
 * checked at once. The file has to be in place before `onchange`, which reads it from there.
 */
function pick(kind: 'image' | 'video', name: string, type: string) {
  const picked = filePicker.pick(kind);
  expect([chooser.accept, chooser.click.mock.calls.length]).toEqual([`${kind}/*`, 1]);
  chooser.click.mockClear();
  chooser.files = [new File(['abc'], name, { type })];
  chooser.onchange();
  return picked;
}

// A film is never decoded and a PNG passes through as it is. The HEIC is redrawn, and only its
// last ending is replaced: "me.new.heic" becomes "me.new.jpg".
it.each([
  ['a film', 'video', 'sea.mov', 'video/quicktime', { name: 'sea.mov', type: 'video/quicktime', size: 3 }],
  ['a picture that every browser draws', 'image', 'me.png', 'image/png', { name: 'me.png', type: 'image/png' }],
  ['a picture that only this one draws', 'image', 'me.new.heic', 'image/heic', { name: 'me.new.jpg', type: 'image/jpeg' }],
] as const)('%s is handed on as others can show it', async (_what, kind, name, type, file) => {
  expect(await pick(kind, name, type)).toMatchObject({ ...file, uri: expect.stringMatching(/^blob:/) });
});

// The longer side sets the scale: 4096 / 8192 is 0.5, so 8192 by 2048 becomes 4096 by 1024. The
// second file calls itself a PNG but can't be decoded, so it loses its picture type.
it('a picture is no larger than every browser can draw, and what is none is told apart', async () => {
  picture = { width: 8192, height: 2048 };
  await pick('image', 'wide.heic', 'image/heic');
  expect([canvas.width, canvas.height]).toEqual([4096, 1024]);
  picture = undefined;
  expect((await pick('image', 'letter.png', 'image/png'))!.type).toBe('application/octet-stream');
});

it('whoever changes their mind has chosen nothing', async () => {
  const picked = filePicker.pick('image');
  chooser.oncancel();
  expect(await picked).toBeUndefined();
  expect(chooser.remove).toHaveBeenCalled();
});

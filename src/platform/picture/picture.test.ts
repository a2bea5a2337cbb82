/*
 * Checks the picture on a phone, where expo-image is replaced by a bare name so that the props
 * handed to it can be read, and in a page, where the img element's props are read and its handlers
 * are called by hand. The last test turns the address made from a hash back into bytes and reads
 * the bitmap's header and first point.
 */
import { createElement, type ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { blurhashAddress } from './blurhashAddress';
import type { PictureProps } from './contract';

vi.mock('expo-image', () => ({ Image: 'Image' }));

/** Without its ending it would be the browser's. */
const PHONE = './index.tsx';

it('on a phone a list’s next picture never shows the one before, and a lost one is told of', async () => {
  const { Picture } = (await import(PHONE)) as { Picture(props: PictureProps): ReactNode };
  const { draw } = createDrawing<PictureProps, Record<string, unknown>>((props) => createElement(Picture, props));
  const onError = vi.fn();
  const first = draw({ uri: 'https://a/1.webp', blurhash: 'L0', onError });
  expect(first).toMatchObject({ source: 'https://a/1.webp', placeholder: { blurhash: 'L0' }, contentFit: 'cover' });
  // The second address must bring another key, or a reused view would keep the first picture.
  expect(draw({ uri: 'https://a/2.webp', onError }).recyclingKey).not.toBe(first.recyclingKey);
  (first.onError as () => void)();
  expect(onError).toHaveBeenCalled();
});

it('a page shows the colours of a picture until it is there, once, and no sign for a broken one', async () => {
  const { Picture } = await import('.');
  const { draw } = createDrawing<PictureProps, Record<string, unknown>>((props) => createElement(Picture, props));
  const groundOf = ({ style }: Record<string, unknown>) => (style as { backgroundImage?: string }).backgroundImage;
  // Serves as the element in both events: its ground must go after the load, and its visibility
  // after the error.
  const picture = { style: { backgroundImage: 'colours', visibility: '' }, decode: async () => undefined };
  const [onLoad, onError] = [vi.fn(), vi.fn()];
  const red = { uri: 'https://a/red.webp', blurhash: '00TI:j', onLoad, onError };
  const first = draw(red);
  expect([first.src, groundOf(first)]).toEqual([red.uri, expect.stringContaining('data:image/bmp')]);
  (first.onLoad as (event: object) => void)({ currentTarget: picture });
  // The blur is dropped only after `decode()` has settled, so the check has to wait.
  await vi.waitFor(() => expect(picture.style.backgroundImage).toBe('none'));
  // The load above has put the address into the module's set, so the same hash gives no blur now.
  expect(groundOf(draw({ ...red }))).toBeUndefined();
  // Has no hash on purpose: with a blur to show, the element would stay visible.
  (draw({ uri: 'https://a/gone.webp', onError }).onError as (event: object) => void)({ currentTarget: picture });
  expect([picture.style.visibility, onLoad.mock.calls.length, onError.mock.calls.length]).toEqual(['hidden', 1, 1]);
  // Without a picture the colours are the picture.
  expect(draw({ uri: undefined, blurhash: '00TI:j' }).src).toMatch(/^data:image/);
});

it('a page draws a hash as a picture of its colours, and nothing for what is no hash', () => {
  // One colour all over: a strong red.
  const [head, data] = blurhashAddress('00TI:j')!.split(',');
  const bytes = Buffer.from(data!, 'base64');
  // A header of 54 bytes and 8 × 4 points of 3 bytes make 150, which must also stand at byte 2.
  expect([head, bytes.toString('latin1', 0, 2), bytes.readUInt32LE(2)]).toEqual(['data:image/bmp;base64', 'BM', bytes.length]);
  // Byte 10 tells where the colours begin, here 54.
  const [blue, green, red] = bytes.subarray(bytes.readUInt32LE(10));
  expect([blue, green, red]).toEqual([0, 0, 255]);
  expect(blurhashAddress('no hash')).toBeUndefined();
});

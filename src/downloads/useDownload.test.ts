/*
 * Draws a button that does nothing but carry what `useDownload` returns, and presses it as a
 * viewer would. The hook works with the real shared store; the back end's answers, the fetching of
 * files, the toasts and the navigation are replaced. One test follows requests that come to
 * nothing, the other a film under way with a second one waiting behind it.
 */
import { createElement } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { createDrawing } from '../../tests/unit/draw';
import { TOASTER_REF } from '../base/Toast';
import { files } from '../platform/files';
import type { ContentRecord } from '../services/records';
import { downloads } from './downloads';
import { useDownload } from './useDownload';

/**
 * The mock below is lifted above the imports, so the function that it hands out has to be lifted
 * as well.
 */
const navigate = vi.hoisted(() => vi.fn());
vi.mock('../core/hooks/ThemeHooks', () => ({ useNavigate: () => navigate }));

const said: string[][] = [];
// Keeps the arguments of each toast as one list, such as the text and "error".
TOASTER_REF.current = { current: { show: (...toast) => said.push(toast), hide: () => undefined } };

type Props = { content: ContentRecord };
const Button = ({ content }: Props) => createElement('Button', useDownload(content));
/**
 * Gives a function that draws the button anew and returns its current props, so each `button()` in
 * a test reads the latest state.
 */
const buttonOf = (_id: string) => {
  const { draw } = createDrawing<Props, ReturnType<typeof useDownload>>(Button);
  return () => draw({ content: { _id, title: `Film ${_id}` } as ContentRecord });
};

// The store outlives a test, so both films are taken out. `said` is emptied in place because the
// toaster above holds on to that same array.
afterEach(async () => {
  for (const id of ['a', 'b']) await downloads.remove(id);
  said.length = 0;
  navigate.mockClear();
});

it('a film that can not be had says so, and can be asked for again', async () => {
  await answerWith({});
  await beSignedIn('asha');
  const button = buttonOf('a');
  // The first round finds no address for the film, the second has `add` reject; both have to end
  // in one more toast and a button that can be pressed again.
  for (const times of [1, 2]) {
    // On a full phone the list can't be written.
    if (times === 2) vi.spyOn(downloads, 'add').mockRejectedValueOnce(new Error('No space'));
    button().press();
    // The store has no entry yet: this "queued" comes from the hook's own flag.
    expect(button().status).toBe('queued');
    await vi.waitFor(() => expect(said).toHaveLength(times));
    await vi.waitFor(() => expect(button().status).toBeUndefined());
  }
  expect(said[0]).toEqual(['Video can not be downloaded.', 'error']);
});

it('a film that is on its way shows how far it is, beside others that wait, and leads to all of them', async () => {
  await answerWith({
    'GET drives/videos/a/src': { videoUrl: 'https://a/a.mp4' },
    'GET drives/videos/b/src': { videoUrl: 'https://a/b.mp4' },
  });
  await beSignedIn('asha');
  // Reports 30 of 120 bytes, hence the 25 per cent below, and then stays open until it is aborted.
  // That keeps "a" under way while "b" waits.
  vi.spyOn(files, 'fetch').mockImplementation(({ onProgress, signal }) => {
    onProgress!(30, 120);
    return new Promise((_resolve, reject) => (signal!.onabort = reject));
  });
  const [first, second] = [buttonOf('a'), buttonOf('b')];
  first().press();
  await vi.waitFor(() => expect(first()).toMatchObject({ status: 'downloading', progress: 25 }));
  second().press();
  await vi.waitFor(() => expect(downloads.find('b')).toBeDefined());
  expect(second()).toMatchObject({ status: 'queued', progress: undefined });
  expect([said, navigate.mock.calls]).toEqual([[], []]);
  // Now that "a" has a status, a press leads to the list instead of adding it again.
  first().press();
  expect(navigate.mock.calls).toEqual([['offline-videos']]);
});

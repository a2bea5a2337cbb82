/*
 * Checks that `importLate` runs an import only after its files have come whole, and that it asks
 * again after a failure. The page and `fetch` are replaced for each test, and `fetched` notes what
 * was asked for. The module's own memory of files outlives a test, so each test uses file names of
 * its own.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { __vitePreload as importLate } from './importLate';

let fetched: string[];
/** What the server says to each file; a body that breaks off counts as none. */
let answer: () => Response;

beforeEach(() => {
  fetched = [];
  answer = () => new Response('run()');
  // The page names one by itself.
  vi.stubGlobal('document', { querySelector: (selector: string) => (selector.includes('"/assets/home.js"') ? {} : null) });
  vi.stubGlobal('fetch', async (file: string) => {
    fetched.push(file);
    return answer();
  });
});

it('imports a screen once all its files are whole, and fetches none twice', async () => {
  let finish = () => {};
  // This body stays open until `finish` closes it, so the file has answered but is not yet whole.
  const body = new ReadableStream({ start: (stream) => void (finish = () => stream.close()) });
  // The name is noted before the answer is chosen, so a length of 1 means the first file fetched:
  // long.js, as home.js is already in the page.
  answer = () => (fetched.length === 1 ? new Response(body) : new Response('run()'));
  const load = vi.fn(async () => 'the screen');
  const both = [1, 2].map(() => importLate(load, ['assets/home.js', 'assets/long.js', 'assets/short.js']));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(load).not.toHaveBeenCalled();
  finish();
  expect(await Promise.all(both)).toEqual(['the screen', 'the screen']);
  await importLate(load, ['assets/short.js']);
  // Three imports name short.js, yet it is fetched once: a file that came stays remembered.
  expect(fetched).toEqual(['/assets/long.js', '/assets/short.js']);
});

// A bad status fails at once, a broken body only while it is being read.
it.each([
  ['is gone', () => new Response('', { status: 404 })],
  ['breaks off', () => new Response(new ReadableStream({ start: (stream) => stream.error(new TypeError('network error')) }))],
])('never lets a browser see a file that %s, and asks for it again at the next try', async (what, failure) => {
  const load = vi.fn(async () => 'the screen');
  const file = `assets/${what}.js`;
  answer = failure;
  await expect(importLate(load, [file])).rejects.toThrow();
  expect(load).not.toHaveBeenCalled();
  answer = () => new Response('run()');
  // The failed file was forgotten, or this call would get the old rejection again.
  expect(await importLate(load, [file])).toBe('the screen');
});

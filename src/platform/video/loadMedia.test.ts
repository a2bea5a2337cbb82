/*
 * Checks how loadMedia feeds an element, with a small class in place of hls.js. A stream enters
 * page.streams when it is made and leaves when it is destroyed, so the size of the set tells how
 * many live. The library is imported on demand, so tests wait for that size before they send
 * errors in through tell. isFed sets whether the class claims to work here, which leads either to
 * a stream or to the element's own src.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { elementFailure, loadMedia } from './loadMedia';

type Listener = (event: string, news: object) => void;

/** A browser that is fed its streams, where it can be. */
const page = vi.hoisted(() => ({ isFed: true, streams: new Set<{ startPosition: number; tell?: Listener; address?: string }>() }));
// vi.mock is moved above the imports, which is why page comes out of vi.hoisted.
vi.mock('hls.js/light', () => ({
  default: class {
    static isSupported = () => page.isFed;
    static Events = { ERROR: 'error' };
    static ErrorTypes = { NETWORK_ERROR: 'network' };
    tell?: Listener;
    address?: string;
    startPosition: number;
    constructor(options: { startPosition: number }) {
      this.startPosition = options.startPosition;
      page.streams.add(this);
    }
    on = (_name: string, listener: Listener) => void (this.tell = listener);
    loadSource = (address: string) => void (this.address = address);
    attachMedia = () => undefined;
    /**
     * Forgets the listener, so that news sent later arrives nowhere, as from a stream that asks no
     * more.
     */
    stopLoad = () => void (this.tell = undefined);
    destroy = () => void page.streams.delete(this);
  },
}));

const STREAM = 'https://films.example/a.m3u8?key=1';
/**
 * It has no readyState, and undefined < 3 is false: with such an element only a fatal error is
 * told.
 */
const create = () => {
  const element = { src: '', currentTime: 0, removeAttribute: () => void (element.src = ''), load: vi.fn() };
  return element;
};
const load = (element: object, address: string, onFailure = vi.fn()) => loadMedia(element as HTMLMediaElement, address, onFailure);

beforeEach(() => {
  page.isFed = true;
  // A test may leave its stream alive, and the next one counts from 0.
  page.streams.clear();
});

it('a stream begins at its place, tells why it ends, and goes with its film', async () => {
  const onFailure = vi.fn();
  const end = load({ ...create(), currentTime: 40 }, STREAM, onFailure);
  await vi.waitFor(() => expect(page.streams.size).toBe(1));
  const [stream] = page.streams;
  expect(stream).toMatchObject({ address: STREAM, startPosition: 40 });
  for (const news of [
    { fatal: false, type: 'network', response: { code: 500 } },
    { fatal: true, type: 'network', response: { code: 403 } },
    { fatal: true, type: 'media' },
  ])
    stream!.tell!('error', news);
  // The 500 is not fatal and stays unsaid. The 403 gives 'refused', and what is no network error
  // gives 'unplayable'.
  expect(onFailure.mock.calls).toEqual([['refused'], ['unplayable']]);
  end();
  expect(page.streams.size).toBe(0);
});

it('a stream whose address has run out says so when nothing is left of it, and asks no more', async () => {
  const onFailure = vi.fn();
  // 4 is above the 3 from which an element can go on, so the first refusal is kept quiet.
  const element = { ...create(), readyState: 4 };
  load(element, STREAM, onFailure);
  await vi.waitFor(() => expect(page.streams.size).toBe(1));
  const [stream] = page.streams;
  const refuse = () => stream!.tell?.('error', { fatal: false, type: 'network', response: { code: 403 } });
  refuse();
  expect(onFailure).not.toHaveBeenCalled();
  // Below 3 the store is used up: the refusal is told and the loading stops, which is why the next
  // refuse() adds no second call.
  element.readyState = 2;
  refuse();
  refuse();
  expect(onFailure.mock.calls).toEqual([['refused']]);
});

it('a film that was left before its stream could begin loads nothing', async () => {
  // Left at once, while the import is still under way.
  load(create(), STREAM)();
  // Gives the import time to arrive. Checked earlier, the set would be empty in any case.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(page.streams.size).toBe(0);
});

it.each([
  ['a film', 'https://films.example/a.mp4', true],
  ['a stream that nobody can feed it', STREAM, false],
])('the browser itself plays %s, and stops loading it when it is left', async (_what, address, isFed) => {
  page.isFed = isFed;
  const element = create();
  const end = load(element, address);
  await vi.waitFor(() => expect(element.src).toBe(address));
  // src and the way to end it are set in one go, so once the address is seen this call has
  // something to undo.
  end();
  expect([element.src, element.load.mock.calls.length]).toEqual(['', 1]);
});

it('what a browser can not play is told from what it can not reach', () => {
  const failures = () => [2, 3, 4].map((code) => elementFailure({ code } as MediaError));
  expect(failures()).toEqual(['unreachable', 'unplayable', 'unplayable']);
  // The connection is asked before the code, so all three codes now give the same.
  vi.stubGlobal('navigator', { onLine: false });
  expect(failures()).toEqual(['unreachable', 'unreachable', 'unreachable']);
});

/*
 * Runs the real cast session against a fake platform that records each step in `app.done`. Reports
 * travel the other way: `now` calls the listener that the session gave to `watch`, and the drawn
 * component copies the result into `session`. The module's state lives on from test to test, so
 * `beforeEach` sends a fresh report to put it back.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { createDrawing } from '../../../tests/unit/draw';
import { eventBus } from '../../base/eventBus';
import type { CastStatus } from '../../platform/cast/contract';
import type { ContentRecord } from '../../services/records';
import { castSession, endCast, useCastSession, type CastSession } from './castSession';

const app = vi.hoisted(() => ({ done: [] as unknown[], fails: false, tell: (_status: CastStatus) => {} }));
// The session watches for receivers just on a native platform; otherwise `app.tell` would stay the
// empty function.
vi.mock('../../base/PlatformUtility', () => ({ PlatformUtility: { isNative: () => true, isWeb: () => false } }));
vi.mock('../../base/Toast', () => ({ Toast: { showWarning: (text: string) => app.done.push(text) } }));
vi.mock('../../platform/cast', () => {
  const step = (name: string) => async (what?: unknown) => {
    // Thrown before the step is recorded, so a failed step leaves no entry of its own.
    if (app.fails) throw new Error('No answer');
    app.done.push([name, what]);
  };
  return {
    cast: {
      watch: (listener: typeof app.tell) => void (app.tell = listener),
      connect: step('connect'),
      disconnect: step('disconnect'),
      load: step('load'),
      stop: step('stop'),
    },
  };
});

const ferry: ContentRecord = { _id: 'ferry', title: 'Night Ferry' };
const devices = ['living', 'bedroom'].map((id) => ({ id, name: id }));
let session: CastSession;
// Subscribing is what starts the watch, so this drawing has to exist before the first `now`.
createDrawing(() => {
  session = useCastSession((now) => now);
  return null;
}).draw({});
const now = (change: Partial<CastStatus> = {}) =>
  app.tell({ devices, connection: 'connected', device: devices[0], ...change } as CastStatus);

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  await answerWith({
    'GET drives/videos/ferry/media-url': { accessUrl: 'ferry.m3u8' },
    'GET drives/videos/part/media-url': { accessUrl: 'part.m3u8' },
  });
  Object.assign(app, { done: [], fails: false });
  // Carries no `playing`, which also clears the item that an earlier test left on the television.
  now();
});

it('a press connects with its television, and ends the one that is connected', async () => {
  await castSession.toggle('bedroom');
  // The fake connects nothing by itself, so `living` is still the connected device and this press
  // ends it.
  await castSession.toggle('living');
  expect(app.done).toEqual([
    ['connect', 'bedroom'],
    ['disconnect', true],
  ]);
});

it('a film plays there with its own address, a series with its episode’s; what can not says so', async () => {
  expect(await castSession.play(ferry)).toBe(true);
  // `part` decides the address alone; the television is still told the id `ferry`, by which the
  // session knows the item again.
  expect(await castSession.play(ferry, 'part')).toBe(true);
  // `splice(0)` empties the list while reading it.
  expect(app.done.splice(0)).toEqual([
    ['load', { id: 'ferry', address: 'ferry.m3u8', title: 'Night Ferry' }],
    ['load', { id: 'ferry', address: 'part.m3u8', title: 'Night Ferry' }],
  ]);
  // The session has changed by now, but the drawn copy may follow a little later.
  await vi.waitFor(() => expect(session.playing).toEqual(ferry));
  await castSession.stop();
  await vi.waitFor(() => expect(session.playing).toBeUndefined());
  app.done.length = 0;
  app.fails = true;
  expect(await castSession.play(ferry)).toBe(false);
  expect([app.done, session.playing]).toEqual([['This content can not be played on chromecast'], undefined]);
});

it('it goes with its viewer, and with the app', async () => {
  await castSession.play(ferry);
  app.done.length = 0;
  eventBus.emit('LOGOUT');
  await vi.waitFor(() => expect([session.playing, app.done]).toEqual([undefined, [['disconnect', true]]]));
  await endCast();
  // The fake sent no report after the logout, so the first `endCast` still found a connection and
  // made the second entry. With `none` reported, the next call does nothing and the count stays at
  // two.
  now({ connection: 'none' });
  await endCast();
  expect(app.done).toHaveLength(2);
});

/*
 * Checks the exact address that is built for an item, and whether an item is refused to the
 * viewer. Most cases go through choosePlayer, as the player does, with small records that differ
 * in one or two fields. Addresses are compared as whole strings, so the order and the repetition
 * of their keys count too.
 */
import { describe, expect, it } from 'vitest';
import { getContentUrl, getLoadedAddress } from '../playback/hosted/embedAddress';
import { getPlayerUrl } from '../services/environment/webEnvironment';
import type { ContentRecord } from '../services/records';
import { choosePlayer, isRefused, type PlayerParams } from './choosePlayer';

/**
 * Has a query already, so further keys are joined with &; the YouTube address below has none and
 * gets a ?.
 */
const P = 'https://player.example/embed6?video=1';
const T = 'https://player.example/embed6?video=1&trailer=1';
const YOUTUBE = 'https://www.youtube.com/embed/abc';
/**
 * Its own ? and & are expected to arrive unencoded in the page's address.
 */
const TRAILER_FILE = 'https://files.example/t.mp4?token=a&b=c';

/**
 * The given fields come last, so a case can also take a default away by passing undefined.
 */
const item = (content: Partial<ContentRecord> = {}) =>
  ({ _id: '1', title: 'One', webhookResponse: { playerUrl: P }, trailerUrl: TRAILER_FILE, ...content }) as ContentRecord;
const appUrl = 'https://tv.example';
const hides = '&hide=full_screen&back_button=1';
const trailerKeys = '&back_button=1&autoplay=1&hide=pip,play,full_screen';

const addressOf = (params: PlayerParams, content: ContentRecord, isAndroid = false, configuration: object = { appUrl }) =>
  choosePlayer({ id: 'v-1-2', ...params }, content, configuration, isAndroid)?.address;

describe('the address of the hosted player', () => {
  // The route's 95.6 is expected as 96, the record's 42.5 unchanged. A route place of 0 counts as
  // none, and the record's is taken.
  it.each<[string, PlayerParams, ContentRecord, string, boolean?, object?]>([
    [
      'begins at the place of the route',
      { currentTime: 95.6 },
      item({ currentTime: 42.5 }),
      `${P}&back_button=1&autoplay=1&startTime=96${hides}&cpip=1`,
      true,
    ],
    ['else at that of the record', { currentTime: 0 }, item({ currentTime: 42.5 }), `${P}&back_button=1&autoplay=1&startTime=42.5${hides}`],
    ['else at the start', {}, item({ isPortrait: true }), `${P}&back_button=1&autoplay=1${hides}&T_padding=30`],
    [
      'takes none of our keys on YouTube',
      { currentTime: 5 },
      item({ webhookResponse: { playerUrl: YOUTUBE } }),
      `${YOUTUBE}?autoplay=1`,
      true,
    ],
    [
      'has a page of its own for a trailer',
      { trailer: true, currentTime: 5 },
      item({ trailer: { playerUrl: T } }),
      `${T}${trailerKeys}${hides}`,
    ],
    [
      'has that page also without a web address',
      { trailer: true },
      item({ trailer: { playerUrl: T } }),
      `${T}${trailerKeys}${hides}`,
      false,
      {},
    ],
    [
      'takes none of our keys for a trailer on YouTube',
      { trailer: true },
      item({ trailer: { playerUrl: YOUTUBE } }),
      `${YOUTUBE}?autoplay=1`,
    ],
    [
      'carries the file of a trailer as it is',
      { trailer: true },
      item(),
      `${getPlayerUrl(appUrl)}?sourceUrl=${TRAILER_FILE}${trailerKeys}${hides}`,
    ],
    ['falls back to the film without a web address', { trailer: true }, item(), `${P}&back_button=1${hides}`, false, {}],
  ])('%s', (_name, params, content, expected, isAndroid, configuration) => {
    expect(addressOf(params, content, isAndroid, configuration)).toBe(expected);
  });

  it('is missing where nothing is known to play', () => {
    expect(addressOf({}, item({ webhookResponse: {} }))).toBeUndefined();
    // The film's own address is still in the record here, but it does not replace the missing
    // trailer.
    expect(addressOf({ trailer: true }, item({ trailerUrl: undefined }))).toBeUndefined();
    expect(getContentUrl(item({ webhookResponse: undefined }))).toBeUndefined();
  });

  it('ends with the qualities, unless a hit of the search brings its own', () => {
    expect(getLoadedAddress(P, ['360p', '720p'], '')).toBe(`${P}&formats=360p,720p`);
    expect(getLoadedAddress(P, [], '')).toBe(P);
    // The third address takes the place of the first, and the qualities are left out.
    expect(getLoadedAddress(P, ['360p'], `${P}&startTime=7`)).toBe(`${P}&startTime=7&back_button=1&autoplay=1`);
  });

  it('is not needed for a file on the phone', () => {
    // With both given, the file on the phone wins, and neither a record nor a configuration is
    // needed.
    const params = { id: 'v-1-2', offlineVideoUri: 'file:///a.mp4', uploadedVideoUrl: 'https://b' };
    expect(choosePlayer(params, undefined, undefined, true)).toEqual({ player: 'native', address: 'file:///a.mp4' });
  });
});

// An empty record has no playable field. That refuses a film from the net, but not one on the
// phone, where just an explicit false does.
it.each<[string, PlayerParams, Partial<ContentRecord> | undefined, boolean]>([
  ['a film of which nothing is known yet', {}, undefined, false],
  ['a film that was bought', {}, { playable: true }, false],
  ['a film that was not', {}, {}, true],
  ['its trailer', { trailer: true }, { playable: false }, false],
  ['a film on the phone without an answer', { offlineVideoUri: 'file:///a.mp4' }, {}, false],
  ['a film on the phone whose rental has ended', { offlineVideoUri: 'file:///a.mp4' }, { playable: false }, true],
])('%s is refused, or not', (_name, params, content, expected) => {
  expect(isRefused(params, content && item(content))).toBe(expected);
});

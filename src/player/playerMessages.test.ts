/*
 * Follows a hosted page's messages along their way: `relay` picks them out of the window's
 * traffic, `readPlayerMessage` cleans their fields, and `followPlace` with `onLeaving` decides
 * what becomes of the place where the film was left.
 */
import { expect, it } from 'vitest';
import { followPlace, onLeaving } from './leftPlace';
import { readPlayerMessage, relay } from './playerMessages';

// The order is that of the table in `relay`, not of the message: `backButtonClick` stands last in
// the first row and comes out first. A falsy field says nothing, so a `currentTime` of 0 yields no
// report.
it.each<[string, unknown, object[]]>([
  ['each field becomes a message, in their order', { currentTime: 3, duration: 9, cpip: true, backButtonClick: true }, [{ back: true }, { enterPIP: true }, { currentTime: 3, duration: 9, cpip: true, backButtonClick: true }]],
  ['levels travel as they are', { currentVolume: 0.4, currentBrightnes: 0.7 }, [{ currentBrightnes: 0.7 }, { currentVolume: 0.4 }]],
  ['nothing is said by an empty field', { currentTime: 0, duration: 9, backButtonClick: false }, []],
  ['what the app has said itself is not heard', { videoId: 'SKIP', videoAppId: '1' }, []],
  ['text is no message', 'pause', []],
  ['neither is nothing', null, []],
  ['nor a list', [{ backButtonClick: true }], []],
])('%s', (_name, said, messages) => expect(relay(said)).toEqual(messages));

it('a message keeps only what it should be', () => {
  // Text that reads as a number is accepted; "soon" becomes NaN and is dropped, as are an object
  // and Infinity.
  const message = readPlayerMessage({ currentTime: '45.5', duration: 'soon', currentVolume: {}, currentBrightnes: Infinity });
  expect(message).toMatchObject({ currentTime: 45.5, duration: undefined, currentVolume: undefined, currentBrightnes: undefined, back: false });
});

// Reports are taken in sequence: a level in between doesn't disturb the place, and a film that
// once reached its end stays finished though it starts again.
it.each<[string, object[], string]>([
  ['nothing was reported', [], 'leave'],
  ['the beginning', [{ currentTime: 20, duration: 600 }], 'leave'],
  ['the beginning, then a level', [{ currentTime: 20, duration: 600 }, { currentVolume: 1 }], 'leave'],
  ['45 seconds', [{ currentTime: 45, duration: 600 }], 'keep'],
  ['25 seconds before the end', [{ currentTime: 575, duration: 600 }], 'remove'],
  ['the end, then the beginning again', [{ currentTime: 600, duration: 600 }, { currentTime: 5, duration: 600 }], 'remove'],
  ['a length that the page does not know', [{ currentTime: 45, duration: 0 }], 'keep'],
])('a film left after %s', (_name, reports, outcome) => {
  // Folding starts from undefined, so an empty list hands `onLeaving` undefined, which means
  // leave.
  expect(onLeaving(reports.map(readPlayerMessage).reduce(followPlace, undefined as ReturnType<typeof followPlace>))).toBe(outcome);
});

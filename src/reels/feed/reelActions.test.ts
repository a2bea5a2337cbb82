/*
 * Checks which actions a reel offers under the customer's and the maker's switches, and the exact
 * text that is sent when it is shared.
 */
import { expect, it } from 'vitest';
import { reelActions, reelMessage } from './reelActions';

const donation = [{ _id: 'd1', amount: 50 }];

// Each row gives a name, the customer's switches, the reel and the expected actions. Joined into
// one string, they test the order too.
it.each([
  ['no switches', undefined, { donation }, 'views likes comments share donation'],
  ['nothing to donate', undefined, { donation: [] }, 'views likes comments share'],
  ['saving switched on', { save: true }, {}, 'views likes save comments share'],
  ['saving switched on, but not for this one', { save: true }, { reelConfig: { save: false } }, 'views likes comments share'],
  ['switched off by the maker', { likes: true }, { reelConfig: { likes: false, share: false } }, 'views comments'],
  [
    'switched off by the customer',
    { views: false, comments: false, donation: false },
    { donation, reelConfig: { views: true } },
    'likes share',
  ],
])('%s', (_name, app, reel, actions) => {
  expect(reelActions(app, reel).join(' ')).toBe(actions);
});

it('sends the link between the title and the words', () => {
  const reel = { _id: 'r1', title: 'My Reel!' };
  // The address ends in a slash, and the link must not double it.
  const app = { url: 'https://vantor.example/', name: 'Vantor' };
  expect(reelMessage(app, reel)).toBe(
    'My Reel!. \r\n\nhttps://vantor.example/reels/my-reel/r1 \r\n\n\n Enjoy Latest, Trending & Viral Short Videos on *Vantor*',
  );
  // This title leaves nothing for the address, so a dash takes its place.
  expect(reelMessage({ ...app, words: 'Look!' }, { _id: 'r2', title: 'बारिश' })).toMatch(/\/reels\/-\/r2 \r\n\n\n Look!$/);
});

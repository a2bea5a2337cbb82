/*
 * Checks both directions of the quiz's messages: who plays, and what is to be shared.
 */
import { expect, it } from 'vitest';
import { quizMessage, sharedText } from './quizMessages';

/**
 * Quotes, a line break and a backslash would spoil JSON that was joined by hand.
 */
const user = { _id: 'u1', name: 'Asha "the\nfox" \\ Rao', mobile: '99', email: 'a@example.com' } as never;
/**
 * The default applies only to undefined, so an explicit null arrives as a missing token.
 */
const of = (who: object | null, token: string | null = 'secret') =>
  quizMessage({ appId: 'app', user: who as never, token, platform: 'android' });

it('tells the quiz who plays, with everything as it is stored', () => {
  expect(JSON.parse(of(user)!)).toEqual({
    type: 'QUIZ',
    data: { yoxId: 'app', userId: 'u1', user: 'Asha "the\nfox" \\ Rao', authorization: 'secret', platform: 'android' },
  });
  // An empty name gives way to the mobile number, and the number 99 is sent as the text '99'.
  expect(JSON.parse(of({ _id: 'u1', name: '', mobile: 99 })!).data.user).toBe('99');
  expect([of(null), of({ _id: 'u1' }), of(user, null)]).toEqual([undefined, undefined, undefined]);
});

// A SHARE without usable text falls back to the app's address; anything else shares nothing.
it.each([
  ['{"type":"SHARE","payload":"7 of 10"}', '7 of 10'],
  [{ type: 'SHARE', payload: '7 of 10' }, '7 of 10'],
  ['{"type":"SHARE","payload":""}', 'https://tv.example'],
  ['{"type":"SHARE","payload":{"a":1}}', 'https://tv.example'],
  ['{"type":"QUIZ"}', undefined],
  ['hello', undefined],
  ['null', undefined],
  [undefined, undefined],
])('%j shares %s', (said, text) => expect(sharedText(said, 'https://tv.example')).toBe(text));

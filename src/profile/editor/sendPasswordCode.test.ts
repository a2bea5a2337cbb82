/*
 * Checks where a password code is sent, using a back end that answers each name with the id of the
 * account it belongs to. A name counts only if that id is the viewer's own; otherwise the next one
 * is tried. The number of requests is checked too, because each attempt sends another one.
 */
import { expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { sendPasswordCode } from './sendPasswordCode';

const CODE = 'POST ott/users/v2/auth';
/**
 * A name that is not listed here is answered with the id "new", as for 9898989898: that attempt
 * doesn't match asha, so her address is asked second, which makes two requests.
 */
const owners: Record<string, string> = { 'asha@example.com': 'asha', '9090909090': 'asha', 'ravi@example.com': 'ravi' };

it.each([
  ['the name that the account was proved by', { username: '9090909090', email: 'asha@example.com' }, false, '9090909090', 1],
  ['her number, where the back end tells no name', { mobile: '9090909090', email: 'asha@example.com' }, false, '9090909090', 1],
  ["her address, and not a stranger's number", { mobile: '9898989898', email: 'asha@example.com' }, false, 'asha@example.com', 2],
  ['her address, where codes go by e-mail', { username: '9090909090', email: 'asha@example.com' }, true, 'asha@example.com', 1],
  ['nowhere without one', { username: '9090909090' }, true, undefined, 0],
  ["nowhere with somebody else's", { username: '9090909090', email: 'ravi@example.com' }, true, undefined, 1],
])('the code for a new password goes to %s', async (_where, names, isByMail, to, asked) => {
  const sent = await answerWith({
    [CODE]: ({ username }: { username: string }) => ({ _id: owners[username] ?? 'new', loginMethod: 'loginWithPassword' }),
  });
  expect(await sendPasswordCode({ _id: 'asha', ...names }, isByMail)).toBe(to);
  expect(sent.filter(({ name }) => name === CODE)).toHaveLength(asked);
});

// A refusal by the back end must reject, not resolve with undefined, which the caller would report
// as a missing address.
it('trouble is not taken for an account without an address', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  await answerWith({ [CODE]: 500 });
  await expect(sendPasswordCode({ _id: 'asha', email: 'asha@example.com' }, true)).rejects.toThrow();
});

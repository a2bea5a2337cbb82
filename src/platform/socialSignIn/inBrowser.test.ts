/*
 * Plays the provider's part in the browser sign-in. A replaced `window.open` records the address
 * it is given, and `answer` posts a reply on the channel named after the `state` in that address.
 * So a choice has to be started before it can be answered.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { socialSignIn } from '.';
import type { Provider } from './contract';

/** The window that the provider gets, and what it was asked there. */
const provider = { closed: false, asked: new URLSearchParams() };
const blocked = { is: false };
const onLook = vi.fn();

const choose = (name: Provider['name'], signal = new AbortController().signal) =>
  socialSignIn.chooseAccount({ name, clientId: 'app-1', page: '/provider?theme=dark' }, { signal, onLook });
const answer = (text: string) => {
  const channel = new BroadcastChannel(`sign-in ${provider.asked.get('state')}`);
  channel.postMessage(text);
  setTimeout(() => channel.close(), 50);
};

beforeEach(() => {
  onLook.mockClear();
  blocked.is = false;
  vi.stubGlobal('document', { hasFocus: () => true });
  Object.assign(window, {
    // Null is what a browser returns for a window it blocks. Otherwise the one shared object is
    // opened anew, with the query of the latest address.
    open: (address: URL) => (blocked.is ? null : Object.assign(provider, { closed: false, asked: address.searchParams })),
  });
});

it.each([
  ['google', 'id_token=g&access_token=f', 'g'],
  ['facebook', 'id_token=g&access_token=f', 'f'],
  ['google', 'error=access_denied', undefined],
] as const)('%s answers "%s"', async (name, text, token) => {
  // `chooseAccount` opens the window and its channel before it first waits, so both are there as
  // soon as this returns.
  const chosen = choose(name);
  expect(Object.fromEntries(provider.asked)).toMatchObject({
    theme: 'dark',
    client_id: 'app-1',
    redirect_uri: 'http://localhost:4000/signed-in.html',
  });
  answer(text);
  expect(await chosen).toBe(token);
});

it('a failure of the provider is none of the viewer’s, and neither is a window that does not open', async () => {
  const chosen = choose('google');
  answer('error=server_error');
  await expect(chosen).rejects.toThrow('server_error');
  blocked.is = true;
  await expect(choose('google')).rejects.toThrow('no window');
});

it('whoever is back without an answer is told of, and nobody waits any more once they have given up', async () => {
  const control = new AbortController();
  const chosen = choose('google', control.signal);
  // The first look comes after 500 ms. The window is still open then, so the viewer doesn't count
  // as back.
  await vi.waitFor(() => expect(onLook.mock.calls).toEqual([[false]]));
  provider.closed = true;
  await vi.waitFor(() => expect(onLook).toHaveBeenCalledWith(true));
  control.abort();
  expect(await chosen).toBeUndefined();
  onLook.mockClear();
  // Longer than the 500 ms between two looks, so a timer that was left running would show up here.
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(onLook).not.toHaveBeenCalled();
});

import type { Provider, SocialSignIn, Waiting } from './contract';

/** What each provider is asked for: OpenID's token tells who it is, the other opens the account's profile. */
const WANTED = {
  google: { response_type: 'id_token', scope: 'openid email profile', prompt: 'select_account' },
  facebook: { response_type: 'token', scope: 'public_profile,email', auth_type: 'reauthenticate' },
} satisfies Record<Provider['name'], object>;

const TOKEN = { google: 'id_token', facebook: 'access_token' } satisfies Record<Provider['name'], string>;
const SIZE = 'popup,width=480,height=680';
const LOOK = 500;

const secret = () => crypto.getRandomValues(new Uint32Array(4)).join('');

/**
 * What the provider's window comes back with. It returns to a page of ours, which passes the answer on by a channel:
 * providers cut the tie between their window and the one that opened it. From then on it seems to be closed, so that nobody
 * can tell whether an answer is still to come.
 */
function answerOf(opened: Window, state: string, { signal, onLook }: Waiting): Promise<URLSearchParams | undefined> {
  return new Promise((resolve) => {
    const channel = new BroadcastChannel(`sign-in ${state}`);
    const end = (answer?: URLSearchParams) => {
      clearInterval(watch);
      channel.close();
      resolve(answer);
    };
    const watch = setInterval(() => onLook(opened.closed && document.hasFocus()), LOOK);
    channel.onmessage = ({ data }) => {
      onLook(false);
      end(new URLSearchParams(String(data)));
    };
    signal.addEventListener('abort', () => end());
  });
}

export const socialSignIn: SocialSignIn = {
  offers: ({ page }) => Boolean(page),
  async chooseAccount({ name, clientId, page }, waiting) {
    const [state, nonce] = [secret(), secret()];
    const address = new URL(page, window.location.origin);
    const asked = { client_id: clientId, redirect_uri: `${window.location.origin}/signed-in.html`, state, nonce, ...WANTED[name] };
    for (const [key, value] of Object.entries(asked)) address.searchParams.set(key, value);

    const opened = window.open(address, 'sign-in', SIZE);
    if (!opened) throw new Error('The browser opens no window for the provider.');
    const answer = await answerOf(opened, state, waiting);
    if (!answer || answer.get('error') === 'access_denied') return undefined;
    const token = answer.get(TOKEN[name]);
    if (!token) throw new Error(`The provider answered: ${answer.get('error') ?? 'nothing'}`);
    return token;
  },
};

/*
 * Connects the app with the page that frames it or that its server wrote, through window messages,
 * the address and an element of the document. What is taken is removed at once, so a second call
 * finds nothing.
 */
import type { HostPage } from './contract';

const originOf = (origin: string) => origin || window.location.origin;

export const hostPage = {
  isAround: () => window.parent !== window,
  announcesUser: () => new URLSearchParams(window.location.search).has('ssoEnabled'),
  listen: (known, onMessage) =>
    window.addEventListener('message', ({ data, origin, source }) => {
      // A page without a frame is its own parent, so its own messages are left out too.
      if (origin === originOf(known) && source === window.parent && source !== window) onMessage(data);
    }),
  answer: (origin, message) => window.parent.postMessage(message, originOf(origin)),
  takeSignIn() {
    const element = document.getElementById('url-login');
    element?.remove();
    // Without the element, or with either value empty, there is no sign-in.
    const { username, ticket } = element?.dataset ?? {};
    return username && ticket ? { username, ticket } : undefined;
  },
  takeSignOn() {
    const address = new URL(window.location.href);
    const [code, state] = ['code', 'state'].map((name) => address.searchParams.get(name));
    // Other pages may have a code of their own; a sign-on's comes with the state that it was asked with.
    if (!code || !state) return undefined;
    for (const name of ['code', 'state', 'session_state', 'iss']) address.searchParams.delete(name);
    // Changes the address without loading the page again, and keeps the state that the history
    // holds for this entry.
    window.history.replaceState(window.history.state, '', address);
    return { code, state };
  },
  leaveFor: (address, inPlace) => (inPlace ? window.location.replace(address) : window.location.assign(address)),
} satisfies HostPage;

import type { HostPage } from './contract';

const originOf = (origin: string) => origin || window.location.origin;

export const hostPage = {
  announcesUser: () => new URLSearchParams(window.location.search).has('ssoEnabled'),
  listen: (known, onMessage) =>
    window.addEventListener('message', ({ data, origin, source }) => {
      if (origin === originOf(known) && source === window.parent && source !== window) onMessage(data);
    }),
  answer: (origin, message) => window.parent.postMessage(message, originOf(origin)),
  takeSignIn() {
    const element = document.getElementById('url-login');
    element?.remove();
    const { username, ticket } = element?.dataset ?? {};
    return username && ticket ? { username, ticket } : undefined;
  },
  leaveFor: (address) => window.location.assign(address),
} satisfies HostPage;

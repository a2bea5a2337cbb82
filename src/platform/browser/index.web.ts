import type { Browser } from './contract';

export const browser = {
  async open(address) {
    // A mail or phone address opens its program; in a tab of its own it would leave an empty one behind.
    if (/^https?:/i.test(address)) window.open(address, '_blank', 'noopener,noreferrer');
    else window.location.assign(address);
  },
} satisfies Browser;

import { clipboard } from '../clipboard';
import type { Share, ShareTarget } from './contract';
import { withLink } from './withLink';

const PAGES: Record<ShareTarget, string> = {
  whatsapp: 'https://wa.me/?text=',
  telegram: 'https://t.me/share/url?url=',
};

export const share: Share = {
  async open(shared) {
    const { message, url, title } = shared;
    // Desktop browsers often have no sheet.
    if (!navigator.share) {
      await clipboard.copy(url ?? message);
      return 'copied';
    }
    try {
      // Receivers put the text before the link, so a text that is the link would show it twice.
      await navigator.share({ title, url, ...(message !== url && { text: message }) });
      return 'shared';
    } catch (error) {
      if ((error as Error).name === 'AbortError') return 'cancelled';
      throw error;
    }
  },
  async sendTo(target, shared) {
    window.open(PAGES[target] + encodeURIComponent(withLink(shared)), '_blank', 'noopener,noreferrer');
  },
};

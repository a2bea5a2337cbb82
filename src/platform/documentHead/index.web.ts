/*
 * Brings the head's tags in line with the given list, reusing those that exist.
 */
import type { DocumentHead } from './contract';

export const documentHead = {
  setMeta(tags, titleId) {
    const canonical = document.head.querySelector<HTMLLinkElement>('link[rel=canonical]');
    // For "ferry" a link to /content/ferry/v-ferry-x stays; without a title id any link goes.
    if (canonical && !(titleId && canonical.href.includes(titleId))) canonical.remove();
    tags.forEach(({ kind, name, content }, index) => {
      // The page came with some of them.
      const known = document.head.querySelector<HTMLMetaElement>(`meta[${kind}="${name}"]`);
      // An empty text counts as none, too.
      if (!content) return known?.remove();
      const tag = known ?? document.createElement('meta');
      tag.id = `meta-${index}`;
      tag.setAttribute(kind, name);
      tag.content = content;
      if (!known) document.head.append(tag);
    });
  },
} satisfies DocumentHead;

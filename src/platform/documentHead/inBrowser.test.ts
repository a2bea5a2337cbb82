/*
 * Runs `setMeta` against a small imitation of a page's head, a list of tags that are found by
 * their exact selector. Every test starts with a description, a preview image and a canonical link
 * to the title "ferry".
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { documentHead } from '.';

/** The head of a page, as far as it is asked for its tags. */
class Tag {
  id = '';
  content = '';
  href = '';
  constructor(public selector = '') {}
  /**
   * Naming a new tag gives it the selector by which the next call finds it; without that, a second
   * round would add it again.
   */
  setAttribute = (kind: string, name: string) => void (this.selector = `meta[${kind}="${name}"]`);
  remove = () => void tags.splice(tags.indexOf(this), 1);
}
let tags: Tag[];
const says = () => Object.fromEntries(tags.map(({ selector, content, href }) => [selector, content || href]));

beforeEach(() => {
  tags = ['meta[name="description"]', 'meta[property="og:image"]', 'link[rel=canonical]'].map((selector) => new Tag(selector));
  tags[2]!.href = 'https://tv.example/content/ferry/v-ferry-x';
  vi.stubGlobal('document', {
    createElement: () => new Tag(),
    head: {
      querySelector: (selector: string) => tags.find((tag) => tag.selector === selector) ?? null,
      append: (tag: Tag) => void tags.push(tag),
    },
  });
});
afterEach(() => void vi.unstubAllGlobals());

it('each tag is there once and says what is shown now; one without words goes', () => {
  // The second round must change the tags of the first, not add to them. The link stays, as its
  // address contains "ferry".
  for (const content of ['It sails.', 'It sails at nine.']) {
    documentHead.setMeta(
      [
        { kind: 'name', name: 'description', content },
        { kind: 'property', name: 'og:title', content: 'Night Ferry' },
        { kind: 'property', name: 'og:image', content: undefined },
      ],
      'ferry',
    );
  }
  expect(says()).toEqual({
    'meta[name="description"]': 'It sails at nine.',
    'link[rel=canonical]': 'https://tv.example/content/ferry/v-ferry-x',
    'meta[property="og:title"]': 'Night Ferry',
  });
});

// "salt" is not in the link's address, and without a title no link is kept.
it.each(['salt', undefined])('the address that the page came with goes once %s is shown', (titleId) => {
  documentHead.setMeta([], titleId);
  expect(says()).not.toHaveProperty('link[rel=canonical]');
});

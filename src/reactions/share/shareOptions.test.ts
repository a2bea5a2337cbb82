/*
 * Compares whole results of shareOptionsGenerator for one app and one item. The table takes each
 * kind, and the call without a kind, through address and text together. The two tests after it
 * vary the item's own words, the theme's words, the bare-link setting and the script of the title.
 */
import { expect, it } from 'vitest';
import { shareOptionsGenerator, type ShareKind } from './shareOptions';

const app = { url: 'https://lumen.example/', name: 'Lumen' };
/**
 * The punctuation and capitals stay in the shared text, while the address gets `hello-world`.
 */
const item = { key: 'v-A1-P9', title: 'Hello, World!' };

it.each<[ShareKind | undefined, string, string]>([
  [
    'isVideo',
    '/content/hello-world/v-A1-P9',
    'Hello, World!. \n\n Enjoy Exclusive *Lumen* Originals With Popular Movies, Web-Series & Songs. \n',
  ],
  // A news item's own page: the older form of the address would open a page of texts.
  ['isNews', '/content/hello-world/v-A1-P9', 'Hello, World!. \n\n Enjoy Latest Trending News, Viral News Today on *Lumen* \n'],
  ['isAudio', '/music/hello-world/v-A1-P9', 'Hello, World! \n\n Come join me on *Lumen* to listen Top Trending Songs. \r\n\n'],
  [
    'isLiveStream',
    '/live-stream?title=hello-world&id=v-A1-P9',
    'Hello, World! \n\n Come join me on *Lumen* to listen Top Trending Songs. \r\n\n',
  ],
  ['isBook', '/book/hello-world/v-A1-P9', 'Hello, World! \n\n Come join me on *Lumen* to read this book. \r\n\n'],
  [undefined, '', 'Enjoy Exclusive *Lumen* Originals With Popular Movies, Web-Series & Songs On :\r\r'],
])('%s', (kind, path, title) => {
  // The app's address ends with a slash and this one does not: the generator cuts it, so no path
  // begins with two.
  const link = `https://lumen.example${path}`;
  expect(shareOptionsGenerator(app, kind, item)).toEqual({ message: link, url: link, title });
});

it('takes the words of the item, then those of the theme, also when these are empty', () => {
  // Gives back the text alone, for one pair of item words and theme words.
  const titled = (custom: string | undefined, alias?: string) =>
    shareOptionsGenerator({ ...app, alias: { videoShareDescription: alias } }, 'isVideo', { ...item, customShareMessage: custom }).title;
  expect(titled('Watch this', 'See')).toBe('Hello, World!. \n\n Watch this \n');
  // Blanks alone count as no words, so the theme's are taken.
  expect(titled('  ', 'See')).toBe('Hello, World!. \n\n See \n');
  // An empty string is still the theme's choice: only an undefined one would bring the built-in
  // sentence.
  expect(titled(undefined, '')).toBe('Hello, World!. \n\n  \n');
});

it('shares the bare link where the theme wants it, and a link that opens for every script', () => {
  expect(shareOptionsGenerator({ ...app, shareOnlyUrl: true }, 'isBook', item)).toEqual({
    message: 'https://lumen.example/book/hello-world/v-A1-P9',
  });
  // Without a kind the setting is not looked at, and the title is still there.
  expect(shareOptionsGenerator({ ...app, shareOnlyUrl: true }).title).toContain('Lumen');
  // Nothing is left of this title for the address, so a hyphen keeps its place before the key.
  expect(shareOptionsGenerator(app, 'isVideo', { key: 'v-A1-P9', title: 'अमर प्रेम' }).url).toBe('https://lumen.example/content/-/v-A1-P9');
});

/*
 * Tests the browser's version with a made-up Ionicons family: a small font with one icon and a
 * whole font with two. The mocked loader notes the fonts' names, so that the list shows what was
 * loaded and how often.
 */
import { expect, it, vi } from 'vitest';

const loaded = vi.hoisted((): string[] => []);
vi.mock('../fonts', () => ({ fonts: { load: async (name: string) => void loaded.push(name) } }));
vi.mock('virtual:icons/Ionicons', () => ({
  named: [{ name: 'few', file: 'few.woff2', codes: { heart: 65 } }],
  names: { like: 'heart' },
  whole: async () => ({ default: [{ name: 'all', file: 'all.woff2', codes: { heart: 65, star: 66 } }] }),
}));

import { iconFonts } from '.';

const sign = (iconName: string, name = '') => ({ iconName, name });

it('icons of the app come in a small font, once; a customer’s own need the whole family', async () => {
  expect(iconFonts.here('Ionicons', sign('heart'))).toBeUndefined();
  await iconFonts.ready('Ionicons');
  await iconFonts.ready('Ionicons');
  const heart = { fontFamily: 'few', character: 'A' };
  // Both ways lead to code 65, "A": by the glyph itself, or by "like", which the names turn into
  // "heart".
  expect([iconFonts.here('Ionicons', sign('heart')), iconFonts.here('Ionicons', sign('', 'like'))]).toEqual([heart, heart]);
  // glyphOf would say "star", but the small font answers first.
  expect(await iconFonts.load('Ionicons', sign('', 'like'), async () => 'star')).toEqual(heart);
  expect(loaded).toEqual(['few']);
  expect(await iconFonts.load('Ionicons', sign('star'), async () => 'star')).toEqual({ fontFamily: 'all', character: 'B' });
  expect(await iconFonts.load('Ionicons', sign('none'), async () => 'none')).toBeUndefined();
  expect(loaded).toEqual(['few', 'all']);
});

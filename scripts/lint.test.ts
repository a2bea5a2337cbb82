/*
 * Tests the two finders that lintHouse uses on source texts: questions about the window that come
 * too early, and memo components that reach useEffectEvent. Both are given short texts as strings,
 * so no files are needed.
 */
import { expect, it } from 'vitest';

const { windowQuestions } = await import('./windowQuestions.mjs' as string);
const { forgetfulMemos } = await import('./forgetfulMemos.mjs' as string);

// A callback of `map` runs at once and counts with the code around it. A press handler, or a
// function that is only defined, asks later and is not reported.
it.each([
  ['const isWide = PlatformUtility.isDesktopWeb();', 'loading'],
  ['const sizes = [1, 2].map((size) => size * window.innerWidth);', 'loading'],
  ['export function Card() { return PlatformUtility.select({ web: 1 }); }', 'drawing'],
  ['const Card = memo(() => windowWidth());', 'drawing'],
  ['function useCard() { return useMemo(() => windowWidth(), []); }', 'drawing'],
  ['function Card() { return { onPress: () => PlatformUtility.isDesktopWeb() }; }', undefined],
  ['const cardWidth = () => windowWidth();', undefined],
])('whoever asks too early for the form of a window hears of it: %s', (text, when) => {
  expect(windowQuestions('card.tsx', text).map((found: { when: string }) => found.when)).toEqual(when ? [when] : []);
});

it('a component that would call an old handler for good is found, also through a hook of another file', () => {
  const hook = 'export function usePress() {\n  return useEffectEvent(press);\n}';
  const card = (name: string, used: string) => `import x from 'x';\nexport const ${name} = memo(function () {\n  ${used}();\n});`;
  // The hook comes last, so it has to be known before the components are judged. `useRow` is
  // declared nowhere and leads to no `useEffectEvent`, so `Row` is not reported.
  expect(forgetfulMemos([card('Card', 'usePress'), card('Row', 'useRow'), hook])).toEqual([{ name: 'Card', hook: 'usePress' }]);
});

/*
 * Checks the platform questions and select on utilities built with a given name and width, so no
 * real window is needed.
 */
import { expect, it } from 'vitest';
import { createPlatformUtility } from './PlatformUtility';

it('follows the width of a web window, and takes exactly 500 for a desktop', () => {
  // The width is passed as a function and read at each question, so the same utility changes its
  // answers once this variable does.
  let width = 499;
  const { isMobileWeb, isDesktopWeb, isMobile } = createPlatformUtility('web', () => width);
  expect([isMobileWeb(), isDesktopWeb(), isMobile()]).toEqual([true, false, true]);
  width = 500;
  expect([isMobileWeb(), isDesktopWeb(), isMobile()]).toEqual([false, true, false]);
});

// At 400 wide the web takes "mobileWeb", then "default", then "web". The android row shows that a
// present key holding undefined still beats the default.
it.each([
  ['web', 1000, { web: 'w', default: 'd' }, 'w'],
  ['web', 400, { web: 'w', default: 'd' }, 'd'],
  ['web', 400, { web: 'w', mobileWeb: 'm', default: 'd' }, 'm'],
  ['web', 400, { web: 'w' }, 'w'],
  ['android', 400, { android: undefined, default: 'd' }, undefined],
  ['ios', 400, { android: 'a', default: 'd' }, 'd'],
] as const)('on %s, %i wide, %o gives %s', (name, width, choices, expected) => {
  expect(createPlatformUtility(name, () => width).select<string>(choices)).toBe(expected);
});

it('a phone is one phone, and never a desktop', () => {
  const answers = (['android', 'ios', 'web'] as const).map((name) => {
    // The width of 1000 would make a web window a desktop, but leaves phones unaffected.
    const { isAndroid, isIOS, isNative, isWeb, isDesktopWeb } = createPlatformUtility(name, () => 1000);
    return [isAndroid(), isIOS(), isNative(), isWeb(), isDesktopWeb()];
  });
  expect(answers).toEqual([
    [true, false, true, false, false],
    [false, true, true, false, false],
    [false, false, false, true, true],
  ]);
});

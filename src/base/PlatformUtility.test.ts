import { expect, it } from 'vitest';
import { createPlatformUtility } from './PlatformUtility';

it('counts a web window of exactly 500 as neither phone nor desktop', () => {
  const { isMobileWeb, isDesktopWeb, isMobile } = createPlatformUtility('web', 500);
  expect([isMobileWeb(), isDesktopWeb(), isMobile()]).toEqual([false, false, false]);
});

it.each([
  ['web', 1000, { web: 'w', default: 'd' }, 'w'],
  ['web', 400, { web: 'w', default: 'd' }, 'd'],
  ['web', 400, { web: 'w', mobileWeb: 'm', default: 'd' }, 'm'],
  ['web', 400, { web: 'w' }, 'w'],
  ['android', 400, { android: undefined, default: 'd' }, undefined],
  ['ios', 400, { android: 'a', default: 'd' }, 'd'],
] as const)('on %s, %i wide, %o gives %s', (name, width, choices, expected) => {
  expect(createPlatformUtility(name, width).select<string>(choices)).toBe(expected);
});

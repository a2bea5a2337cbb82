/*
 * Checks two choices as tables: the header name that chooseHeader gives for a platform and theme,
 * and the logo address that LogoConfigUtility gives for a configuration. Each row runs as a test
 * of its own, on platforms built from a system name and a fixed width.
 */
import { expect, it } from 'vitest';
import { createPlatformUtility } from '../../base/PlatformUtility';
import { chooseHeader } from './chooseHeader';
import { LogoConfigUtility } from './LogoConfigUtility';

/**
 * The phone and the narrow browser have the same width, so rows that differ between them do so by
 * platform alone.
 */
const phone = createPlatformUtility('android', () => 390);
const narrow = createPlatformUtility('web', () => 390);
const desktop = createPlatformUtility('web', () => 1280);

// A 9 on the phone is cut to 6, while a 6 on the desktop is cut to 5, as the list ends one earlier
// there. The text 'none' becomes NaN and then 0. A native phone ignores webHeader; browsers fall
// back from one number to the other.
it.each([
  [phone, { mobileHeader: 3, webHeader: 1 }, 'Header3'],
  [phone, { mobileHeader: 9 }, 'Header6'],
  [phone, { mobileHeader: -1 }, 'Header0'],
  [phone, {}, 'Header0'],
  [phone, { mobileHeader: 'none' }, 'Header0'],
  [phone, { mobileHeader: '3' }, 'Header3'],
  [phone, { webHeader: 4 }, 'Header0'],
  [phone, { mobileHeader: 2, sidebar: true }, 'Header2'],
  [narrow, { mobileHeader: 2, webHeader: 4 }, 'Header2'],
  [narrow, { webHeader: 4 }, 'Header4'],
  [narrow, { switchers: true, sidebar: true }, 'Header7'],
  [desktop, { webHeader: 6 }, 'Header5'],
  [desktop, { mobileHeader: 2 }, 'Header2'],
  [desktop, { webHeader: 1, mobileHeader: 2 }, 'Header1'],
  [desktop, { switchers: true }, 'Header7'],
  [desktop, { switchers: true, sidebar: true, webHeader: 1 }, 'DefaultHeader'],
])('chooses by platform and theme (%#)', (platform, theme, expected) => {
  expect(chooseHeader(theme as object, platform)).toBe(expected);
});

const logos = { logo1: 'one', logo2: 'two', insideWebAppCustomLogo: 'custom' };
it.each([
  ['a phone has that of its type', false, { ...logos, logoType: '2' }, 'two'],
  ['without a type it has none here', false, logos, undefined],
  ['a desktop has one of its own', true, { ...logos, logoType: 1 }, 'inside'],
  ['or a custom one, when that is switched on', true, { ...logos, isShowInsideWebAppOnly: true }, 'custom'],
])('which logo: %s', (_what, isDesktop, logoConfig, expected) => {
  // No row expects 'usual': without a type the result is undefined, not logoUrl.
  const configuration = { insideWebAppLogo: 'inside', logoUrl: 'usual' };
  expect(LogoConfigUtility.getLogoUri({ configuration, themeConfig: { logoConfig } as never }, isDesktop)).toBe(expected);
});

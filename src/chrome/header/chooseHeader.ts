import type { createPlatformUtility } from '../../base/PlatformUtility';
import type { ThemeConfig } from '../../services/records';

const NUMBERED = ['Header0', 'Header1', 'Header2', 'Header3', 'Header4', 'Header5', 'Header6'] as const;

export type HeaderName = (typeof NUMBERED)[number] | 'DefaultHeader' | 'Header7';

type Platform = Pick<ReturnType<typeof createPlatformUtility>, 'isMobile' | 'isNative' | 'isMobileWeb' | 'isDesktopWeb'>;
type Choices = Pick<ThemeConfig, 'sidebar' | 'switchers' | 'mobileHeader' | 'webHeader'>;

/** The top bar of the home and channel screens. A number past the end takes the last one. */
export function chooseHeader({ sidebar, switchers, mobileHeader, webHeader }: Choices, platform: Platform): HeaderName {
  if (platform.isDesktopWeb() && sidebar) return 'DefaultHeader';
  if (switchers) return 'Header7';

  // The last one is made for narrow windows.
  const last = NUMBERED.length - (platform.isMobile() ? 1 : 2);
  const given = platform.isNative() ? mobileHeader : platform.isMobileWeb() ? (mobileHeader ?? webHeader) : (webHeader ?? mobileHeader);
  // Customers' numbers also come as texts.
  const number = Math.floor(Number(given)) || 0;
  return NUMBERED[Math.min(Math.max(number, 0), last)]!;
}

import type { createPlatformUtility } from '../../base/PlatformUtility';
import type { ThemeConfig } from '../../services/records';

export type BannerName = 'Banner0' | 'Banner1' | 'Banner2' | 'Banner3' | 'Banner4' | 'CreatorBanner0' | 'CreatorBanner1';

type Platform = Pick<ReturnType<typeof createPlatformUtility>, 'isMobileWeb' | 'isDesktopWeb'>;
type Theme = Pick<ThemeConfig, 'playerPage' | 'playerPageForWeb' | 'creatorMode' | 'creatorType'>;

const BANNERS = ['Banner0', 'Banner1', 'Banner2', 'Banner3', 'Banner4'] as const;

/** The top of a content page, as the theme wants it. A number that names none means the usual one. */
export function chooseBanner(theme: Theme, platform: Platform): BannerName {
  if (theme.creatorMode) {
    return platform.isMobileWeb() || Number(theme.creatorType) === 1 ? 'CreatorBanner1' : 'CreatorBanner0';
  }
  const number = platform.isDesktopWeb() ? (theme.playerPageForWeb ?? theme.playerPage) : theme.playerPage;
  return BANNERS[number ?? 4] ?? 'Banner4';
}

import { useIsDesktop, usePlatform } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { BannerProps } from './BannerProps';
import { chooseBanner } from './chooseBanner';
import { DesktopBanner } from './DesktopBanner';
import { LAYOUTS } from './layouts';
import { MobileBanner } from './MobileBanner';

/** The top of a content page: the item's picture, what is to be said about it, and what can be done with it. */
export function Banner(props: BannerProps) {
  const isDesktop = useIsDesktop();
  const banner = chooseBanner(useThemeConfig(), usePlatform());
  const layout = LAYOUTS[banner];
  const picture = layout.previews && props.content.isPortrait ? 'vertical' : layout.picture;
  const Frame = isDesktop ? DesktopBanner : MobileBanner;
  return <Frame {...props} banner={banner} layout={{ ...layout, picture }} />;
}

import { PlatformUtility } from '../base/PlatformUtility';
import { DownloadBanner } from '../chrome/tabs/DownloadBanner';
import { TabBar, type TabBarProps } from '../chrome/tabs/TabBar';
import { Contained } from '../component/UI/Contained';
import { useBottomBarHidden } from '../core/hooks/barVisibility';
import { useThemeConfig } from '../core/hooks/ThemeHooks';

/**
 * What stands under every screen, in one column: the tabs and, in a phone's browser, the offer of the app. The screens
 * get what is left; none needs to know how high it is.
 */
export function Foot({ routes, tabs }: TabBarProps) {
  const { bottomNavigation, showDownloadButton } = useThemeConfig();
  const isHidden = useBottomBarHidden();
  if (isHidden || bottomNavigation === false || !tabs.length) return null;
  return (
    <>
      <Contained of={tabs}>
        <TabBar routes={routes} tabs={tabs} />
      </Contained>
      {PlatformUtility.isMobileWeb() && showDownloadButton.bottom && <DownloadBanner />}
    </>
  );
}

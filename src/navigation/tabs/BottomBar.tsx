import { PlatformUtility } from '../../base/PlatformUtility';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { DownloadBanner } from './DownloadBanner';
import { TabBar, type TabBarProps } from './TabBar';

/** The tab bar and, in a phone's browser, the offer of the app below it. */
export function BottomBar(props: TabBarProps) {
  const { showDownloadButton } = useThemeConfig();
  return (
    <>
      <TabBar {...props} />
      {PlatformUtility.isMobileWeb() && showDownloadButton.bottom && <DownloadBanner />}
    </>
  );
}

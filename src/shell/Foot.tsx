import { PlatformUtility } from '../base/PlatformUtility';
import { DownloadBanner } from '../chrome/tabs/DownloadBanner';
import { TabBar, type TabBarProps } from '../chrome/tabs/TabBar';
import { Contained } from '../component/UI/Contained';
import { loadedPart } from '../component/UI/loadedScreen';
import { useDataContext } from '../core/context/DataContext';
import { useIsDesktop } from '../core/form';
import { useBottomBarHidden } from '../core/hooks/barVisibility';
import { useThemeConfig } from '../core/hooks/ThemeHooks';

const MiniAudioPlayer = loadedPart(() => import('../audio/MiniAudioPlayer'));

/**
 * What stands under every screen, in one column: the music that plays, the tabs and, in a phone's browser, the offer of
 * the app. The screens get what is left; none needs to know how high it is.
 */
export function Foot(props: TabBarProps) {
  const track = useDataContext(({ selectedTrack }) => selectedTrack);
  return (
    <>
      {Boolean(track) && (
        <Contained of={track}>
          <MiniAudioPlayer />
        </Contained>
      )}
      <Tabs {...props} />
    </>
  );
}

function Tabs({ routes, tabs, settled }: TabBarProps) {
  const isDesktop = useIsDesktop();
  const { bottomNavigation, showDownloadButton } = useThemeConfig();
  const isHidden = useBottomBarHidden();
  if (isHidden || bottomNavigation === false || !tabs.length) return null;
  return (
    <>
      <Contained of={tabs}>
        <TabBar routes={routes} tabs={tabs} settled={settled} />
      </Contained>
      {!isDesktop && PlatformUtility.isWeb() && showDownloadButton.bottom && <DownloadBanner />}
    </>
  );
}

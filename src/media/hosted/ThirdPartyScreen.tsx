/*
 * Shows one hosted page inside the app. Whether the screen is seen and whether the visitor has
 * agreed decide together what is drawn: nothing while it is out of sight, then the question or the
 * page.
 */
import { useState } from 'react';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { useIsSeen } from '../../core/data/useIsSeen';
import { useAlias, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { getHostedPage } from '../hostedApps';
import { OutsidePage } from './OutsidePage';
import { RedirectQuestion } from './RedirectQuestion';

/** The one page that the theme names. It loads afresh, and is asked about again, each time that the screen is shown. */
export default function ThirdPartyScreen() {
  const { urls, iframeScreenConfig } = useThemeConfig();
  const alias = useAlias();
  const isSeen = useIsSeen();
  const [isConfirmed, setIsConfirmed] = useState(false);
  // Set while rendering, so the consent is gone before the screen can be seen again. The test of
  // isConfirmed keeps this from repeating.
  if (!isSeen && isConfirmed) setIsConfirmed(false);

  const address = getHostedPage(urls?.iframe);
  // Without an iframeModel in the theme nothing is asked, and the page opens at once.
  const asks = Boolean(iframeScreenConfig?.iframeModel) && !isConfirmed;
  return (
    <LinearGradientWidget>
      {isSeen && asks && <RedirectQuestion address={address} title={alias('redirectionTitle')} onConfirm={() => setIsConfirmed(true)} />}
      {isSeen && !asks && <OutsidePage address={address} title={alias('redirectionTitle') || 'Page'} />}
    </LinearGradientWidget>
  );
}

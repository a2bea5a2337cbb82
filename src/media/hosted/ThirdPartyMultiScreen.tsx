import { useState } from 'react';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { useIsSeen } from '../../core/data/useIsSeen';
import { useRecord } from '../../core/data/useRecord';
import { useRouteParams } from '../../routes/navigation';
import { getHostedPage } from '../hostedApps';
import { hostedPages } from '../queries';
import { OutsidePage } from './OutsidePage';
import { RedirectQuestion } from './RedirectQuestion';

/** One of the pages that the customer lists. A link can name any address, and only a listed one opens. */
export default function ThirdPartyMultiScreen() {
  const { iframeUrl } = useRouteParams('third-party-multi');
  const { data, state, again } = useRecord(iframeUrl ? hostedPages : undefined);
  const isSeen = useIsSeen();
  const [isConfirmed, setIsConfirmed] = useState(false);

  const page = data?.iframes.find(({ url }) => url === iframeUrl);
  if (iframeUrl && !page) {
    return (
      <LinearGradientWidget>
        <ScreenHeader />
        {state === 'loading' ? (
          <Spinner visible />
        ) : (
          <Notice text="No content available" retry={state === 'failed' ? again : undefined} leadsHome />
        )}
      </LinearGradientWidget>
    );
  }
  const address = getHostedPage(page?.url);
  return (
    <LinearGradientWidget>
      {/* Not the title in the address, into which anybody may write what they want to be read here. */}
      <ScreenHeader title={page?.title} />
      {isSeen && !isConfirmed && <RedirectQuestion address={address} onConfirm={() => setIsConfirmed(true)} />}
      {isSeen && isConfirmed && <OutsidePage address={address} title={page?.title || 'Page'} />}
    </LinearGradientWidget>
  );
}

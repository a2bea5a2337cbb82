import { useState } from 'react';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { useIsSeen } from '../../core/data/useIsSeen';
import { useRecord } from '../../core/data/useRecord';
import { useRouteParams } from '../../routes/navigation';
import { getHostedPage } from '../hostedApps';
import { hostedPages } from '../queries';
import { OutsidePage } from './OutsidePage';
import { RedirectQuestion } from './RedirectQuestion';

/** One of the listed pages. A link names it by its title: an address in a link could lead anywhere. */
export default function ThirdPartyMultiScreen() {
  const { title } = useRouteParams('third-party-multi');
  const { data, state, again } = useRecord(title ? hostedPages : undefined);
  const isSeen = useIsSeen();
  const [isConfirmed, setIsConfirmed] = useState(false);

  if (title && state !== 'ready') {
    return (
      <LinearGradientWidget>
        {state === 'loading' ? <Spinner visible /> : <Notice text="No content available" retry={again} />}
      </LinearGradientWidget>
    );
  }
  const address = getHostedPage(data?.iframes.find((page) => page.title === title)?.url);
  return (
    <LinearGradientWidget>
      {isSeen && !isConfirmed && <RedirectQuestion address={address} onConfirm={() => setIsConfirmed(true)} />}
      {isSeen && isConfirmed && <OutsidePage address={address} title={title ?? 'Page'} />}
    </LinearGradientWidget>
  );
}

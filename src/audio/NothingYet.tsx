import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Notice } from '../component/UI/page/Notice';
import { Spinner } from '../component/UI/spinner/Spinner';
import type { ReadRecord } from '../core/data/useRecord';
import { useIsDesktop } from '../core/form';

/** Fills an audio page that has no tracks to show: they are on their way, could not be read, or there are none. */
export function NothingYet({ state, again }: Pick<ReadRecord<unknown>, 'state' | 'again'>) {
  const isDesktop = useIsDesktop();
  return (
    <>
      {!isDesktop && <ScreenHeader />}
      {state === 'loading' ? (
        <Spinner visible />
      ) : (
        <Notice text="No Content Available" retry={state === 'failed' ? again : undefined} />
      )}
    </>
  );
}

import { lazy, Suspense, useState, type ReactNode } from 'react';
import type { ContentRecord } from '../../services/records';

const LinkConfirmation = lazy(async () => ({ default: (await import('../../component/UI/modal/LinkConfirmation')).LinkConfirmation }));

/** Asks before the link of a pressed banner takes the viewer out of the app. `dialog` belongs beside the banners. */
export function usePressedLink(shownLength?: number): { ask: (item: ContentRecord) => void; dialog: ReactNode } {
  const [item, setItem] = useState<ContentRecord>();
  return {
    ask: setItem,
    dialog: item?.link && (
      <Suspense fallback={null}>
        <LinkConfirmation link={item.link} title={item.title} shownLength={shownLength} onClose={() => setItem(undefined)} />
      </Suspense>
    ),
  };
}

import { useState, type ReactNode } from 'react';
import { loadedPart } from '../../component/UI/loadedScreen';
import type { ContentRecord } from '../../services/records';

const LinkConfirmation = loadedPart(async () => ({
  default: (await import('../../component/UI/modal/LinkConfirmation')).LinkConfirmation,
}));

/** Asks before the link of a pressed banner takes the viewer out of the app. `dialog` belongs beside the banners. */
export function usePressedLink(shownLength?: number): { ask: (item: ContentRecord) => void; dialog: ReactNode } {
  const [item, setItem] = useState<ContentRecord>();
  return {
    ask: setItem,
    dialog: item?.link && (
      <LinkConfirmation link={item.link} title={item.title} shownLength={shownLength} onClose={() => setItem(undefined)} />
    ),
  };
}

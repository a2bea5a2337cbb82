import { NavigationContainerRefContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { DataContext } from '../core/context/DataContext';
import { shownContent } from '../core/data/contentDetails';
import { decodeContentId } from '../core/utilities/contentKey';
import { knownContent } from '../core/utilities/knownContent';
import { documentHead } from '../platform/documentHead';
import type { ContentRecord } from '../services/records';
import { metaTags } from './metaTags';

/** The item of a content key: as its card knew it, or as its page has read it. */
const itemOf = (key: string): ContentRecord | undefined => knownContent.find(decodeContentId(key).contentId) ?? shownContent(key);

/** Whether the id names one item of the catalogue: a kind, the item and its list. */
const isContentKey = (id: unknown): id is string => typeof id === 'string' && /^[a-z]-\w+-/.test(id);

/** Draws nothing. Keeps the head of a browser's page as the screen that shows. */
export default function MetaDataComponent() {
  const container = use(NavigationContainerRefContext);
  useEffect(() => {
    const tell = () => {
      const route = container?.getCurrentRoute();
      const { configuration } = DataContext.get();
      if (!route || !configuration) return;
      const { id } = (route.params ?? {}) as { id?: unknown };
      const item = isContentKey(id) ? itemOf(id) : undefined;
      // Its screen tells its title when it knows it. Until then the page says what it was sent with.
      if (item || !isContentKey(id)) documentHead.setMeta(metaTags(route.name, configuration, item), item?._id);
    };
    tell();
    const ends = [container?.addListener('state', tell), container?.addListener('options', tell)];
    return () => ends.forEach((end) => end?.());
  }, [container]);
  return null;
}

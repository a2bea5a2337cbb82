import type { ContentRecord } from '../../services/records';
import * as contentKey from './contentKey';
import * as contentLoading from './contentLoading';
import { getUrlTitle } from './getUrlTitle';

type Typed = Pick<ContentRecord, 'type'>;

const getContentType = (item: Typed) => (item.type === 'video' ? 'video' : 'series');
const urlTitle = (text?: string | null) => (typeof text === 'string' ? getUrlTitle(text) : undefined);

/** What a content item is called in keys and addresses, and how it is loaded. */
export const ContentUtility = {
  ...contentKey,
  ...contentLoading,

  getContentType,
  /** Nothing for a missing text. */
  getUrlTitle: urlTitle,
  getContentUrlTitle: (item: Pick<ContentRecord, 'title'>) => urlTitle(item.title),
  getVerticalThumbnail: (item: Typed & Pick<ContentRecord, 'verticalThumbnail'>) =>
    getContentType(item) === 'video' ? (item.verticalThumbnail ?? '') : '',
};

import type { RecordQuery } from '../../core/data/useRecord';
import { fetchPageText } from '../../services/environment/fetchPageText';

/** The text of one of the customer's own pages, where the configuration came without it. */
export const pageText = (key: string): RecordQuery<string> => ({
  key: ['pageText', key],
  read: () => fetchPageText(key),
  fresh: 60000,
});

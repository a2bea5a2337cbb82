import type { SDK } from '../base/SDK';
import type { ContentDetailsReply } from '../records';
import { contentDetails } from '../records/playlists';
import { anything, table, type Reader } from '../records/readers';
import { NativeStorage } from '../store/NativeStorage';

/** Keys of search results end so: "_vsp", "_ssp"... Their neighbours are the other results. */
const FROM_SEARCH = /_[a-z]sp$/;

/** The series around an episode may come as its seasons alone. Its id stands in the episode's key. */
const detailsOf =
  (key: string): Reader<ContentDetailsReply> =>
  (given) => {
    const [, , , seriesId] = key.split('-');
    const series = seriesId && table(anything)(Object(given).series);
    return contentDetails(series ? { ...Object(given), series: { ...series, _id: seriesId } } : given);
  };

/** What a content key stands for, with one page of its recommendations. Two services answer this. */
export async function readContentDetails(
  client: SDK,
  path: string[],
  key: string,
  userId = '',
  pageNumber = 0,
  pageSize = 30,
): Promise<ContentDetailsReply | undefined> {
  const search = FROM_SEARCH.test(key) ? { search: await NativeStorage.getItem('search') } : {};
  return client.read(
    {
      verb: 'post',
      path: [...path, key, ...(userId ? [''] : [])],
      query: { userId: userId || undefined },
      body: { pageNumber, pageSize, ...search },
    },
    detailsOf(key),
  );
}

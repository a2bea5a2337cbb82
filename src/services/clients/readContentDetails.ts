import type { SDK } from '../base/SDK';
import type { ContentDetailsReply } from '../records';
import { contentDetails } from '../records/playlists';
import { NativeStorage } from '../store/NativeStorage';

/** Keys of search results end so: "_vsp", "_ssp"... Their neighbours are the other results. */
const FROM_SEARCH = /_[a-z]sp$/;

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
    contentDetails,
  );
}

import type { Demo } from '../app';

const ROWS = 35;
const CARDS = 25;
const idOf = (number: number) => `be9c${String(number).padStart(20, '0')}`;

/**
 * Lets home open with a channel of as many rows as one can have, each with more cards than a window holds. Returns
 * the pictures of each row.
 */
export async function openWithLongHome(demo: Demo) {
  const films = (await demo.records<{ _id: string; type?: string; verticalThumbnail?: string }>('content')).filter(
    ({ type, verticalThumbnail }) => type === 'video' && verticalThumbnail,
  );
  const rows = Array.from({ length: ROWS }, (_none, row) => ({
    _id: idOf(row),
    name: `Row ${row + 1}`,
    status: 1,
    content: Array.from({ length: CARDS }, (_empty, card) => films[(row * 7 + card) % films.length]!._id),
  }));
  for (const row of rows) await demo.put('playlists', row._id, row);
  for (const { _id } of await demo.records<{ _id: string }>('channels')) await demo.remove('channels', _id);
  const channel = { _id: idOf(ROWS), name: 'Long', showOnAppTopBar: true, playlists: rows.map(({ _id }) => _id) };
  await demo.put('channels', channel._id, channel);
  const pictures = new Map(films.map(({ _id, verticalThumbnail }) => [_id, verticalThumbnail!]));
  return rows.map(({ content }) => content.map((id) => pictures.get(id)!));
}

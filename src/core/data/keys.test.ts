/*
 * Makes each kind of query twice, for the ids "one" and "other", and compares the hashes of their
 * keys. TanStack Query files its data under that hash, so two things with equal hashes would share
 * one entry, and the second would show what was read for the first. A new query with an id in its
 * key belongs in the table as a further row.
 */
import { hashKey } from '@tanstack/react-query';
import { expect, it, vi } from 'vitest';
import { channel, wholeList } from '../../browse/queries';
import { receiverById } from '../../checkout/contributions/queries';
import { purchases } from '../../checkout/history/queries';
import { furtherEpisodes } from '../../content/queries';
import { castPage, creatorVideos } from '../../creator/queries';
import { book, donations } from '../../media/queries';
import { pageText } from '../../profile/pages/queries';
import { reelsFeed, shortSeries } from '../../reels/queries';
import { furtherItems } from '../../rows/queries';
import { castPlaylist, results } from '../../search/queries';
import { dataStore } from '../context/dataStore';
import { contentDetails } from './contentDetails';

// Nothing here navigates, and the container needs a device.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));

/**
 * What one viewer has bought is asked for without naming them, so the key must take the viewer
 * from the store. That row passes the same empty kind both times and differs in the user alone.
 */
const signedIn = (_id: string) => dataStore.set({ user: { _id, name: _id } });
dataStore.mount();

/** Each makes the query for a thing of this id. */
it.each<[string, (id: string) => { key: readonly unknown[] }]>([
  ['a title', contentDetails],
  ['a channel', channel],
  ['a list', wholeList],
  ['the rest of a list', (_id) => furtherItems({ _id, name: 'New', content: [] })],
  ['the rest of a list that has only a name', (name) => furtherItems({ _id: '', name, content: [] })],
  ['the episodes of a season', (_id) => furtherEpisodes('series', { _id, title: 'Season 1', content: [] })],
  ['the episodes of a series', (id) => furtherEpisodes(id, { _id: 'first', title: 'Season 1', content: [] })],
  ['a search', (text) => results(text, 'videos', false)],
  ['the films of somebody', castPlaylist],
  ['somebody in a title', (id) => castPage(id, 'v-film-x')],
  ['somebody in another title', (id) => castPage('cast', `v-${id}-x`)],
  ['the videos of a creator', creatorVideos],
  ['a book', book],
  ['what was given for a title', donations],
  ['who receives a contribution', receiverById],
  ['the purchases of one kind', (kind) => purchases(kind as 'donation')],
  ['the purchases of one viewer', (id) => (signedIn(id), purchases(''))],
  ['the feed after a reel', reelsFeed],
  ['a short series', (id) => shortSeries({ id })],
  ['a text of the customer', pageText],
])('nobody is shown another thing in place of %s', (_what, queryFor) => {
  // The first key is made and hashed before the second query is built. The row that signs somebody
  // in depends on this, as both of its calls write to the same store.
  expect(hashKey(queryFor('one').key)).not.toBe(hashKey(queryFor('other').key));
});

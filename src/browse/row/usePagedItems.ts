/*
 * Keeps the items of a playlist in state and lets a pager add to them as the list is scrolled. The
 * screen reports its offset through `scrolled`, or calls `fill`; the pager decides whether to load
 * and hands new items back through `add`. A pager belongs to one playlist id and ends with it.
 */
import { useEffect, useRef, useState } from 'react';
import { DataContext } from '../../core/context/DataContext';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { createPager, PAGE_SIZE } from './createPager';

async function loadPage(playlistId: string, page: number) {
  const { configuration, user } = DataContext.get();
  const key = `v-${configuration?._id}-${playlistId}`;
  const details = await new SDKFactory().create('zemblo').getContentDetails(key, user?._id, page, PAGE_SIZE);
  // The pager repeats a page only when loading throws. An answer without content counts as an
  // empty page instead, and ends the list.
  if (!details) throw new Error(`No page ${page} of ${playlistId}.`);
  return details.recommendations?.playlist?.content;
}

/** The items of a playlist: those it came with, and the pages that scrolling brings. */
export function usePagedItems({ _id, content }: PlaylistRecord) {
  const [given, setGiven] = useState(content);
  const [items, setItems] = useState<readonly ContentRecord[]>(content ?? []);
  // Set while rendering, so React draws again at once and the former content's items do not reach
  // the screen.
  if (given !== content) {
    setGiven(content);
    setItems(content ?? []);
  }

  const pager = useRef<ReturnType<typeof createPager>>(undefined);
  useEffect(() => {
    if (!_id) return;
    const created = createPager({
      loadPage: (page) => loadPage(_id, page),
      add: (page) =>
        setItems((known) => {
          // A page may repeat what is already there: a and b, followed by b and c, give a, b, c.
          // The pager measures the page before this filter, so repeats do not make it look like
          // the last one.
          const ids = new Set(known.map((item) => item._id));
          return [...known, ...page.filter((item) => !ids.has(item._id))];
        }),
    });
    pager.current = created;
    return created.end;
  }, [_id]);

  return {
    items,
    scrolled: (offset: number) => void pager.current?.scrolled(offset),
    fill: () => void pager.current?.fill(),
  };
}

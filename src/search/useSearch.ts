import { useCallback, useEffect, useRef, useState } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import type { ListRest } from '../core/data/useListEnd';
import { usePages } from '../core/data/usePages';
import { useRecord } from '../core/data/useRecord';
import { useAlias } from '../core/hooks/ThemeHooks';
import { DataContext } from '../core/context/DataContext';
import { analytics } from '../platform/analytics';
import { useAppNavigation, useRouteParams } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import type { CastRecord, ContentRecord, GenreRecord } from '../services/records';
import { SearchService } from '../services/SearchService';
import { findCast } from './castRow';
import { casts as allCasts, castPlaylist, mostSearched, results } from './queries';
import type { TabName } from './searchTabs';

/** What the viewer has asked for. Typing alone asks for nothing. */
interface Asked {
  text: string;
  /** A genre was pressed: only what belongs to it counts, on every tab. */
  isGenre?: boolean;
}

export interface Found {
  title: string;
  items: readonly ContentRecord[];
  state: 'loading' | 'ready' | 'failed';
  /** How what follows fares, where a search goes on. */
  rest?: ListRest;
  again: () => void;
}

/** Back within this time, the viewer finds the search as it was. */
const MEMORY = 1000;
/** So many pages without anything of the wanted kind are enough. */
const PATIENCE = 5;

const report = (text: string) => {
  if (!PlatformUtility.isWeb()) return;
  analytics.log('search', { search_term: text }).catch((error) => console.error('Failed to log Search event', error));
};

/** The items of one kind for a text; without a text nothing is asked. */
function useResults(asked: Asked | undefined, tab: TabName): Found {
  const alias = useAlias();
  const { text = '', isGenre = false } = asked ?? {};
  const pages = usePages(results(text, tab, isGenre));
  const items = SearchService.only(tab, pages.items);
  const { hasMore, isReading, moreFailed, more } = pages;
  // Nobody scrolls on, nor asks once more, at the end of nothing.
  const state = moreFailed && !items.length ? 'failed' : pages.state;

  // A page can hold nothing but other kinds; the list, being empty, would never be scrolled to its end.
  const looksOn = Boolean(text) && !items.length && hasMore && !moreFailed && pages.pages < PATIENCE;
  useEffect(() => {
    if (looksOn && !isReading) void more();
  }, [looksOn, isReading, more]);

  return {
    title: isGenre ? text : alias('searchResults'),
    items,
    state: looksOn && state === 'ready' ? 'loading' : state,
    rest: pages,
    again: () => void (moreFailed ? more() : pages.again()),
  };
}

function useMostSearched(): Found {
  const { data, state, again } = useRecord(mostSearched);
  return { title: data?.name ?? '', items: data?.content ?? [], state, again: () => void again() };
}

function useCastFilms(cast: CastRecord | undefined): Found {
  const alias = useAlias();
  const { data, state, again } = useRecord(cast && castPlaylist(cast._id));
  return {
    title: cast?.name ?? alias('searchResults'),
    items: data?.content ?? [],
    state: cast ? state : 'ready',
    again: () => void again(),
  };
}

/** What the search screen remembers, and what it shows for that. */
export function useSearch() {
  const navigation = useAppNavigation();
  const { data } = useRouteParams('search');
  const [text, setText] = useState('');
  const [asked, setAsked] = useState<Asked>();
  const [tab, setTab] = useState<TabName>('videos');
  const { data: casts = [] } = useRecord(allCasts);

  const search = useCallback((wanted: string, isGenre = false) => {
    const trimmed = wanted.trim();
    setText(trimmed);
    setAsked(trimmed ? { text: trimmed, isGenre } : undefined);
  }, []);
  const reset = useCallback(() => {
    search('');
    setTab('videos');
  }, [search]);

  // The top bar's search box, or a link, brings a text along: each time a new record, also for the same text.
  const [given, setGiven] = useState<typeof data>();
  if (given !== data) {
    setGiven(data);
    if (data?.SearchedText?.trim()) {
      search(data.SearchedText);
      setTab('videos');
    }
  }
  useEffect(() => {
    const sent = data?.SearchedText?.trim();
    if (sent) report(sent);
  }, [data]);

  const forgetting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    const stop = () => clearTimeout(forgetting.current);
    const ends = [
      navigation.addListener('focus', stop),
      navigation.addListener('blur', () => {
        stop();
        // A tunnel is no visit elsewhere.
        const isOffline = DataContext.get().navigationRef.current?.getCurrentRoute()?.name === RouteNames.NO_INTERNET;
        if (!isOffline) forgetting.current = setTimeout(reset, MEMORY);
      }),
    ];
    return () => {
      stop();
      ends.forEach((end) => end());
    };
  }, [navigation, reset]);

  const cast = asked && tab === 'casts' ? findCast(casts, asked.text) : undefined;
  const isCasts = tab === 'casts';
  const ofKind = useResults(isCasts ? undefined : asked, tab);
  const ofCast = useCastFilms(cast);
  const popular = useMostSearched();
  const found = !asked ? popular : isCasts ? ofCast : ofKind;

  return {
    text,
    asked,
    tab,
    casts,
    /** Whose films show. */
    cast,
    found,
    type(next: string) {
      if (next) return setText(next);
      search('');
      // Its tabs go with the text, and only they lead away from the people.
      if (isCasts) setTab('videos');
    },
    submit() {
      const wanted = text.trim();
      if (wanted) report(wanted);
      // The same once more, after it failed, asks again.
      if (wanted && wanted === asked?.text && found.state === 'failed') found.again();
      search(text);
    },
    clear: reset,
    setTab,
    openTile: ({ name }: CastRecord | GenreRecord) => search(name, !isCasts),
  };
}

export type Search = ReturnType<typeof useSearch>;

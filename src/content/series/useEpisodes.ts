import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Toast } from '../../base/Toast';
import { useDataContext } from '../../core/context/DataContext';
import type { ContentRecord, Season } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { episodesOf, PAGE_SIZE, withoutKnown, type EpisodePages } from './episodePages';

/** The player tells the back end where it was left; only then is the new place known. */
const SETTLING = 1500;

/** Where each episode was left, as it was told after the season itself had come. */
interface Places {
  season: Season;
  byId: Map<string, number | undefined>;
}

/** The episodes of one season, page by page. */
export function useEpisodes(seriesId: string, season: Season) {
  const userId = useDataContext(({ user }) => user?._id) ?? '';
  const [pages, setPages] = useState<EpisodePages>({ more: [] });
  const [places, setPlaces] = useState<Places>();
  const [loading, setLoading] = useState(false);
  const { all, episodes, nextPage, ...offers } = episodesOf(season, pages);

  const ask = (page: number, size: number) =>
    new SDKFactory().create('series').getMoreSeasonEpisodes(seriesId, season._id, userId, page, size);

  const loadMoreSeasons = async () => {
    if (loading) return;
    if (nextPage === undefined) {
      const limit = episodes.length + PAGE_SIZE;
      return setPages({ ...pages, limit: limit < all.length ? limit : undefined });
    }
    setLoading(true);
    const added = await ask(nextPage, PAGE_SIZE).catch((error) => {
      console.error('error while getting load more seasons: ', error);
      return [];
    });
    if (added.length) setPages({ more: [...pages.more, ...withoutKnown(all, added)] });
    else Toast.showWarning('Something went wrong. Try again.');
    setLoading(false);
  };

  useAfterReturn(async () => {
    try {
      const updated = await ask(0, Math.max(PAGE_SIZE, all.length));
      setPlaces({ season, byId: new Map(updated.map(({ _id, currentTime }) => [_id, currentTime])) });
    } catch (error) {
      console.error('Error fetching more episodes:', error);
    }
  });

  const withPlace = (episode: ContentRecord) =>
    places?.season === season && places.byId.has(episode._id)
      ? { ...episode, currentTime: places.byId.get(episode._id) }
      : episode;

  return {
    ...offers,
    loading,
    episodes: episodes.map(withPlace),
    loadMoreSeasons,
    collapseEpisodes: () => setPages({ ...pages, limit: PAGE_SIZE }),
  };
}

/** Runs a while after the viewer has come back to the screen. */
function useAfterReturn(run: () => Promise<void>) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const latest = useRef(run);
  useEffect(() => {
    latest.current = run;
  });
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const unsubscribe = navigation.addListener('focus', () => {
      clearTimeout(timer);
      timer = setTimeout(() => void latest.current(), SETTLING);
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [navigation]);
}

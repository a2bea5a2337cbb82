/*
 * Sends a pressed item to its destination by the first test that fits: genre, reel, advertisement,
 * then everything else. The order matters, since a genre or a reel inside the advertisement
 * playlist is still opened as what it is.
 */
import { openExternal } from '../../base/openExternal';
import { DataContext } from '../../core/context/DataContext';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { NavigationUtility, type Navigator } from '../../core/utilities/NavigationUtility';
import { RouteNames } from '../../routes/RouteNames';
import type { ContentRecord } from '../../services/records';

/**
 * A looser signature than the navigator's own, so that route names and params can be passed
 * without its typing for each route.
 */
type Verb = (route: string, params: object) => void;

/** Takes the viewer from a card to the screen of its item. What goes wrong is logged; the viewer stays. */
export function openItem(navigation: Navigator, item: ContentRecord, playlistId = '') {
  try {
    const go = navigation?.navigate as Verb | undefined;
    // A navigator that has no push falls back to navigate, so a genre can still be opened from
    // there.
    const push = (navigation?.push as Verb | undefined) ?? go;
    if (item.isGenre) {
      push?.(RouteNames.MORE_PLAYLIST, { id: `${item._id}_gn`, title: ContentUtility.getUrlTitle(item.name ?? item.title) });
    } else if (item.isReel && !item.isShortReel) go?.(RouteNames.REELS, { reelId: item._id });
    else if (playlistId === 'advertisement_playlist') void openExternal(item.link);
    else NavigationUtility.navigate(navigation, item, playlistId, false, DataContext.get());
  } catch (error) {
    console.error('The card could not be opened:', error);
  }
}

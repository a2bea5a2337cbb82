/*
 * Turns a content item or a route name into a call on a navigator. The general entry chooses by
 * the item's kind and hands over to the audio, book or content function; these build a title and
 * an id through paramsOf, which also passes the item to knownContent. Calls for a named operation
 * go through safeCall, which looks the operation up at that moment, so a navigator may be partial
 * or absent. Two functions only build a path as text and navigate nowhere.
 */
import { CommonActions } from '@react-navigation/native';
import { openExternal } from '../../base/openExternal';
import { PlatformUtility } from '../../base/PlatformUtility';
import { pageHistory } from '../../platform/pageHistory';
import type { AppNavigation, Go } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { RouteParams, ScreenName } from '../../routes/RouteParams';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import type { DataContextValue } from '../context/DataContext';
import type { ContentKind } from './contentKey';
import { ContentUtility } from './ContentUtility';
import { knownContent } from './knownContent';

/** A screen's own navigation, or that of the container, which is missing until it has mounted. */
export type Navigator =
  | (Partial<Record<'navigate' | 'push' | 'replace', Go>> & Partial<Pick<AppNavigation, 'reset' | 'dispatch' | 'goBack' | 'canGoBack'>>)
  | null
  | undefined;

/** An item may ask of itself to take the place of the screen that opens it. */
type OpenedItem = ContentRecord & { replaceScreen?: boolean };

/**
 * What a choice of screen depends on besides the item. Both fields may be missing: a live item
 * then opens the ordinary page, and the viewer counts as a guest.
 */
export interface NavigationContext {
  themeConfig?: Pick<NonNullable<DataContextValue['themeConfig']>, 'portraitPlay'>;
  isUserAuthorized?: boolean;
}

/** The id of a playlist that the back end keeps, and not one that a screen made up. */
const BACK_END_ID_LENGTH = 24;
/**
 * Used when a track's metadata has no duration or a duration of 0.
 */
const USUAL_DURATION = 120;

/**
 * The presence of navigate stands for readiness in general, also before a reset, a dispatch or a
 * step back.
 */
const isReady = (navigator: Navigator) => typeof navigator?.navigate === 'function';

/**
 * An absent navigator and a missing operation end in the same log entry. What follows the name is
 * passed on unchanged.
 */
function safeCall(navigator: Navigator, name: keyof NonNullable<Navigator>, ...args: unknown[]) {
  const operation = isReady(navigator) ? (navigator?.[name] as ((...args: unknown[]) => void) | undefined) : undefined;
  if (typeof operation !== 'function') {
    console.error(`[NavigationUtility] Navigation method '${name}' not available or navigation not ready.`, args, navigator);
    return;
  }
  try {
    // The operation was taken off the navigator as a bare function, so apply gives it back its
    // this.
    operation.apply(navigator, args);
  } catch (error) {
    console.error(`[NavigationUtility] Error in navigation.${name}:`, error);
  }
}

/**
 * Ties the parameters to the route at compile time: Name is inferred from the route, and params
 * must then fit it. safeCall takes unknown arguments and would accept a mismatch.
 */
const safeNavigate = <Name extends ScreenName>(
  navigator: Navigator,
  way: 'navigate' | 'push' | 'replace',
  name: Name,
  params?: RouteParams[Name],
) => safeCall(navigator, way, name, params);

/**
 * The navigator's own stack comes first. The fallback runs when the navigator is not ready or has
 * nothing behind it, and also when the attempt throws.
 */
function safeGoBack(navigator: Navigator, fallback?: () => void) {
  try {
    if (isReady(navigator) && navigator?.canGoBack?.()) navigator.goBack?.();
    else if (fallback) fallback();
    else console.warn('[NavigationUtility] Cannot go back and no fallback provided.');
  } catch (error) {
    console.error('[NavigationUtility] Error in goBack:', error);
    fallback?.();
  }
}

/** The parameters that every content route takes. */
function paramsOf(item: ContentRecord, kind: ContentKind, playlistId: string) {
  // Done before any navigation, because the parameters carry only a title and an id and not the
  // item itself.
  knownContent.remember(item);
  return {
    title: ContentUtility.getContentUrlTitle(item),
    id: ContentUtility.getContentId(item._id, kind, playlistId),
  };
}

/** An episode that was left part-way goes on from the page of its series, which knows it and those that follow. */
function withItsSeries(item: OpenedItem, playlistId: string): OpenedItem {
  // Only these fields pass to the series; the episode's position and its replaceScreen stay
  // behind. The pictures may be taken over because an episode enters that list with the pictures
  // of its series.
  const { seriesId, seriesName, title, horizontalThumbnail, verticalThumbnail, blurHash } = item;
  if (playlistId !== 'continue_watching' || !seriesId) return item;
  // The type decides the first letter of the id: series s1 becomes s-s1-continue_watching, where
  // the episode would have kept its own.
  return { _id: seriesId, type: 'series', title: seriesName ?? title, horizontalThumbnail, verticalThumbnail, blurHash };
}

const playerRouteOf = ({ isNews }: Pick<ContentRecord, 'isNews'>) => (isNews ? RouteNames.NEWS_LETTER : RouteNames.PLAYER);

/**
 * Where a content item leads. Every way from an item to a screen goes through here. A navigation that can't
 * happen is logged and skipped; none throws.
 */
export const NavigationUtility = {
  // The order of the checks decides for an item that fits several: a short reel comes before
  // audio, and audio before a book. The replace argument reaches content pages only; for audio and
  // books the item's replaceScreen counts here.
  navigate(navigator: Navigator, item: OpenedItem, playlistId: string, replace = false, context: NavigationContext = {}) {
    try {
      if (item.isShortReel) {
        // The id is what the address keeps.
        safeNavigate(navigator, 'navigate', RouteNames.SHORTS_REELS, { id: item._id, shortSeries: item });
      } else if (item.isAudio || item.type === 'album') {
        NavigationUtility.navigateToAudioPlayer(navigator, item, playlistId);
      } else if (item.type === 'book') NavigationUtility.navigateToBookReader(navigator, item, playlistId);
      else void NavigationUtility.navigateToContent(navigator, withItsSeries(item, playlistId), playlistId, replace, context);
    } catch (error) {
      console.error('[NavigationUtility] Error in navigate:', error);
    }
  },

  /** A live stream has a screen of its own where the theme plays it upright. */
  async navigateToContent(navigator: Navigator, item: OpenedItem, playlistId: string, replace = false, context: NavigationContext = {}) {
    const params = paramsOf(item, ContentUtility.getContentType(item), playlistId);
    // All three must hold: the item is live, the theme plays upright, and this is no desktop
    // browser. A missing theme counts as no.
    const isUpright = item.live && context.themeConfig?.portraitPlay && !PlatformUtility.isDesktopWeb();
    // push adds a page even on top of the same route, so one content page can lead to another and
    // back. A navigator without push gets navigate.
    const operation = replace ? 'replace' : navigator?.push ? 'push' : 'navigate';
    safeNavigate(navigator, operation, isUpright ? RouteNames.LIVESTREAM : RouteNames.CONTENT, params);
  },

  navigateToAudioPlayer(navigator: Navigator, item: OpenedItem, playlistId: string, replace = false) {
    // An id of 24 characters gets '_ap' added, while 'continue_watching' with its 17 stays as it
    // is.
    const list = playlistId?.length === BACK_END_ID_LENGTH ? `${playlistId}_ap` : playlistId;
    const params = paramsOf(item, item.type === 'album' ? 'album' : 'audio', list);
    safeNavigate(navigator, replace || item.replaceScreen ? 'replace' : 'push', RouteNames.PODCAST_PLAYER, params);
  },

  navigateToBookReader(navigator: Navigator, item: OpenedItem, playlistId: string, replace = false) {
    const params = paramsOf(item, 'book', playlistId);
    safeNavigate(navigator, replace || item.replaceScreen ? 'replace' : 'push', RouteNames.BOOK, params);
  },

  navigateToVideoPlayer(navigator: Navigator, key: string, content: ContentRecord, replace = false) {
    try {
      // The key comes ready-made and the position goes along, so the player can go on from there.
      // The item is not passed to knownContent on this way.
      const params = {
        title: ContentUtility.getContentUrlTitle(content),
        id: key,
        currentTime: content.currentTime,
      };
      safeNavigate(navigator, replace ? 'replace' : 'navigate', playerRouteOf(content), params);
    } catch (error) {
      console.error('error inside navigateToPlayerWithContentId: ', error);
    }
  },

  navigateToPlayerWithContent(navigator: Navigator, content: ContentRecord, playlistId: string, replace = false) {
    try {
      // Builds the key from the item and the list, and sends no position.
      const params = paramsOf(content, ContentUtility.getContentType(content), playlistId);
      safeNavigate(navigator, replace ? 'replace' : 'navigate', playerRouteOf(content), params);
    } catch (error) {
      console.error('Err in navigateToPlayerWithContent, ', error);
    }
  },

  navigateToPlayer(navigator: Navigator, key: string, title = '', trailer = false) {
    // Spreading an empty string or false adds no field, so without a title and a trailer the
    // parameters are the id alone.
    safeNavigate(navigator, 'navigate', RouteNames.PLAYER, { id: key, ...(title && { title }), ...(trailer && { trailer }) });
  },

  navigateToPodcastPlayer(navigator: Navigator, audio: ContentRecord, playlist: PlaylistRecord) {
    // The same route as for navigateToAudioPlayer, but with the track's own data in place of a
    // title and a joined id.
    safeNavigate(navigator, 'navigate', RouteNames.PODCAST_PLAYER, {
      playlistId: playlist._id,
      audioId: audio._id,
      audio: {
        id: audio._id,
        url: audio.videoUrl,
        title: audio.title,
        artist: audio.description,
        artwork: audio.horizontalThumbnail,
        album: playlist.name,
        duration: audio.videoMetadata?.duration || USUAL_DURATION,
      },
      play: true,
    });
  },

  /** Reels open from their own feed. */
  navigateToReel(_navigator: Navigator, _item: ContentRecord, _playlistId: string) {},

  navigateToLoginOrGoBack(navigator: Navigator, { isUserAuthorized }: NavigationContext) {
    if (isUserAuthorized) NavigationUtility.goBack(navigator);
    else safeNavigate(navigator, 'navigate', RouteNames.LOGIN);
  },

  /**
   * Where there is nothing to go back to, home is behind every screen. A reloaded page has lost its stack, but the
   * browser still knows what was there before.
   */
  goBack(navigator: Navigator) {
    // A truthy answer from pageHistory.back() means that the step was taken; otherwise home opens.
    safeGoBack(navigator, () => pageHistory.back() || NavigationUtility.navigateToHome(navigator));
  },

  navigateToHome(navigator: Navigator) {
    // A reset makes home the only screen in the stack, so nothing is left behind it to go back to.
    safeCall(navigator, 'reset', { index: 0, routes: [{ name: RouteNames.HOME }] });
  },

  replaceScreen<Name extends ScreenName>(navigator: Navigator, name: Name, params?: RouteParams[Name]) {
    if (!isReady(navigator)) {
      console.error('[NavigationUtility] Navigation not ready for replaceScreen.', name, params);
      return;
    }
    try {
      // The params field is left out when there are none, and not set to undefined.
      const action = CommonActions.reset({ index: 0, routes: [{ name, ...(params && { params }) }] });
      navigator?.dispatch?.(action as never);
    } catch (error) {
      console.error('[NavigationUtility] Error in replaceScreen:', error);
    }
  },

  navigateToExternalLink(_navigator: Navigator, address: string) {
    void openExternal(address);
  },

  getNavigationPath(item: ContentRecord, playlistId: string): string | undefined {
    try {
      const id = ContentUtility.getContentId(item._id, ContentUtility.getContentType(item), playlistId);
      // Leads to the content page for news too, unlike the player's path. A missing title leaves
      // 'title=' with nothing after it.
      return `/${RouteNames.CONTENT}?title=${ContentUtility.getContentUrlTitle(item) ?? ''}&id=${id}`;
    } catch (error) {
      console.error('[NavigationUtility] Error in getNavigationPath:', error);
      return undefined;
    }
  },

  getVideoPlayerPath(content: ContentRecord, key: string): string | undefined {
    try {
      const title = ContentUtility.getContentUrlTitle(content) ?? '';
      // The textual twin of navigateToVideoPlayer: a film left at 40 gives
      // /watch?title=night-train&id=v-c1-p&currentTime=40, and one without a position gives 0.
      return `/${playerRouteOf(content)}?title=${title}&id=${key}&currentTime=${content.currentTime ?? 0}`;
    } catch (error) {
      console.error('error inside navigateToPlayerWithContentId: ', error);
      return undefined;
    }
  },
};

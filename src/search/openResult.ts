import { DataContext } from '../core/context/DataContext';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import type { AppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import type { ContentRecord } from '../services/records';
import { NativeStorage } from '../services/store/NativeStorage';
import type { TabName } from './searchTabs';

interface Place {
  tab: TabName;
  /** What was searched for; empty for the list that shows before a search. */
  text: string;
  /** Whose films these are. */
  castId?: string;
}

/**
 * The list in which a result stands, as a playlist id, and the text that belongs to it: the content page asks for the
 * other results by both.
 */
export function listOfResult(item: ContentRecord, { tab, text, castId }: Place, videoAppId = ''): { list: string; text?: string } {
  if (!text) return { list: `${videoAppId}_rp` };
  switch (tab) {
    case 'news':
      return { list: `${item._id}_sp` };
    case 'books':
      return { list: item._id };
    case 'audios':
      return { list: `${item._id}_asp`, text };
    case 'series':
      return { list: `${item._id}_ssp`, text };
    case 'casts':
      return item.isAudio && item.title ? { list: `${item._id}_asp`, text: item.title } : { list: `${castId}_cp` };
    default:
      return { list: `${item._id}_vsp`, text };
  }
}

/** An address that begins in the middle of a film, where the words were found. */
const foundMoment = ({ webhookResponse }: ContentRecord) =>
  webhookResponse?.playerUrl?.includes('startTime') ? webhookResponse.playerUrl : '';

/** Takes the viewer to what a search has found. */
export async function openResult(navigation: AppNavigation, item: ContentRecord, place: Place) {
  const context = DataContext.get();
  if (place.text && place.tab === 'reels') return navigation.navigate(RouteNames.REELS, { reelId: item._id });

  const { list, text } = listOfResult(item, place, context.configuration?.videoAppId);
  // The next screen reads it at once.
  if (text) await NativeStorage.setItem('search', text);
  context.setsearchedContentPlayerUrl(foundMoment(item), item._id);
  if (place.text && place.tab === 'books') NavigationUtility.navigateToBookReader(navigation, item, list);
  else NavigationUtility.navigate(navigation, item, list, false, context);
}

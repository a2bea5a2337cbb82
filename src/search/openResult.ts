import { DataContext } from '../core/context/DataContext';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import type { AppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import type { ContentRecord } from '../services/records';
import { NativeStorage } from '../services/store/NativeStorage';
import { listOfResult, type Place } from './listOfResult';

/** An address that begins in the middle of a film, where the words were found. */
const foundMoment = ({ webhookResponse }: ContentRecord) =>
  webhookResponse?.playerUrl?.includes('startTime') ? webhookResponse.playerUrl : '';

/** Takes the viewer to what a search has found. */
export async function openResult(navigation: AppNavigation, item: ContentRecord, place: Place) {
  const context = DataContext.get();
  if (place.text && place.tab === 'reels') return navigation.push(RouteNames.REELS, { reelId: item._id });

  const { list, text } = listOfResult(item, place, context.configuration?.videoAppId);
  // The next screen reads it at once.
  if (text) await NativeStorage.setItem('search', text);
  context.setsearchedContentPlayerUrl(foundMoment(item), item._id);
  if (place.text && place.tab === 'books') NavigationUtility.navigateToBookReader(navigation, item, list);
  else NavigationUtility.navigate(navigation, item, list, false, context);
}

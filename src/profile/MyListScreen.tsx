/*
 * Shows the viewer's list of kept titles, or what stands in for it. Sign-in and configuration
 * decide whether the list is asked for and drawn; after that, titles already held come before the
 * state of the request, so a reload or a failure does not hide them. What remains ends in a notice
 * that leads to home or to the sign-in.
 */
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Notice } from '../component/UI/page/Notice';
import { useRecord } from '../core/data/useRecord';
import { useConfiguration, useIconText, useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { useWatchLater, wholeWatchLater } from '../core/lists/WatchLaterContext';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { GridShapes } from '../rows/shapes/GridShapes';
import { WatchLaterPlaylist } from '../rows/viewerLists/ViewerLists';

/** What the viewer has put aside to watch. */
export default function MyListScreen() {
  const navigation = useAppNavigation();
  const [isSignedIn] = useUserAuthenticated();
  // An app may keep such a list and still not show it.
  const settings = useConfiguration()?.defaultPlaylists?.watchLater;
  // Without settings the comparison is false, so the list stays hidden until the configuration
  // names it with status 1.
  const isShown = isSignedIn && settings?.status === 1;
  const isFilled = useWatchLater(({ playlist }) => playlist.content.length > 0);
  // Both titles are read though one is used, since hooks must run in the same order on each draw.
  const [homeTitle, loginTitle] = [useIconText('home'), useIconText('login')];
  const { state, again } = useRecord(isShown ? wholeWatchLater : undefined);
  return (
    <LinearGradientWidget>
      <ScreenHeader title={useIconText('myList')} />
      {isShown && isFilled ? (
        <WatchLaterPlaylist navigation={navigation} vertical visibleName={false} />
      ) : isShown && state === 'loading' ? (
        <GridShapes />
      ) : (
        <Notice
          text="No Data Available!"
          detail="Titles that you keep for later wait here."
          retry={isShown && state === 'failed' ? again : undefined}
          action={
            isSignedIn
              ? { title: homeTitle, onPress: () => navigation.navigate(RouteNames.HOME) }
              : { title: loginTitle, onPress: () => navigation.navigate(RouteNames.LOGIN) }
          }
        />
      )}
    </LinearGradientWidget>
  );
}

import { loadedScreen, type LoadScreen as Load } from '../component/UI/loadedScreen';
import { RouteNames } from '../routes/RouteNames';
import type { ScreenName } from '../routes/RouteParams';
import NoInternetScreen from './NoInternetScreen';

const notBuilt: Load = () => import('./PlannedScreen');

/** The screen that each route shows. A screen's file exports it as its default and is fetched when it is first shown. */
const LOADERS: Record<ScreenName, Load> = {
  [RouteNames.HOME]: () => import('../browse/HomeScreen'),
  [RouteNames.CHANNEL]: () => import('../browse/ChannelScreen'),
  [RouteNames.MORE_PLAYLIST]: () => import('../browse/MorePlaylistScreen'),
  [RouteNames.SEARCH]: notBuilt,
  [RouteNames.CONTENT]: () => import('../content/ContentScreen'),
  [RouteNames.PLAYER]: () => import('../player/PlayerScreen'),
  [RouteNames.COMMENTS]: notBuilt,
  [RouteNames.CAST]: notBuilt,
  [RouteNames.CREATOR]: notBuilt,

  [RouteNames.LOGIN]: () => import('../auth/login/LoginScreen2'),
  [RouteNames.SET_PASSWORD]: () => import('../auth/password/SetPasswordScreen'),
  [RouteNames.OTP]: () => import('../auth/otp/OTPScreen'),
  [RouteNames.DEVICES_LIST]: () => import('../auth/devices/DevicesListScreen'),

  [RouteNames.MORE]: () => import('../profile/more/MoreScreen'),
  [RouteNames.MY_LIST]: () => import('../profile/MyListScreen'),
  [RouteNames.PAGES]: () => import('../profile/pages/PageScreen'),
  [RouteNames.LANGUAGES]: () => import('../choices/languages/LanguagesMenu'),
  [RouteNames.NOTIFICATIONS]: () => import('../notifications/Notifications'),
  [RouteNames.PROFILE]: notBuilt,
  [RouteNames.TELL_US_MORE]: notBuilt,
  [RouteNames.USER_FEEDBACK]: notBuilt,
  [RouteNames.OFFLINE_VIDEOS]: notBuilt,
  [RouteNames.UPLOAD]: notBuilt,
  [RouteNames.UPLOADED_CONTENT]: notBuilt,

  [RouteNames.PAYMENT]: notBuilt,
  [RouteNames.PACKAGES]: notBuilt,
  [RouteNames.TRANSACTIONS]: notBuilt,
  [RouteNames.DONATIONS]: notBuilt,
  [RouteNames.CONTRIBUTION]: notBuilt,
  [RouteNames.CONTRIBUTION_PAYMENT]: notBuilt,
  [RouteNames.CONTRIBUTION_TRANSACTIONS]: notBuilt,

  [RouteNames.PODCAST_PLAYER]: notBuilt,
  [RouteNames.PODCAST]: notBuilt,
  [RouteNames.BOOK]: notBuilt,
  [RouteNames.CHAPTER]: notBuilt,
  [RouteNames.REELS]: notBuilt,
  [RouteNames.SAVED_REELS]: notBuilt,
  [RouteNames.SHORTS_REELS]: notBuilt,
  [RouteNames.LIVESTREAM]: notBuilt,
  [RouteNames.LIVESTREAM_FULLSCREEN]: notBuilt,
  [RouteNames.NEWS_LETTER]: notBuilt,
  [RouteNames.NEWS_LETTER_FULLSCREEN]: notBuilt,
  [RouteNames.EPG]: notBuilt,
  [RouteNames.Quiz]: notBuilt,
  [RouteNames.LEADERBOARD]: notBuilt,
  [RouteNames.THIRD_PARTY]: notBuilt,
  [RouteNames.MULTI_IFRAME]: notBuilt,
  [RouteNames.SINGLE_IFRAME]: notBuilt,
  [RouteNames.THIRD_PARTY_MULTI]: notBuilt,

  // Comes with the app: without a connection it could not be fetched any more.
  [RouteNames.NO_INTERNET]: async () => ({ default: NoInternetScreen }),
  [RouteNames.NOT_FOUND]: () => import('./NotFoundScreen'),
};

export const SCREENS = Object.fromEntries(
  Object.entries(LOADERS).map(([name, load]) => [name, loadedScreen(load)]),
) as Record<ScreenName, ReturnType<typeof loadedScreen>>;

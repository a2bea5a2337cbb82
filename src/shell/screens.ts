/*
 * Routes are tied here to the code of their screens, which is split off and fetched apart from the
 * app. Each loader is wrapped by `loadedScreen` together with a placeholder that knows the route's
 * name, so the placeholder can draw the outline that fits. The placeholders' own code is fetched
 * too, and a failure there is turned into an empty drawing. A loader that fails for a screen is
 * not caught here.
 */
import { createElement } from 'react';
import { loadedScreen, type LoadScreen as Load } from '../component/UI/loadedScreen';
import { RouteNames } from '../routes/RouteNames';
import type { ScreenName } from '../routes/RouteParams';
import NoInternetScreen from './NoInternetScreen';

/** The screen that each route shows. A screen's file exports it as its default and is fetched when it is first shown. */
const LOADERS: Record<ScreenName, Load> = {
  // Each import sits in a function, as a bare one would start fetching when this module is read.
  // The paths are written out because a bundler splits the code by the literal it finds. The
  // record's type asks for a loader for each screen name, so a new route without one doesn't
  // compile.
  [RouteNames.HOME]: () => import('../browse/HomeScreen'),
  [RouteNames.CHANNEL]: () => import('../browse/ChannelScreen'),
  [RouteNames.MORE_PLAYLIST]: () => import('../browse/MorePlaylistScreen'),
  [RouteNames.SEARCH]: () => import('../search/SearchScreen'),
  // This route has an outline in `ScreenShapes`, as search, packages and reels have. The sign-in
  // steps get their common ground there, and a route that it doesn't know draws nothing while it
  // waits.
  [RouteNames.CONTENT]: () => import('../content/ContentScreen'),
  [RouteNames.PLAYER]: () => import('../player/PlayerScreen'),
  [RouteNames.COMMENTS]: () => import('../reactions/CommentsScreen'),
  [RouteNames.CAST]: () => import('../creator/CastScreen'),
  [RouteNames.CREATOR]: () => import('../creator/CreatorScreen'),

  // The three sign-in steps are separate files, so going from one to the next can wait for code.
  // `ScreenShapes` keeps their ground in sight meanwhile.
  [RouteNames.LOGIN]: () => import('../auth/login/LoginScreen2'),
  [RouteNames.SET_PASSWORD]: () => import('../auth/password/SetPasswordScreen'),
  [RouteNames.OTP]: () => import('../auth/otp/OTPScreen'),
  [RouteNames.DEVICES_LIST]: () => import('../auth/devices/DevicesListScreen'),

  [RouteNames.MORE]: () => import('../profile/more/MoreScreen'),
  [RouteNames.MY_LIST]: () => import('../profile/MyListScreen'),
  [RouteNames.PAGES]: () => import('../profile/pages/PageScreen'),
  [RouteNames.LANGUAGES]: () => import('../choices/languages/LanguagesMenu'),
  [RouteNames.NOTIFICATIONS]: () => import('../notifications/Notifications'),
  [RouteNames.PROFILE]: () => import('../profile/ProfileScreen'),
  [RouteNames.TELL_US_MORE]: () => import('../profile/TellUsMoreScreen'),
  // The route's name decides nothing about the file: feedback is shown by the review screen, and
  // the podcast player further down by the audio player.
  [RouteNames.USER_FEEDBACK]: () => import('../creator/ReviewScreen'),
  [RouteNames.OFFLINE_VIDEOS]: () => import('../downloads/DownloadsScreen'),
  [RouteNames.UPLOAD]: () => import('../creator/UploadScreen'),
  [RouteNames.UPLOADED_CONTENT]: () => import('../creator/UploadedContentScreen'),

  [RouteNames.PAYMENT]: () => import('../checkout/PaymentScreen'),
  [RouteNames.PACKAGES]: () => import('../checkout/PackagesScreen'),
  [RouteNames.TRANSACTIONS]: () => import('../checkout/history/TransactionsScreen'),
  [RouteNames.DONATIONS]: () => import('../checkout/donations/DonationsScreen'),
  [RouteNames.CONTRIBUTION]: () => import('../checkout/contributions/ContributionScreen'),
  [RouteNames.CONTRIBUTION_PAYMENT]: () => import('../checkout/contributions/ContributionPaymentScreen'),
  [RouteNames.CONTRIBUTION_TRANSACTIONS]: () => import('../checkout/contributions/ContributionTransactionsScreen'),

  [RouteNames.PODCAST_PLAYER]: () => import('../audio/AudioPlayerScreen'),
  [RouteNames.PODCAST]: () => import('../audio/PodcastScreen'),
  [RouteNames.BOOK]: () => import('../media/books/BookScreen'),
  [RouteNames.CHAPTER]: () => import('../media/books/ChapterScreen'),
  [RouteNames.REELS]: () => import('../reels/ReelsScreen'),
  [RouteNames.SAVED_REELS]: () => import('../reels/SavedReelsScreen'),
  [RouteNames.SHORTS_REELS]: () => import('../reels/ShortSeriesScreen'),
  [RouteNames.LIVESTREAM]: () => import('../media/live/LiveStreamScreen'),
  [RouteNames.LIVESTREAM_FULLSCREEN]: () => import('../media/live/FullScreenLivePlayer'),
  [RouteNames.NEWS_LETTER]: () => import('../media/news/NewsScreen'),
  [RouteNames.NEWS_LETTER_FULLSCREEN]: () => import('../media/news/FullScreenNewsPlayer'),
  [RouteNames.EPG]: () => import('../media/guide/GuideScreen'),
  [RouteNames.Quiz]: () => import('../media/quiz/QuizScreen'),
  [RouteNames.LEADERBOARD]: () => import('../media/quiz/LeaderboardScreen'),
  [RouteNames.THIRD_PARTY]: () => import('../media/hosted/ThirdPartyScreen'),
  [RouteNames.MULTI_IFRAME]: () => import('../media/hosted/MultiIframeScreen'),
  [RouteNames.SINGLE_IFRAME]: () => import('../media/hosted/SingleIframeScreen'),
  [RouteNames.THIRD_PARTY_MULTI]: () => import('../media/hosted/ThirdPartyMultiScreen'),

  // Comes with the app: without a connection it could not be fetched any more.
  [RouteNames.NO_INTERNET]: async () => ({ default: NoInternetScreen }),
  // Unlike the screen for a lost connection, this one is fetched, so it needs the network the
  // first time.
  [RouteNames.NOT_FOUND]: () => import('./NotFoundScreen'),
};

/**
 * A component and not null, since what stands in for the module has to have a default export that
 * can be drawn.
 */
const NoShapes = () => null;

/** Small, and there before anybody presses anything. Without it a screen is empty until its code has come. */
export const ScreenShapes = loadedScreen(() => import('./ScreenShapes').catch(() => ({ default: NoShapes })));

/**
 * This runs once, when the module is read, and creates the placeholder elements at once, so
 * `ScreenShapes` has to be defined above it. The loaders are handed on here without being called.
 * `Object.fromEntries` widens the keys to strings, and the cast gives them back their names.
 */
export const SCREENS = Object.fromEntries(
  Object.entries(LOADERS).map(([name, load]) => [name, loadedScreen(load, createElement(ScreenShapes, { name: name as ScreenName }))]),
) as Record<ScreenName, ReturnType<typeof loadedScreen>>;

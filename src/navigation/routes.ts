import { RouteNames } from '../base/RouteNames';
import NoInternetScreen from '../profile/NoInternetScreen';
import { variableParts, type ParamKinds } from './links/addressParams';
import { loadedScreen, type LoadScreen as Load } from './loadedScreen';

export interface Route {
  /** The name that screens navigate by. */
  name: string;
  /** The address below the app's domain; a route without one is reached from inside only. */
  path?: string;
  /** What an address of this route can carry. Everything else that a screen hands over is lost on a reload. */
  params: ParamKinds;
  screen: ReturnType<typeof loadedScreen>;
}

/** The variable parts of the path are texts, unless `params` says otherwise. `params` adds the query's. */
function route(name: string, load: Load, path: string | null = name, params: ParamKinds = {}): Route {
  const inPath = Object.fromEntries(variableParts(path ?? '').map((part) => [part.name, 'text' as const]));
  return { name, ...(path === null ? {} : { path }), params: { ...inPath, ...params }, screen: loadedScreen(load) };
}

const notBuilt: Load = () => import('./PlannedScreen');

/**
 * Every screen of the app. The stack, the links and the loading of each screen's code follow from this
 * table. The first row is where the app opens. A screen's file exports it as its default.
 */
export const MAIN_SCREENS: Route[] = [
  route(RouteNames.HOME, () => import('../browse/HomeScreen'), ''),
  route(RouteNames.CHANNEL, () => import('../browse/ChannelScreen'), 'channel/:title?/:channelId?'),
  route(RouteNames.REELS, notBuilt, 'reels/:title?/:reelId?'),
  route(RouteNames.SEARCH, notBuilt, 'search', { data: { SearchedText: 'text' } }),
  route(RouteNames.MORE, () => import('../profile/more/MoreScreen'), 'more', { screen: 'text' }),
  route(RouteNames.LOGIN, () => import('../auth/login/LoginScreen2')),
  route(RouteNames.SET_PASSWORD, () => import('../auth/password/SetPasswordScreen')),
  // Whom the code is for stays out of the address.
  route(RouteNames.OTP, () => import('../auth/otp/OTPScreen'), 'otp', { loginWithOTP2: 'flag', continueLogin: 'flag', isForgetPassword: 'flag', changingPassword: 'flag', deviceId: 'text' }),
  route(RouteNames.CONTENT, () => import('../content/ContentScreen'), 'content/:title/:id', { genre: 'text', castName: 'text', playlistName: 'text' }),
  route(RouteNames.PLAYER, () => import('../player/PlayerScreen'), 'watch/:title/:id', { currentTime: 'number', trailer: 'flag' }),
  route(RouteNames.MORE_PLAYLIST, () => import('../browse/MorePlaylistScreen'), 'browse/:title/:id', { genre: 'text', playlistName: 'text', castId: 'text', castName: 'text' }),
  route(RouteNames.NEWS_LETTER, notBuilt, 'news/:title/:id'),
  route(RouteNames.NEWS_LETTER_FULLSCREEN, notBuilt, 'NewsFullScreen', { videoId: 'text', currentTime: 'number' }),
  route(RouteNames.LIVESTREAM_FULLSCREEN, notBuilt, 'LiveFullScreen', { videoId: 'text' }),
  route(RouteNames.PODCAST_PLAYER, notBuilt, 'music/:title/:id', { track: 'text', playlistId: 'text', audioId: 'text' }),
  route(RouteNames.PAYMENT, notBuilt, null),
  route(RouteNames.COMMENTS, notBuilt, 'comments', { videoId: 'text' }),
  route(RouteNames.UPLOAD, notBuilt),
  route(RouteNames.LEADERBOARD, notBuilt),
  route(RouteNames.LIVESTREAM, notBuilt, 'live-stream', { title: 'text', id: 'text' }),
  route(RouteNames.TELL_US_MORE, notBuilt),
  route(RouteNames.THIRD_PARTY, notBuilt, '~/:slug?', { title: 'text' }),
  route(RouteNames.NOTIFICATIONS, () => import('./notifications/Notifications')),
  route(RouteNames.MY_LIST, () => import('../profile/MyListScreen'), 'my-list/:id?'),
  // Comes with the app: without a connection it could not be fetched any more.
  route(RouteNames.NO_INTERNET, async () => ({ default: NoInternetScreen })),
  route(RouteNames.PAGES, () => import('../profile/pages/PageScreen'), ':key'),
  route(RouteNames.PROFILE, notBuilt),
  route(RouteNames.PACKAGES, notBuilt, 'packages/:id?'),
  route(RouteNames.TRANSACTIONS, notBuilt),
  route(RouteNames.OFFLINE_VIDEOS, notBuilt),
  route(RouteNames.UPLOADED_CONTENT, notBuilt),
  route(RouteNames.LANGUAGES, () => import('../profile/languages/LanguagesMenu'), 'languages/:popup?', { popup: 'flag' }),
  route(RouteNames.DEVICES_LIST, () => import('../auth/devices/DevicesListScreen'), 'devices-list', { pending: 'flag' }),
  route(RouteNames.SAVED_REELS, notBuilt),
  route(RouteNames.DONATIONS, notBuilt, 'donations/:contentId?/:isReel?', { isReel: 'flag' }),
  route(RouteNames.NOT_FOUND, () => import('../core/shell/NotFoundScreen')),
  route(RouteNames.MULTI_IFRAME, notBuilt, 'multi-iframe/:title?'),
  route(RouteNames.SINGLE_IFRAME, notBuilt, null),
  route(RouteNames.THIRD_PARTY_MULTI, notBuilt, 'third-party-multi/:title?'),
  route(RouteNames.PODCAST, notBuilt, 'podcast/:title/:id', { track: 'text' }),
  route(RouteNames.BOOK, notBuilt, 'book/:title/:id'),
  route(RouteNames.CHAPTER, notBuilt, 'chapter/:title/:id/:chapter'),
  route(RouteNames.CONTRIBUTION, notBuilt),
  route(RouteNames.CONTRIBUTION_PAYMENT, notBuilt, 'contribution-payment/:id'),
  route(RouteNames.CONTRIBUTION_TRANSACTIONS, notBuilt),
  route(RouteNames.EPG, notBuilt),
  route(RouteNames.CREATOR, notBuilt, 'creator', { creatorId: 'text' }),
  route(RouteNames.Quiz, notBuilt, null),
  route(RouteNames.CAST, notBuilt, 'cast', { castId: 'text', contentId: 'text' }),
  route(RouteNames.USER_FEEDBACK, notBuilt),
  route(RouteNames.SHORTS_REELS, notBuilt, 'shorts-reels/:id', { episodeId: 'text' }),
];

import { variableParts, type ParamKinds } from './addressParams';
import type { RouteParams, ScreenName } from './RouteParams';

type Carried<Name extends ScreenName> = { readonly [Param in keyof NonNullable<RouteParams[Name]>]?: ParamKinds[string] };

/**
 * The address below the app's domain, and what its query carries beside the variable parts of the path. Everything
 * else that a screen hands over is lost on a reload. A route without an address is reached from inside only.
 */
type Address<Name extends ScreenName> = string | readonly [path: string, query: Carried<Name>] | null;

/** Every route of the app. `src/shell/screens.ts` says which screen each one shows. */
const ADDRESSES: { readonly [Name in ScreenName]: Address<Name> } = {
  home: '',
  channel: 'channel/:title?/:channelId?',
  reels: 'reels/:title?/:reelId?',
  search: ['search', { data: { SearchedText: 'text' } }],
  more: ['more', { screen: 'text' }],

  login: 'login',
  // Whom a password or a code is for, and what has proved it, stay out of the address.
  'set-password': ['set-password', { newUser: 'flag', changingPassword: 'flag' }],
  otp: [
    'otp',
    {
      loginWithOTP2: 'flag',
      continueLogin: 'flag',
      isForgetPassword: 'flag',
      changingPassword: 'flag',
      otpAlreadySent: 'flag',
      deviceId: 'text',
    },
  ],
  'devices-list': ['devices-list', { pending: 'flag' }],

  content: ['content/:title/:id', { genre: 'text', castName: 'text', playlistName: 'text' }],
  watch: ['watch/:title/:id', { currentTime: 'number', trailer: 'flag' }],
  browse: ['browse/:title/:id', { genre: 'text', playlistName: 'text', castId: 'text', castName: 'text' }],
  news: 'news/:title/:id',
  NewsFullScreen: ['NewsFullScreen', { title: 'text', id: 'text', currentTime: 'number' }],
  LiveFullScreen: ['LiveFullScreen', { title: 'text', id: 'text' }],
  'live-stream': ['live-stream', { title: 'text', id: 'text' }],
  comments: ['comments', { videoId: 'text' }],
  cast: ['cast', { castId: 'text', contentId: 'text' }],
  creator: ['creator', { creatorId: 'text' }],

  music: ['music/:title/:id', { track: 'text', playlistId: 'text', audioId: 'text' }],
  podcast: ['podcast/:title/:id', { track: 'text' }],
  book: 'book/:title/:id',
  chapter: 'chapter/:title/:id/:chapter',
  'shorts-reels': ['shorts-reels/:id', { episodeId: 'text' }],
  'saved-reels': 'saved-reels',

  'my-list': 'my-list/:id?',
  notifications: 'notifications',
  profile: 'profile',
  languages: ['languages/:popup?', { popup: 'flag' }],
  'offline-videos': 'offline-videos',
  'upload-content': 'upload-content',
  upload: 'upload',
  'tell-us-more': 'tell-us-more',
  'user-feedback': ['user-feedback', { id: 'text' }],

  payment: null,
  packages: ['packages/:id?', { forDevices: 'flag' }],
  transactions: 'transactions',
  donations: ['donations/:contentId?/:isReel?', { isReel: 'flag' }],
  contribution: 'contribution',
  'contribution-payment': 'contribution-payment/:id',
  'contribution-transactions': 'contribution-transactions',

  pages: ':key',
  'third-party': ['~/:slug?', { title: 'text' }],
  'multi-iframe': 'multi-iframe/:title?',
  'single-iframe': null,
  'third-party-multi': ['third-party-multi/:title?', { iframeUrl: 'text' }],
  epg: 'epg',
  quiz: null,
  leaderboard: 'leaderboard',
  'no-internet': 'no-internet',
  'not-found': 'not-found',
};

export interface Route {
  path?: string;
  /** What the address can carry, and as what. The variable parts of a path are texts unless the query says otherwise. */
  params: ParamKinds;
}

function toRoute(address: Address<ScreenName>): Route {
  if (address === null) return { params: {} };
  const [path, query] = typeof address === 'string' ? [address, {}] : address;
  const inPath = Object.fromEntries(variableParts(path).map(({ name }) => [name, 'text' as const]));
  return { path, params: { ...inPath, ...(query as ParamKinds) } };
}

export const ROUTES = Object.fromEntries(Object.entries(ADDRESSES).map(([name, address]) => [name, toRoute(address)])) as {
  readonly [Name in ScreenName]: Route;
};

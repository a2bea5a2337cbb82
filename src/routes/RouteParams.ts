import type { PickedFile } from '../platform/filePicker/contract';
import type { ContentRecord, PlaylistRecord } from '../services/records';

/** A title of the catalogue: `id` is its content key, `title` only makes its address readable. */
interface Titled {
  id: string;
  title?: string;
}

/** The steps of a sign-in hand on whom it is for. */
interface Account {
  emailOrPhone?: string;
  deviceId?: string;
}

/** What each route takes. An address carries only texts, numbers and flags of it (see `ROUTES`). */
export type RouteParams = {
  /** The channel to begin with stays out of the address. */
  home: { channelId?: string } | undefined;
  channel: { channelId?: string; title?: string } | undefined;
  reels: { reelId?: string; title?: string } | undefined;
  search: { data?: { SearchedText?: string } } | undefined;
  more: { screen?: string } | undefined;

  login: Account | undefined;
  'set-password': (Account & { token?: string; newUser?: boolean; changingPassword?: boolean }) | undefined;
  otp:
    | (Account & {
        /** The code signs in by itself. */
        loginWithOTP2?: boolean;
        /** The code makes room for a sign-in that the device limit holds up. */
        continueLogin?: boolean;
        /** The code stands for a forgotten password, or one that is to be changed. */
        isForgetPassword?: boolean;
        changingPassword?: boolean;
        otpAlreadySent?: boolean;
      })
    | undefined;
  'devices-list': { pending?: boolean } | undefined;

  content: Titled & { genre?: string; castName?: string; playlistName?: string };
  watch: Titled & {
    /** Where to start, in seconds. */
    currentTime?: number;
    trailer?: boolean;
    /** A downloaded file, or a film that the viewer has uploaded: these need no player page. */
    offlineVideoUri?: string;
    uploadedVideoUrl?: string;
    isDolby?: boolean;
    /** The caller keeps the item in the mini player, with its list. */
    contentUrl?: string;
    video?: ContentRecord;
    playlist?: PlaylistRecord;
  };
  browse: Titled & {
    genre?: string;
    playlistName?: string;
    castId?: string;
    castName?: string;
    onPress?: (item: ContentRecord, contentType: 'video' | 'series') => void;
    onLongPress?: (index: number, item: ContentRecord) => void;
  };
  news: Titled & { currentTime?: number };
  NewsFullScreen: Titled & { currentTime?: number };
  LiveFullScreen: Titled;
  'live-stream': Titled;
  comments: { videoId: string };
  cast: { castId?: string; contentId?: string };
  creator: { creatorId?: string };

  music: {
    id?: string;
    title?: string;
    track?: string;
    playlistId?: string;
    audioId?: string;
    audio?: object;
    play?: boolean;
  };
  podcast: Titled & { track?: string };
  book: Titled;
  chapter: Titled & { chapter: string };
  'shorts-reels': { id: string; episodeId?: string; shortSeries?: ContentRecord };
  'saved-reels': undefined;

  'my-list': { id?: string } | undefined;
  notifications: undefined;
  profile: undefined;
  languages: { popup?: boolean } | undefined;
  'offline-videos': undefined;
  'upload-content': undefined;
  upload: { file?: PickedFile; home?: boolean } | undefined;
  'tell-us-more': undefined;
  /** `id` is the key of the title; whoever has its record hands that over too. */
  'user-feedback': { id?: string; content?: ContentRecord; onReviewUpdate?: () => void } | undefined;

  payment: undefined;
  /** `forDevices`: an account that was proved waits for room for this device. Whoever comes later by another way is a guest. */
  packages: { id?: string; forDevices?: boolean } | undefined;
  transactions: undefined;
  donations: { contentId?: string; isReel?: boolean; isLiveScreen?: boolean } | undefined;
  contribution: undefined;
  'contribution-payment': { id: string };
  'contribution-transactions': undefined;

  pages: { key: string; title?: string };
  'third-party': { slug?: string; title?: string } | undefined;
  'multi-iframe': { title?: string } | undefined;
  'single-iframe': { title?: string } | undefined;
  /** The title tells which of the listed pages it is. */
  'third-party-multi': { title?: string; iframeUrl?: string } | undefined;
  epg: undefined;
  quiz: undefined;
  leaderboard: undefined;
  'no-internet': undefined;
  'not-found': undefined;
};

/** A route that has a screen. */
export type ScreenName = keyof RouteParams;

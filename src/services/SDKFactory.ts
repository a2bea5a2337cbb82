/*
 * Maps short words to the client classes of the back-end services and makes instances of them on
 * demand. The table is the single source: the permitted keys and the type that each key yields are
 * both derived from it, so a new service needs only its import and one row.
 */
import { AdminUser } from './clients/AdminUser';
import { Advt } from './clients/Advt';
import { AdvtConfigs } from './clients/AdvtConfigs';
import { Channel } from './clients/Channel';
import { Comments } from './clients/Comments';
import { CommentsSDK } from './clients/CommentsSDK';
import { ContentPartner } from './clients/ContentPartner';
import { ContinueWatching } from './clients/ContinueWatching';
import { Contribution } from './clients/Contribution';
import { Coupon } from './clients/Coupon';
import { CREATOR } from './clients/CREATOR';
import { Drive } from './clients/Drive';
import { EPG } from './clients/EPG';
import { FileUploader } from './clients/FileUploader';
import { Genre } from './clients/Genre';
import { InteractionSDK } from './clients/InteractionSDK';
import { Likes } from './clients/Likes';
import { LocationCurrency } from './clients/LocationCurrency';
import { MultiBannerAds } from './clients/MultiBannerAds';
import { Notifications } from './clients/Notifications';
import { Orders } from './clients/Orders';
import { OTPVerification } from './clients/OTPVerification';
import { Packages } from './clients/Packages';
import { Payment } from './clients/Payment';
import { Playlists } from './clients/Playlists';
import { Search } from './clients/Search';
import { Series } from './clients/Series';
import { Trending } from './clients/Trending';
import { User } from './clients/User';
import { WatchHistory } from './clients/WatchHistory';
import { WatchLater } from './clients/WatchLater';
import { YOX } from './clients/YOX';
import { ZembloSDK } from './clients/ZembloSDK';

/** Every client by the word that callers know it by. */
const CLIENTS = {
  user: User,
  channel: Channel,
  playlists: Playlists,
  yox: YOX,
  trending: Trending,
  'watch-later': WatchLater,
  'watch-history': WatchHistory,
  drives: Drive,
  series: Series,
  packages: Packages,
  orders: Orders,
  advt: Advt,
  'location-currency': LocationCurrency,
  coupon: Coupon,
  payment: Payment,
  'continue-watching': ContinueWatching,
  genre: Genre,
  likes: Likes,
  comments: Comments,
  search: Search,
  advtConfigs: AdvtConfigs,
  multiBannerAds: MultiBannerAds,
  'file-upload': FileUploader,
  notifications: Notifications,
  'content-partner': ContentPartner,
  'otp-verification': OTPVerification,
  contribution: Contribution,
  zemblo: ZembloSDK,
  epg: EPG,
  commentsV2: CommentsSDK,
  'admin-user': AdminUser,
  creator: CREATOR,
  interaction: InteractionSDK,
};

/**
 * Follows the table by itself, so removing or renaming a row turns each typed use of the old word
 * into a compile error.
 */
export type ClientKey = keyof typeof CLIENTS;

/** Makes the client of one back-end service, a new one each time: callers use it and drop it. */
export class SDKFactory {
  /**
   * The key decides the result's type: `create('user')` is typed as a `User`, `create('drives')`
   * as a `Drive`, without a cast at the call.
   */
  create<Key extends ClientKey>(key: Key): InstanceType<(typeof CLIENTS)[Key]> {
    const Client = CLIENTS[key];
    // The constructor gets no arguments, so a class in the table must manage without them. A key
    // that slipped past the type check finds no class and yields undefined here instead of
    // throwing; the cast, needed because `Client` is a union of classes, keeps that out of the
    // return type.
    return (Client && new Client()) as InstanceType<(typeof CLIENTS)[Key]>;
  }

  getAuthorization() {}
}

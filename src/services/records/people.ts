import { date, name, zero } from './content';
import { flag, list, number, orElse, record, text, word, type Read } from './readers';

const billingAddress = record({
  name: text,
  mobile: text,
  streetAdd1: text,
  streetAdd2: text,
  city: text,
  state: text,
  zipCode: text,
  country: text,
});
export type BillingAddress = Read<typeof billingAddress>;

export const user = record(
  {
    _id: text,
    /** Only in replies to a sign-in. */
    token: text,
    deviceId: text,
    username: text,
    name: text,
    email: text,
    mobile: text,
    phoneCountryCode: text,
    dob: text,
    img: text,
    languages: list(text),
    switchers: list(text),
    cities: list(text),
    platforms: list(text),
    country: text,
    /** 1 = active. */
    status: number,
    verified: flag,
    appId: text,
    billingAddress,
    isSocialAuthVerified: flag,
  },
  '_id',
);
export type UserRecord = Read<typeof user>;

/** How an account is to be entered, told when its name was typed. */
export const signInStart = record({ _id: text, loginMethod: word('loginWithOTP', 'loginWithPassword'), passwordAvailable: flag }, '_id');
export type SignInStart = Read<typeof signInStart>;

/** One signed-in device of a user. */
export const device = record({ _id: text, deviceName: name, deviceType: name, createdAt: date, status: number }, '_id');
export type DeviceRecord = Read<typeof device>;

/** Where and on how many devices a user may watch. */
export const deviceLimits = record({
  /** The user's packages limit the devices. */
  restrictionEnabled: orElse(flag, () => false),
  maxDevices: number,
  platforms: list(text),
});
export type DeviceLimits = Read<typeof deviceLimits>;

export const notification = record(
  {
    _id: text,
    createdAt: date,
    heading: name,
    title: name,
    image: text,
    redirectionURL: text,
    /** A coupon code to copy. */
    coupon: text,
  },
  '_id',
);
export type NotificationRecord = Read<typeof notification>;

/** A comment of the first comments service. */
export const comment = record({ _id: text, message: name, username: name, userId: name, appId: text, videoId: name, orgId: text }, '_id');
export type CommentRecord = Read<typeof comment>;

/** A comment of the paged comments service. */
const pagedComment = record(
  {
    _id: text,
    userId: name,
    userName: text,
    message: name,
    createdAt: date,
    /** The comment that this one answers. */
    parentID: text,
  },
  '_id',
);
export type PagedComment = Read<typeof pagedComment>;

export const commentPage = record({ comments: orElse(list(pagedComment), () => []), totalPages: zero, totalComments: zero });
export type CommentPage = Read<typeof commentPage>;

/** What one user said about one item. */
export const interaction = record(
  {
    user: record({ _id: text, name: text }),
    interaction: record({
      comment: record({ _id: name, message: text }, 'message'),
      rating: record({ rating: number }, 'rating'),
      liked: record({ liked: flag }, 'liked'),
    }),
  },
  'interaction',
);
export type InteractionRecord = Read<typeof interaction>;

export const like = record({ _id: text, videoId: name, userId: name, appId: text, orgId: text, liked: flag, status: number }, '_id');
export type LikeRecord = Read<typeof like>;

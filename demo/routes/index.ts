/*
 * Joins the route tables into one router, through which a request finds its handler. A new table
 * must be both imported and passed to createRouter, or its paths stay unknown to routeFor. The
 * tables in elsewhere.ts are not passed here, so this router does not answer for them.
 */
import { createRouter } from '../http/router';
import { boss } from './boss';
import { channels } from './channels';
import { comments } from './comments';
import { commentsV2 } from './commentsV2';
import { continueWatching } from './continueWatching';
import { coupons } from './coupons';
import { creators } from './creators';
import { drives } from './drives';
import { epg } from './epg';
import { fileUpload } from './fileUpload';
import { genres } from './genres';
import { likes } from './likes';
import { multiBannerAds } from './multiBannerAds';
import { notifications } from './notifications';
import { orders } from './orders';
import { packages } from './packages';
import { partners } from './partners';
import { payment } from './payment';
import { playlists } from './playlists';
import { searchHelper } from './searchHelper';
import { series } from './series';
import { signIn } from './signIn';
import { smartQuiz } from './smartQuiz';
import { temple } from './temple';
import { trendings } from './trendings';
import { users } from './users';
import { watchHistory } from './watchHistory';
import { watchLater } from './watchLater';
import { yoxConfig } from './yoxConfig';
import { zemblo } from './zemblo';

/**
 * Keys such as 'POST kesp/likes videoId liked' hold the method, the path and then the names of
 * inputs. Handlers read names with a question mark from the query and the others from the body, so
 * a handler that needs another input should have it named in its key.
 */
export const routeFor = createRouter(
  yoxConfig,
  signIn,
  users,
  channels,
  zemblo,
  drives,
  playlists,
  watchLater,
  continueWatching,
  watchHistory,
  trendings,
  smartQuiz,
  series,
  genres,
  searchHelper,
  epg,
  orders,
  packages,
  coupons,
  payment,
  temple,
  comments,
  commentsV2,
  likes,
  boss,
  multiBannerAds,
  fileUpload,
  notifications,
  partners,
  creators,
);

/*
 * Gathers the catalogue's modules into the one Seed object that the demo starts from. Some
 * collections are constants made at import; others are functions called anew in seed(), which is
 * how the dates of the news and the guide keep up with the clock.
 */
import type { Seed } from '../seed';
import { banners, sponsors } from './banners';
import { bookRecords } from './books';
import { channels, playlists } from './channels';
import { cities, genres, languages, switchers } from './choices';
import { configuration } from './configuration';
import { contributionPage, contributions, multiIframes, pincodes, polls, quiz, searchSuggestions, thirdPartyLinks } from './extras';
import { films } from './films';
import { withGaps } from './gaps';
import { guide } from './guide';
import { music } from './music';
import { news } from './news';
import { coupons, packages } from './packages';
import { casts, creators } from './people';
import { reels } from './reels';
import { episodes, series, shortEpisodes } from './series';
import { titleId } from './titles';
import { comments, notifications, orders, users } from './users';

/** The records of a fresh start: a new copy at each call, with dates that follow the clock. */
export function seed(): Seed {
  // The copy has to come first, because withGaps deletes members in place. On the shared
  // constants, the first call would take the name from “The sea”, and the second would throw
  // because nobody is called that. structuredClone also throws on functions, so records must be
  // plain data.
  return withGaps(structuredClone({
    configuration: configuration(),
    channels,
    playlists,
    content: [...films, ...episodes, ...shortEpisodes, ...music, ...bookRecords, ...news(), ...reels, ...banners, ...sponsors],
    series,
    genres,
    casts,
    creators,
    users: users(),
    packages,
    coupons,
    orders: orders(),
    notifications: notifications(),
    comments: comments(),
    languages,
    switchers,
    cities,
    epg: guide(),
    polls,
    contributions,
    contributionPage,
    multiIframes,
    thirdPartyLinks,
    quiz,
    mostSearched: ['the-ninth-platform', 'heist-on-marine-drive', 'tuk-tuk-to-the-moon', 'monsoon-letters', 'saturn-return', 'the-great-pickle-war', 'black-water', 'sunday-aunties'].map(titleId),
    searchSuggestions,
    pincodes,
  }));
}

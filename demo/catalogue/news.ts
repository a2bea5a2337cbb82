/*
 * Makes the news articles and two live broadcasts, all dated back from the moment of the call.
 * That is why news() is a function, while the lists of ids are constants: ids hash slugs and
 * labels, which do not move with the clock.
 */
import type { SeedContent } from '../seed';
import { idOf } from './idOf';
import { newsItems } from './newsItems';
import { posterOf, stillOf } from './pictures';
import { streamOf, termsOf, titleId } from './titles';

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();

/**
 * Text that begins with an angle bracket passes as it is, the rest is wrapped in a paragraph. The
 * releaseDate is a UTC day: at 03:00 UTC, a story aged 5 carries yesterday's date.
 */
const articles = (): SeedContent[] =>
  newsItems.map(({ slug, title, summary, paragraphs, age }) => ({
    _id: idOf(`news ${slug}`),
    type: 'video',
    isNews: true,
    title,
    newsSummary: summary,
    description: paragraphs.map((text) => (text.startsWith('<') ? text : `<p>${text}</p>`)).join('<p><br></p>'),
    showTitle: true,
    genres: ['News'],
    ageRating: 'U',
    releaseDate: hoursAgo(age).slice(0, 10),
    createdAt: hoursAgo(age),
    isVideoFree: true,
    ...stillOf(`news-${slug}`),
    videoMetadata: { duration: 48 },
    webhookResponse: { sourceUrl: '/media/films/dusk.mp4', duration: 48 },
  }));

/**
 * concert() spreads this record and replaces what differs, so a member added here, like views or
 * donation, turns up there too unless it is overridden.
 */
const live = (): SeedContent => ({
  _id: titleId('sunrise-from-varkala'),
  type: 'video',
  live: true,
  title: 'Sunrise from Varkala',
  description: 'One camera on a cliff, the sea, and whatever happens. Live every morning.',
  genres: ['Live', 'Documentary'],
  ageRating: 'U',
  releaseDate: hoursAgo(1).slice(0, 10),
  createdAt: hoursAgo(1),
  goLiveTime: hoursAgo(1),
  views: 12840,
  isVideoFree: true,
  donation: [51, 101, 501].map((amount) => ({ _id: idOf(`donation ${amount}`), amount })),
  ...posterOf('sunrise-from-varkala'),
  webhookResponse: { accessUrl: streamOf('sunrise-from-varkala') },
});

/** For whoever has a package. */
const concert = (): SeedContent => ({
  ...live(),
  _id: idOf('live rooftop raga'),
  title: 'A Raga on the Roof',
  description: 'Forty cushions, one sitar, and the city below. Live from the festival’s first night.',
  genres: ['Live', 'Music'],
  isVideoFree: false,
  ...termsOf('premium'),
  ...stillOf('news-festival-rooftops'),
  webhookResponse: { accessUrl: streamOf('a-raga-on-the-roof') },
});

/**
 * Repeats the slug and the label that live() and concert() use for their ids; a change there has
 * to be made here as well.
 */
export const liveIds = [titleId('sunrise-from-varkala'), idOf('live rooftop raga')];
export const news = (): SeedContent[] => [live(), concert(), ...articles()];
export const newsIds = newsItems.map(({ slug }) => idOf(`news ${slug}`));

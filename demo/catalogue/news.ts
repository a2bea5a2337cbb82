import type { SeedContent } from '../seed';
import { idOf } from './idOf';
import { newsItems } from './newsItems';
import { posterOf, stillOf } from './pictures';
import { streamOf, titleId } from './titles';

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();

const articles = (): SeedContent[] =>
  newsItems.map(({ slug, title, summary, paragraphs, age }) => ({
    _id: idOf(`news ${slug}`),
    type: 'video',
    isNews: true,
    title,
    newsSummary: summary,
    description: paragraphs.map((text) => `<p>${text}</p>`).join('<p><br></p>'),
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

export const news = (): SeedContent[] => [live(), ...articles()];
export const newsIds = newsItems.map(({ slug }) => idOf(`news ${slug}`));

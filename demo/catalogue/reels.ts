import type { SeedContent } from '../seed';
import { clips } from './clips';
import { idOf } from './idOf';
import { creatorId } from './people';
import { stillOf } from './pictures';
import { streamOf } from './titles';

export const reels: SeedContent[] = clips.map(({ slug, title, about, creator, views }, index) => ({
  _id: idOf(`reel ${slug}`),
  type: 'video',
  isReel: true,
  isPortrait: true,
  title,
  description: about,
  creatorId: creatorId(creator),
  reelViews: views,
  likes: Math.round(views / 17),
  views,
  createdAt: new Date(Date.UTC(2026, 11, 28 - index * 3, 12)).toISOString(),
  isVideoFree: true,
  reelConfig: { views: true, likes: true, comments: true, share: true, donation: index === 1, save: true },
  ...(index === 1 && { donation: [21, 51, 101].map((amount) => ({ _id: idOf(`donation ${slug} ${amount}`), amount })) }),
  ...stillOf(`reel-${slug}`),
  videoMetadata: { duration: 12 },
  webhookResponse: { accessUrl: streamOf(`upright-${slug}`), duration: 12 },
}));

export const reelIds = reels.map(({ _id }) => _id);

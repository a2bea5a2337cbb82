/*
 * Builds the upright clips of the demo. The list of clips is laid out ten times, with the first
 * parts before the second ones, and the place in that long list then sets a reel's date and its
 * odd cases.
 */
import type { SeedContent } from '../seed';
import { clips } from './clips';
import { idOf } from './idOf';
import { creatorId } from './people';
import { stillOf } from './pictures';
import { streamOf } from './titles';

/** Each clip comes again in further parts, so that there is more than anybody watches in one go. */
const PARTS = 10;
/**
 * Part one keeps the bare slug as its name. A clip with 900 views has 450 in part 2 and 300 in
 * part 3.
 */
const all = Array.from({ length: PARTS }, (_none, part) =>
  clips.map((clip) => ({
    ...clip,
    name: part ? `${clip.slug} ${part + 1}` : clip.slug,
    title: part ? `${clip.title}, part ${part + 1}` : clip.title,
    views: Math.round(clip.views / (part + 1)),
  })),
).flat();

/**
 * Days below one roll back into earlier months: index 10 asks for 28 − 30 and gets 28 November.
 */
export const reels: SeedContent[] = all.map(({ slug, name, title, about, creator, views }, index) => ({
  _id: idOf(`reel ${name}`),
  type: 'video',
  isReel: true,
  isPortrait: true,
  title,
  // Some makers write nothing, and some want no likes.
  description: index === 8 ? undefined : about,
  creatorId: creatorId(creator),
  reelViews: views,
  likes: Math.round(views / 17),
  views,
  createdAt: new Date(Date.UTC(2026, 11, 28 - index * 3, 12)).toISOString(),
  isVideoFree: true,
  reelConfig: { views: true, likes: index !== 7, comments: true, share: true, donation: index === 1, save: true },
  ...(index === 1 && { donation: [21, 51, 101].map((amount) => ({ _id: idOf(`donation ${slug} ${amount}`), amount })) }),
  ...stillOf(`reel-${slug}`),
  videoMetadata: { duration: 12 },
  webhookResponse: { accessUrl: streamOf(`upright-${slug}`), duration: 12 },
}));

export const reelIds = reels.map(({ _id }) => _id);

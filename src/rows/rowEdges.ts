import { measures } from '../core/form';
import type { ThemeConfig } from '../services/records';

/** What some customers' desktops keep free on the left, where there is no rail. */
const LEFT_SIDE_GAP = 40;

/**
 * What a row keeps clear on its left; how far inside their places cards begin, and so does everything that stands in one
 * line with them; and what a hero, a banner and a row's title keep clear on their right.
 */
export function rowEdges({ sidebar, leftSideGap }: Pick<ThemeConfig, 'sidebar' | 'leftSideGap'>, isDesktop: boolean) {
  const { edge, across, right } = measures(isDesktop);
  // A phone's cards are moved out of the window, and not out of a frame in it.
  if (!isDesktop) return { indent: 0, inset: edge, right };
  return { indent: edge - across / 2 + (leftSideGap && !sidebar ? LEFT_SIDE_GAP : 0), inset: across / 2, right };
}

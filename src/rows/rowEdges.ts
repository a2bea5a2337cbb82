import type { ThemeConfig } from '../services/records';

/**
 * What a row keeps clear on its left; how far inside their places cards begin, and so does everything that stands in one
 * line with them; and what a hero, a banner and a row's title keep clear on their right.
 */
export const rowEdges = ({ sidebar }: Pick<ThemeConfig, 'sidebar'>, isDesktop: boolean) =>
  isDesktop ? { indent: sidebar ? 8 : 16, inset: 3, right: 24 } : { indent: 0, inset: 8, right: 8 };

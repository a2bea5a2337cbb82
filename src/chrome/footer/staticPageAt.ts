import { hyphenToCamelCase } from '../../core/utilities/letterCase';
import type { ThemeConfig } from '../../services/records';
import { type StaticPage, StaticPagesConfigs } from './StaticPagesConfigs';

type Theme = Partial<Pick<ThemeConfig, 'iconText' | 'screens' | 'footerLinks'>>;

/** The page that a word in an address means: one that every app may have, or one that this customer's footer lists. */
export function staticPageAt(word: string, theme: Theme = {}): StaticPage | undefined {
  const listed = (theme.footerLinks ?? []) as StaticPage[];
  // People type capitals.
  const key = hyphenToCamelCase(word).toLowerCase();
  return [...StaticPagesConfigs({ themeConfig: theme as ThemeConfig }), ...listed].find((page) => page.key?.toLowerCase() === key);
}

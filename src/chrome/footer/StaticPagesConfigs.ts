import type { FooterLink, StaticPageKey, ThemeConfig } from '../../services/records';

/** A page that the customer has written, as the footer and the menus list it. */
export interface StaticPage extends FooterLink {
  /** Under which the configuration keeps the page's text. */
  key: StaticPageKey | (string & {});
  icon?: string;
}

/** Page key, label and switch; the last two go by names of their own. */
const PAGES: [key: StaticPageKey, label: string, screen: string][] = [
  ['aboutUs', 'aboutUs', 'aboutUs'],
  ['contentPolicy', 'privacyPolicy', 'privacyPolicy'],
  ['termsAndConditions', 'termsAndConditions', 'termsAndCondition'],
  ['refundPolicy', 'refundPolicy', 'refundPolicy'],
  ['help', 'contactUs', 'help'],
  ['faqs', 'faqs', 'faqs'],
  ['grievanceManagement', 'grievanceManagement', 'grievanceManagement'],
  ['support', 'support', 'support'],
];

interface Context {
  themeConfig?: Pick<ThemeConfig, 'iconText' | 'screens'>;
}

export const StaticPagesConfigs = ({ themeConfig: { iconText = {}, screens = {} } = {} }: Context): StaticPage[] =>
  PAGES.map(([key, label, screen]) => ({ key, title: iconText[label] ?? '', status: Boolean(screens[screen]), icon: label }));

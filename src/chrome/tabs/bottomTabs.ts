import type { Tab } from './configureScreens';

/** The tabs as the bar shows them now. Empty on a desktop, which has no bar. */
export let BOTTOM_TAB_SCREENS: readonly Tab[] = [];

export const publishTabs = (tabs: readonly Tab[]) => {
  BOTTOM_TAB_SCREENS = tabs;
};

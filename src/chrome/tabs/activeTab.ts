import { RouteNames } from '../../routes/RouteNames';
import type { Tab } from './configureScreens';

interface StackRoute {
  name: string;
  params?: object;
}

/** A tab is known by its route; the bottom channels share one and are known by their ids. */
export const keyOfTab = ({ name, options }: Tab): string => options.channelId ?? name;

/** The tab of the topmost tab route, also under pages that were opened from it; nothing when there is none. */
export function activeTabKey(routes: readonly StackRoute[], tabs: readonly Tab[]): string | undefined {
  const route = routes.findLast(({ name }) => name === RouteNames.CHANNEL || tabs.some((tab) => tab.name === name));
  if (route?.name !== RouteNames.CHANNEL) return route?.name;
  return (route.params as { channelId?: string } | undefined)?.channelId ?? '';
}

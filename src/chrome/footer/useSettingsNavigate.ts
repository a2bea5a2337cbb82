/*
 * Returns a press handler that goes to the shared pages route with the page's key in hyphens,
 * which `staticPageAt` turns back.
 */
import { useNavigate } from '../../core/hooks/ThemeHooks';
import { camelCaseToHyphen } from '../../core/utilities/letterCase';
import { RouteNames } from '../../routes/RouteNames';
import type { StaticPage } from './StaticPagesConfigs';

/** Opens a page that the customer has written. */
export function useSettingsNavigate({ key }: Pick<StaticPage, 'key'>) {
  const navigate = useNavigate();
  return () => navigate(RouteNames.PAGES, { key: camelCaseToHyphen(key) });
}

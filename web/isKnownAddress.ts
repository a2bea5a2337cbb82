import { staticPageAt } from '../src/chrome/footer/staticPageAt';
import { RouteNames } from '../src/routes/RouteNames';
import { ROUTES } from '../src/routes/routes';
import type { ThemeConfig } from '../src/services/records';

/** Leads to no screen, but is meant: others send visitors here, who are led on. */
const LED_ON: string[] = [RouteNames.LOGIN1, RouteNames.AUTH_CALLBACK];

/** Shown at whatever address leads nowhere. */
const { [RouteNames.NOT_FOUND]: _notFound, ...SCREENS } = ROUTES;
const PATHS = [...Object.values(SCREENS).flatMap(({ path }) => (path === undefined || path.startsWith(':') ? [] : [path])), ...LED_ON];

/** "watch/:title/:id?" as a pattern for the addresses of that form. */
const toPattern = (path: string) => new RegExp(`^/?${path.replace(/\/:\w+\?/g, '(/[^/]+)?').replace(/:\w+/g, '[^/]+')}/?$`);
const PATTERNS = PATHS.map(toPattern);

/** Whether the app shows something at an address, and not that there is nothing. */
export const isKnownAddress = (path: string, theme: ThemeConfig | undefined) =>
  PATTERNS.some((pattern) => pattern.test(path)) || Boolean(staticPageAt(path.replace(/^\/|\/$/g, ''), theme));

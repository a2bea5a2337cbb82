import type { Call } from './call';
import { readable } from './readable';

type Handler = (call: Call) => unknown;

/**
 * "PUT coupons/:id/useCoupon userId" to what answers it: a method and a path, then whatever may come with them, as "?name" in
 * the query and as "name" in the body, where "*" is anything. The first entry that fits is taken.
 */
export type Routes = Record<string, Handler>;

interface Match {
  handler: Handler;
  params: Record<string, string>;
  takes: ReadonlySet<string>;
}

type Router = (method: string, path: string) => Match | undefined;

export function createRouter(...tables: Routes[]): Router {
  const routes = tables.flatMap((table) =>
    Object.entries(table).map(([key, handler]) => {
      const [method, pattern = '', ...takes] = key.split(' ');
      return { method, parts: pattern.split('/'), takes: new Set(takes), handler };
    }),
  );

  return (method, path) => {
    const parts = path.split('/').filter(Boolean);
    for (const route of routes) {
      if (route.method !== method || route.parts.length !== parts.length) continue;
      const params: Record<string, string> = {};
      const fits = route.parts.every((part, index) => {
        const value = parts[index]!;
        if (!part.startsWith(':')) return part === value;
        params[part.slice(1)] = readable(value);
        return true;
      });
      if (fits) return { handler: route.handler, params, takes: route.takes };
    }
    return undefined;
  };
}

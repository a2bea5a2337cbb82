import type { Call } from './call';

type Handler = (call: Call) => unknown;

/** "GET channels/:id" to what answers it. The first entry that fits is taken. */
export type Routes = Record<string, Handler>;

interface Match {
  handler: Handler;
  params: Record<string, string>;
}

type Router = (method: string, path: string) => Match | undefined;

export function createRouter(...tables: Routes[]): Router {
  const routes = tables.flatMap((table) =>
    Object.entries(table).map(([key, handler]) => {
      const [method, pattern = ''] = key.split(' ');
      return { method, parts: pattern.split('/'), handler };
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
        params[part.slice(1)] = value;
        return true;
      });
      if (fits) return { handler: route.handler, params };
    }
    return undefined;
  };
}

import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import { createServer } from 'vite';
import { ENTRIES, pageWith } from './build/page';

// Vite warns of a way to load its configuration that this project does not use.
process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true';

/** The app from its sources, for `npm run dev`: each edit shows at once in the open page. */
export async function devPages(server: Server, device = '') {
  const vite = await createServer({
    mode: device || 'development',
    appType: 'custom',
    // The demo's own socket lives on the same server.
    server: { middlewareMode: { server }, hmr: { server, path: '/__edits' } },
  });
  return {
    template: () => vite.transformIndexHtml('/', pageWith(Object.values(ENTRIES))),
    /** Whether the sources have what was asked for. */
    serve: (request: IncomingMessage, response: ServerResponse) =>
      new Promise<boolean>((resolve) => {
        response.once('close', () => resolve(true));
        vite.middlewares(request, response, () => resolve(false));
      }),
  };
}

import { createServer } from 'node:http';
import { parseArgs } from 'node:util';
import { isLoopback } from '../demo/http/isLoopback';
import { hostEnvironment } from '../src/base/hostEnvironment';
import { declineNewerProtocols } from './newerProtocols';
import { createPageServer } from './pageServer';
import { defaultDomain, isDemo, leftOut, settings } from './settings';

const { values } = parseArgs({
  options: {
    port: { type: 'string' },
    device: { type: 'string' },
    build: { type: 'string' },
    dev: { type: 'boolean' },
    /** Opens the demo's door for tests. */
    control: { type: 'boolean' },
    sparse: { type: 'boolean' },
    large: { type: 'boolean' },
  },
});

const FIRST_PORT = 4000;
const SIGN_INS = `Sign in with one of these:
  asha@example.com    password secret1
  ravi@example.com    code 1234
  meera@example.com   password secret1; has bought films and a package
  full@example.com    password secret1; has no device left`;

/** With the app come its sources, and whatever lies beside them. */
const NOT_FOR_OTHERS = '"npm run dev" shows the app on this computer alone, "npm start" also to others.\n';

async function listen(server: ReturnType<typeof createServer>, port: number): Promise<number> {
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, () => {
      server.off('error', reject);
      resolve();
    });
  });
  const address = server.address();
  return typeof address === 'object' && address ? address.port : port;
}

/** The given port, or the first free one from 4000 on. */
async function listenSomewhere(server: ReturnType<typeof createServer>) {
  if (values.port) return listen(server, Number(values.port));
  for (let port = FIRST_PORT; port < FIRST_PORT + 20; port += 1) {
    try {
      return await listen(server, port);
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    }
  }
  return listen(server, 0);
}

/** Only where it is asked for: it is as large as the rest of the server. */
async function loadDemo() {
  const [{ createDemo }, { large }, { sparse }] = await Promise.all([
    import('../demo/server'),
    import('../demo/large'),
    import('../demo/sparse'),
  ]);
  return createDemo({ control: values.control ?? false, ...(values.sparse && sparse), ...(values.large && large) });
}

let demo: Awaited<ReturnType<typeof loadDemo>> | undefined;
let sockets: ReturnType<NonNullable<typeof demo>['attachSocket']> | undefined;
let page: ReturnType<typeof createPageServer>;

const server = createServer((request, response) => {
  void (async () => {
    try {
      if (demo && (await demo.handle(request, response))) return;
      if (values.dev && !isLoopback(request.socket.remoteAddress)) return void response.writeHead(403).end(NOT_FOR_OTHERS);
      await page(request, response);
    } catch (error) {
      console.error(error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    }
  })();
});
// Longer than a server in front keeps an idle connection, which may else send a request into one that has just been closed.
server.keepAliveTimeout = 65000;

const LONGEST_ANSWER = 10000;

/** Ends when what is being answered has gone out. */
function end() {
  void sockets?.close();
  server.close(() => process.exit(0));
  setInterval(() => server.closeIdleConnections(), 50);
  setTimeout(() => process.exit(0), LONGEST_ANSWER);
}

process.once('SIGTERM', values.dev ? () => process.exit() : end);
// Whoever has started it is gone.
process.once('disconnect', end);

async function main() {
  demo = isDemo ? await loadDemo() : undefined;
  sockets = demo?.attachSocket(server);
  if (sockets || values.dev) declineNewerProtocols(server);
  // A build is served without the tools that make one.
  const sources = values.dev ? await (await import('./devPages')).devPages(server, values.device) : undefined;
  const port = await listenSomewhere(server);
  const own = `http://127.0.0.1:${port}/api/`;
  page = createPageServer({
    build: values.build ?? 'dist/web',
    sources,
    api: (host) => (isDemo ? own : settings.api[hostEnvironment(host)]),
    isDemo,
    defaultDomain,
    device: values.device,
  });

  console.log(`Vantor is ready at http://localhost:${port}`);
  if (isDemo) console.log(SIGN_INS);
  else {
    const { phone: _phone, ...hosts } = settings.api;
    console.log(`Its back end is ${[...new Set(Object.values(hosts))].join(', ')}`);
    if (leftOut(settings).length) console.log(`Not offered, since .env does not name them: ${leftOut(settings).join(', ')}`);
  }
  process.send?.({ port });
}

main().catch((error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${values.port} is taken. Name another one, or none.` : error);
  process.exit(1);
});

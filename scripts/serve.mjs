import { fork } from 'node:child_process';
import { watch } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { installPackages, loadSettings, root, say } from './tools.mjs';

const HELP = `Serves the app and prints its address. Options stand behind "--", as in "npm start -- --port 4100".

  --port <number>     else that of PORT, or the first free one from 4000 on
  --device <phone>    shows the phone app in a browser: "android" or "ios"
  --sparse            the demo of a customer who has set up next to nothing
  --large             the demo of a customer whose catalogue has no end

The demo stands in for the back end unless .env names one: see the README.`;

const OPTIONS = {
  port: { type: 'string' },
  device: { type: 'string' },
  sparse: { type: 'boolean' },
  large: { type: 'boolean' },
  help: { type: 'boolean', short: 'h' },
};

function readOptions() {
  try {
    const { values } = parseArgs({ options: OPTIONS });
    if (values.help) return values;
    loadSettings();
    if (process.env.PORT) values.port ??= process.env.PORT;
    const { port = '0', device = 'ios' } = values;
    if (!/^\d{1,5}$/.test(port) || Number(port) > 65535) throw new Error(`"${port}" is no port`);
    if (!['android', 'ios'].includes(device)) throw new Error('--device takes "android" or "ios"');
    return values;
  } catch (error) {
    console.error(`${error.message.split('. ')[0]}. "npm start -- --help" lists what there is.`);
    return process.exit(2);
  }
}

/**
 * Runs the page server until whatever has started this ends: npm ends only the shell between the two. Returns what starts it
 * again while somebody works on it.
 */
function runServer(args) {
  const isInTheMaking = args.includes('--dev');
  let changes = false;
  let port = [];
  let server;
  const start = () => {
    server = fork(join(root, 'web/main.ts'), [...args, ...port], { cwd: root, execArgv: ['--import', 'tsx'], stdio: 'inherit' });
    server.on('message', (message) => (port = ['--port', String(message.port)]));
    server.on('close', (code) => {
      if (changes) start();
      // An edit that doesn't hold is followed by another one.
      else if (!isInTheMaking || !code || !port.length) process.exit(code ?? 0);
    });
    changes = false;
  };
  start();
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => server.kill(signal));
  const parent = process.ppid;
  if (process.env.npm_lifecycle_event) setInterval(() => process.ppid !== parent && server.kill(), 500).unref();
  return () => {
    changes = true;
    if (!server.kill()) start();
  };
}

/** Serves what `prepare` has made ready: it resolves with options of the page server. */
export async function serve(prepare) {
  const { help, ...options } = readOptions();
  if (help) return console.log(HELP);
  installPackages();
  const prepared = await prepare(options.device);
  say('Starting');
  const given = Object.entries(options).flatMap(([name, value]) => (value === true ? [`--${name}`] : [`--${name}`, value]));
  const startAgain = runServer(['--control', ...prepared, ...given]);
  if (!prepared.includes('--dev')) return undefined;
  // The app shows its edits by itself. The demo begins afresh with them.
  let timer;
  watch(join(root, 'demo'), { recursive: true }, (_event, name) => {
    if (!/(?<!\.test)\.ts$/.test(name ?? '')) return;
    clearTimeout(timer);
    timer = setTimeout(startAgain, 200);
  });
  return undefined;
}

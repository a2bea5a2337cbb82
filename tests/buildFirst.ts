import { execFileSync } from 'node:child_process';

const inProject = (script: string, stdout: 'inherit' | 'pipe') =>
  execFileSync(process.execPath, ['--input-type=module', '-e', script], { stdio: ['ignore', stdout, 'inherit'], encoding: 'utf8' });

/** Journeys run on what the sources say now, and in the browser that there is. What still fits is kept. */
export default function buildFirst() {
  inProject(`import { buildWeb } from './scripts/buildWeb.mjs'; await buildWeb(); await buildWeb('android');`, 'inherit');
  const found = inProject(`import { ensureChromium } from './scripts/chromium.mjs'; console.log(await ensureChromium());`, 'pipe');
  process.env.CHROMIUM_PATH ||= found.trim().split('\n').at(-1);
}

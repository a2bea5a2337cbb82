import { execFileSync } from 'node:child_process';

const BUILD = `import { buildWeb } from './scripts/buildWeb.mjs'; await buildWeb(); await buildWeb('android');`;

/** Journeys run on what the sources say now. A build that still fits is kept. */
export default () => void execFileSync(process.execPath, ['--input-type=module', '-e', BUILD], { stdio: 'inherit' });

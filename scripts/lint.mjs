import { installPackages, run, runTool } from './tools.mjs';

installPackages();
// Whoever mends the faults of one wants to know those of the others too.
const found = await Promise.allSettled([
  runTool('oxlint', []),
  runTool('oxfmt', ['--check']),
  // As browsers have them. The tests look at phones too.
  runTool('tsc', ['-p', 'scripts/types/tsconfig.web.json']),
  run(process.execPath, ['scripts/lintHouse.mjs']),
]);
if (found.some(({ status }) => status === 'rejected')) process.exit(1);

import { installPackages, run, runTool } from './tools.mjs';

installPackages();
// Whoever mends the faults of one wants to know those of the others too.
const found = await Promise.allSettled([
  runTool('oxlint', []),
  runTool('oxfmt', ['--check']),
  run(process.execPath, ['scripts/lintHouse.mjs']),
]);
if (found.some(({ status }) => status === 'rejected')) process.exit(1);

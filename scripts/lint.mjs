import { bin, installPackages, run } from './tools.mjs';

installPackages();
// Whoever mends the faults of one wants to know those of the others too.
const found = await Promise.allSettled([
  run(bin('oxlint'), []),
  run(bin('oxfmt'), ['--check']),
  run(process.execPath, ['scripts/lintHouse.mjs']),
]);
if (found.some(({ status }) => status === 'rejected')) process.exit(1);

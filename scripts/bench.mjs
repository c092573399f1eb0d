// Prints figures without asserting on them: timings depend on the machine and its load.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './run.mjs';

const moduleBenchmarks = readdirSync(join(root, 'modules'), { recursive: true })
  .filter((file) => file.endsWith('.bench.ts') && !file.includes('node_modules'))
  .map((file) => join('modules', file));

console.log('\n── bytecode size (budget: 9 MB) and start-up');
const measuredStartUp =
  (await run('node', ['scripts/bundle.mjs'])) &&
  (await run('tsx', ['phone-check/main.ts', '--skip-bundle', '--start-up']));
if (!measuredStartUp) process.exitCode = 1;

for (const script of [...moduleBenchmarks, 'playground/bench/run.ts']) {
  console.log(`\n── ${script}`);
  if (!(await run('tsx', [script]))) process.exitCode = 1;
}

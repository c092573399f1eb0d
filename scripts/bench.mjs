// Prints figures and judges nothing: they depend on the machine, and on what else it does.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './run.mjs';

const besideTheCode = readdirSync(join(root, 'modules'), { recursive: true })
  .filter((file) => file.endsWith('.bench.ts') && !file.includes('node_modules'))
  .map((file) => join('modules', file));

for (const script of [...besideTheCode, 'playground/bench/run.ts']) {
  console.log(`\n── ${script}`);
  if (!(await run('tsx', [script]))) process.exitCode = 1;
}

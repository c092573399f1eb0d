import { run } from './run.mjs';

/** The quickest first; the first kind that fails ends the run. */
const kinds = [
  ['types', 'npm', ['run', '--silent', 'types']],
  ['lint', 'npm', ['run', '--silent', 'lint']],
  ['unit tests', 'npm', ['run', '--silent', 'test:unit']],
  ['phone bundles', 'node', ['scripts/bundle.mjs']],
  ['browser tests', 'npm', ['run', '--silent', 'test:e2e']],
];

for (const [name, command, args] of kinds) {
  const start = Date.now();
  console.log(`\n── ${name}`);
  const passed = run(command, args);
  console.log(
    `── ${name} ${passed ? 'passed' : 'FAILED'} in ${Math.round((Date.now() - start) / 1000)} s`,
  );
  if (!passed) process.exit(1);
}

import { run, runAside } from './run.mjs';

/** Shows one kind of test, and by how much it makes the run longer; the first that fails ends it. */
const show = async (name, test) => {
  const start = Date.now();
  console.log(`\n── ${name}`);
  const passed = await test();
  console.log(
    `── ${name} ${passed ? 'passed' : 'FAILED'} in ${Math.round((Date.now() - start) / 1000)} s`,
  );
  if (!passed) process.exit(1);
};

const script = (name) => () => run('npm', ['run', '--silent', name]);

// They take long, but only two processors: the others go on with the tests meanwhile.
const bundles = runAside('node', ['scripts/bundle.mjs']);

await show('types', script('types'));
await show('lint', script('lint'));
await show('unit tests', script('test:unit'));
await show('phone bundles', async () => {
  const { passed, output } = await bundles;
  process.stdout.write(output);
  return passed;
});
await show('browser tests', script('test:e2e'));

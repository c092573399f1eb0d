import { run, runBuffered } from './run.mjs';

/** Runs one stage and prints how long it held up the run. Exits at the first failure. */
const stage = async (name, runStage) => {
  const start = Date.now();
  console.log(`\n── ${name}`);
  const passed = await runStage();
  const seconds = Math.round((Date.now() - start) / 1000);
  console.log(`── ${name} ${passed ? 'passed' : 'FAILED'} in ${seconds} s`);
  if (!passed) process.exit(1);
};

const npmScript = (name, env) => () => run('npm', ['run', '--silent', name], env);

const awaitBackground = (job) => async () => {
  const { passed, output } = await job;
  process.stdout.write(output);
  return passed;
};

// These three use few cores, so they run one after the other in the background of the tests.
const WEB_DIR = 'dist/web';
const webExport = runBuffered('node', ['scripts/exportWeb.mjs', WEB_DIR]);
const bundles = webExport.then(() => runBuffered('node', ['scripts/bundle.mjs']));
const phoneCheck = bundles.then(
  ({ passed }) => passed && runBuffered('tsx', ['phone-check/main.ts', '--skip-bundle']),
);

await stage('types', npmScript('types'));
await stage('lint', npmScript('lint'));
await stage('unit tests', npmScript('test:unit'));
await stage('web export', async () => {
  const { passed, output } = await webExport;
  // On success the output is only a list of several hundred assets.
  if (!passed) process.stdout.write(output);
  return passed;
});
await stage('browser tests', npmScript('test:e2e', { WEB_DIR }));
await stage('phone bundles', awaitBackground(bundles));
await stage('phone check', awaitBackground(phoneCheck));

import { createServer } from 'node:net';
import { offlineExpoEnv, runInBackground } from './run.mjs';

/** The wished port, or the next free one. */
const freePort = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(freePort(port + 1)));
    probe.listen(port, () => probe.close(() => resolve(port)));
  });

/** The way through other people's code, which tells nothing of a mistake in ours. */
const foreignCalls = /^ *at .*node_modules.*\n/gm;

const begin = async (name, command, args, env) => {
  let last = '';
  await runInBackground(command, args, env, (said) => {
    last = `${last}${said}`.slice(-4000);
    // Its errors are for whoever edits; its greetings are not.
    if (/error/i.test(said)) process.stderr.write(said.replace(foreignCalls, ''));
  });
  console.error(`\nThe ${name} has ended.\n${last}`);
  process.exit(1);
};

const appPort = await freePort(Number(process.env.PORT ?? 8081));
const servicePort = await freePort(appPort + 1);
const address = `http://localhost:${appPort}`;

console.log('Starting …');
begin('local service', 'tsx', ['service/src/main.ts', '--port', String(servicePort)]);
begin('bundler', 'expo', ['start', '--web', '--port', String(appPort)], {
  ...offlineExpoEnv,
  BROWSER: 'none',
  // Without it Expo downloads a debugger for phones, and tells the network of this app.
  EXPO_UNSTABLE_HEADLESS: '1',
  EXPO_PUBLIC_SERVICE_URL: `http://localhost:${servicePort}`,
});

/** The first bundle takes some seconds: better here than on a white page. */
const bundle = async () => {
  const page = await fetch(address).catch(() => undefined);
  if (!page) return false;
  const script = /src="([^"]+\.bundle[^"]*)"/.exec(await page.text())?.[1];
  if (script) await fetch(new URL(script, address)).then((answer) => answer.text());
  return true;
};
while (!(await bundle())) await new Promise((resolve) => setTimeout(resolve, 300));
console.log(`\nThe app is open at ${address}   (Ctrl+C ends it)\n`);

import { createServer } from 'node:net';
import { offlineExpoEnv, runInBackground } from './run.mjs';

/** Without a host, it tests whether a server could listen on all addresses. */
const canListen = (port, host) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen({ port, host }, () => probe.close(() => resolve(true)));
  });

/**
 * The given port, or the next free one. On macOS, a port that is taken on 127.0.0.1 still looks free
 * on all addresses, and the other way round.
 */
const findFreePort = async (port) =>
  (await canListen(port)) && (await canListen(port, '127.0.0.1')) ? port : findFreePort(port + 1);

const libraryStackFrames = /^ *at .*node_modules.*\n/gm;

/** Runs a server and prints only its errors. If it exits, so does this script. */
const serve = async (name, command, args, env) => {
  let recentOutput = '';
  await runInBackground(command, args, env, (output) => {
    recentOutput = `${recentOutput}${output}`.slice(-4000);
    if (/error/i.test(output)) process.stderr.write(output.replace(libraryStackFrames, ''));
  });
  console.error(`\nThe ${name} has exited.\n${recentOutput}`);
  process.exit(1);
};

const appPort = await findFreePort(Number(process.env.PORT ?? 8081));
const servicePort = await findFreePort(appPort + 1);
const appUrl = `http://localhost:${appPort}`;

console.log('Starting …');
serve('local service', 'tsx', [
  'watch',
  '--clear-screen=false',
  'service/src/main.ts',
  '--port',
  String(servicePort),
]);
// Without --localhost, it would serve the sources to the whole network.
serve('bundler', 'expo', ['start', '--web', '--localhost', '--port', String(appPort)], {
  ...offlineExpoEnv,
  BROWSER: 'none',
  // Otherwise Expo downloads the native debugger and advertises the app on the network.
  EXPO_UNSTABLE_HEADLESS: '1',
  EXPO_PUBLIC_SERVICE_URL: `http://localhost:${servicePort}`,
});

/** Builds the first bundle, so that the browser does not wait on a blank page. */
const warmUp = async () => {
  const page = await fetch(appUrl).catch(() => undefined);
  if (!page) return false;
  const script = /src="([^"]+\.bundle[^"]*)"/.exec(await page.text())?.[1];
  if (script) await fetch(new URL(script, appUrl)).then((response) => response.text());
  return true;
};
while (!(await warmUp())) await new Promise((resolve) => setTimeout(resolve, 300));
console.log(`\nThe app is running at ${appUrl}   (Ctrl+C stops it)\n`);

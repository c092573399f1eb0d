import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { quietExpo, root } from './run.mjs';

/** The wished port, or the next free one. */
const freePort = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(freePort(port + 1)));
    probe.listen(port, () => probe.close(() => resolve(port)));
  });

const children = [];
const stop = (code) => {
  for (const child of children) child.kill();
  process.exit(code);
};

const start = (name, command, args, env) => {
  const child = spawn(command, args, {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  let last = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.on('data', (chunk) => {
      last = `${last}${chunk}`.slice(-4000);
      // Its errors are for whoever edits; its greetings are not.
      if (/error/i.test(String(chunk))) process.stderr.write(chunk);
    });
  }
  child.on('exit', (code) => {
    console.error(`\nThe ${name} ended (${code ?? 'killed'}).\n${last}`);
    stop(1);
  });
  children.push(child);
};

process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

const servicePort = await freePort(4010);
const appPort = await freePort(8081);
const address = `http://localhost:${appPort}`;

start('local service', 'npx', ['tsx', 'service/src/main.ts', '--port', String(servicePort)]);
start('bundler', 'npx', ['expo', 'start', '--web', '--port', String(appPort)], {
  ...quietExpo,
  BROWSER: 'none',
  EXPO_PUBLIC_SERVICE_URL: `http://localhost:${servicePort}`,
});

console.log('Starting …');
const isUp = async () => {
  try {
    const page = await fetch(address);
    const script = /src="([^"]+\.bundle[^"]*)"/.exec(await page.text())?.[1];
    // The first bundle takes some seconds: better here than on a white page.
    return script ? (await fetch(new URL(script, address))).ok : page.ok;
  } catch {
    return false;
  }
};
while (!(await isUp())) await new Promise((resolve) => setTimeout(resolve, 300));
console.log(`\nThe app is open at ${address}   (Ctrl+C ends it)\n`);

import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { extname, resolve, sep } from 'node:path';
import type { FastifyReply } from 'fastify';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.wasm': 'application/wasm',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};

async function isFile(path: string): Promise<boolean> {
  return stat(path).then(
    (found) => found.isFile(),
    () => false,
  );
}

/** The file in the folder that an address names; undefined when it leads out of the folder. */
function fileAt(folder: string, url: string): string | undefined {
  try {
    const path = resolve(folder, `.${decodeURIComponent(url.split('?')[0] ?? '')}`);
    return path.startsWith(resolve(folder) + sep) && !path.includes('\0') ? path : undefined;
  } catch {
    return undefined;
  }
}

/** Sends a file of an exported web app; a page that is no file is the app's own to show. */
export async function sendWebApp(folder: string, url: string, reply: FastifyReply) {
  const wanted = fileAt(folder, url);
  const found = wanted !== undefined && (await isFile(wanted));
  // A missing script must fail as such, not arrive as a page.
  if (!found && extname(url.split('?')[0] ?? '') !== '') return undefined;
  const path = found ? wanted : resolve(folder, 'index.html');
  if (!(await isFile(path))) return undefined;
  return reply
    .type(types[extname(path)] ?? 'application/octet-stream')
    .send(createReadStream(path));
}

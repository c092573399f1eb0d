import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { extname, resolve, sep } from 'node:path';
import type { FastifyReply } from 'fastify';

const contentTypes: Record<string, string> = {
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

/** Resolves a URL to a path inside the folder. Returns undefined on path traversal. */
function resolveFile(folder: string, url: string): string | undefined {
  try {
    const path = resolve(folder, `.${decodeURIComponent(url.split('?')[0] ?? '')}`);
    return path.startsWith(resolve(folder) + sep) && !path.includes('\0') ? path : undefined;
  } catch {
    return undefined;
  }
}

/** Serves a file of the web export. Paths without an extension fall back to index.html. */
export async function sendWebApp(folder: string, url: string, reply: FastifyReply) {
  const requested = resolveFile(folder, url);
  const found = requested !== undefined && (await isFile(requested));
  // A missing script must be a 404, not index.html.
  if (!found && extname(url.split('?')[0] ?? '') !== '') return undefined;
  const path = found ? requested : resolve(folder, 'index.html');
  if (!(await isFile(path))) return undefined;
  return reply
    .type(contentTypes[extname(path)] ?? 'application/octet-stream')
    .send(createReadStream(path));
}

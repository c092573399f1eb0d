import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { FastifyInstance } from 'fastify';

const MIN_LENGTH = 32_000;

const compress = promisify(gzip);

/** A route that sends the same buffer again does not pay for compressing it again. */
const compressedBuffers = new WeakMap<Buffer, Promise<Buffer>>();

function compressOnce(payload: string | Buffer): Promise<Buffer> {
  if (typeof payload === 'string') return compress(payload);
  const compressed = compressedBuffers.get(payload) ?? compress(payload);
  compressedBuffers.set(payload, compressed);
  return compressed;
}

/** Gzips large JSON responses. Page documents repeat themselves, and shrink about 25 times. */
export function enableCompression(app: FastifyInstance): void {
  app.addHook('onSend', async (request, reply, payload) => {
    const isLargeJson =
      (typeof payload === 'string' || Buffer.isBuffer(payload)) &&
      payload.length >= MIN_LENGTH &&
      String(reply.getHeader('content-type')).startsWith('application/json');
    if (!isLargeJson || !/\bgzip\b/.test(request.headers['accept-encoding'] ?? '')) return payload;
    reply.header('content-encoding', 'gzip').header('vary', 'origin, accept-encoding');
    return compressOnce(payload);
  });
}

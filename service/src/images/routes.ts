import type { FastifyInstance } from 'fastify';
import { commonErrors } from '../http';
import type { HasState } from '../state';
import { getUploads } from './uploads';

const namedSizes = new Map([
  ['small', 120],
  ['medium', 240],
  ['large', 480],
  ['extra-large', 960],
]);

/** Parses "normal_320x200" or "large". A side of 0 takes the length of the other. */
function parseSize(derivative: string): { width: number; height: number } {
  const [, width, height] = /_(\d{1,4})x(\d{1,4})$/.exec(derivative) ?? [];
  const side = namedSizes.get(derivative) ?? 240;
  return {
    width: Number(width) || Number(height) || side,
    height: Number(height) || Number(width) || side,
  };
}

function toSvg(content: string, derivative: string): string {
  const { width, height } = parseSize(derivative);
  const size = `width="${width}" height="${height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size} viewBox="0 0 120 120">${content}</svg>`;
}

/**
 * Serves "/images/{id}/{derivative}.{extension}", optionally with a folder before the id. Sample
 * images are SVG whatever the extension: browsers go by the content type.
 */
export function imageRoutes(
  app: FastifyInstance,
  context: HasState,
  images: Record<string, string>,
): void {
  const samples = new Map(Object.entries(images));
  for (const url of ['/images/:id/:file', '/images/:folder/:id/:file']) {
    app.get<{ Params: { id: string; file: string } }>(url, async ({ params }, reply) => {
      reply.header('cache-control', 'max-age=3600');
      const upload = getUploads(context).get(params.id);
      if (upload) return reply.type(upload.type).send(upload.data);
      const sample = samples.get(params.id);
      if (!sample) throw commonErrors.NOT_FOUND('No such image');
      return reply.type('image/svg+xml').send(toSvg(sample, params.file.replace(/\.\w+$/, '')));
    });
  }
}

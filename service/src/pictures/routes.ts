import type { FastifyInstance } from 'fastify';
import { errorCodes } from '../errorCodes';
import { Refusal } from '../http/refusal';
import type { State } from '../state';
import { drawPicture } from './index';

interface Address {
  Params: { id: string; file: string };
}

/**
 * The image store: "/images/{id}/{derivative}.{type}", or with one more folder before the id. The
 * answer is always a drawing, whatever type was asked for: browsers go by the content type.
 */
export function pictureRoutes(app: FastifyInstance, state: () => State): void {
  for (const address of ['/images/:id/:file', '/images/:folder/:id/:file']) {
    app.get<Address>(address, async ({ params: { id, file } }, reply) => {
      reply.header('cache-control', 'max-age=3600');
      const sent = state().pictures.get(id);
      if (sent) return reply.type(sent.type).send(sent.data);
      const drawing = drawPicture(id, file.replace(/\.\w+$/, ''));
      if (!drawing) throw new Refusal(errorCodes.notFound, 'No such picture');
      return reply.type('image/svg+xml').send(drawing);
    });
  }
}

import { setTimeout } from 'node:timers/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { errorCodes } from '../errorCodes';
import { Refusal } from '../http/refusal';
import type { Control, Fault } from './control';

declare module 'fastify' {
  interface FastifyRequest {
    fault?: Fault;
  }
}

async function late({ delay = 0 }: Fault): Promise<void> {
  if (delay > 0) await setTimeout(delay, undefined, { ref: false });
}

/** Never settles; the connection ends with the client or with the service. */
function loseAnswer(request: FastifyRequest): Promise<never> {
  if (request.fault?.outcome === 'drop') request.raw.socket.destroy();
  return new Promise(() => {});
}

export function obeyFaults(
  app: FastifyInstance,
  control: Control,
  pathOf: (url: string) => string,
) {
  app.decorateRequest('fault', undefined);

  app.addHook('preHandler', async (request) => {
    const fault = control.faultFor(request.method, pathOf(request.url));
    if (!fault) return;
    if (fault.outcome === 'error') {
      await late(fault);
      throw new Refusal(
        fault.code ?? errorCodes.serverFailure,
        fault.message ?? 'Asked to fail',
        fault.details,
        fault.status,
      );
    }
    const lost = fault.outcome === 'silence' || fault.outcome === 'drop';
    request.fault = fault;
    if (lost && fault.takesEffect === false) {
      await late(fault);
      await loseAnswer(request);
    }
  });

  app.addHook('onSend', async (request) => {
    const { fault } = request;
    if (!fault) return;
    await late(fault);
    if (fault.outcome === 'silence' || fault.outcome === 'drop') await loseAnswer(request);
  });
}

import { setTimeout } from 'node:timers/promises';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import * as v from 'valibot';
import {
  ApiError,
  count,
  type ErrorDetails,
  type ErrorFactory,
  invalidData,
  type Method,
  methods,
  nonBlank,
  validate,
} from '../http';
import { apiPath } from './requestLog';

const outcomes = ['answer', 'silence', 'drop', 'break', 'gateway', 'garble', 'error'] as const;

/** A failure to inject into matching requests. */
export interface Fault {
  method: Method;
  /** An API path such as "user/login". A trailing "*" matches any rest. */
  path: string;
  /** How many requests it applies to. Defaults to one. */
  times?: number | 'always';
  /** Delays the response or the error, in milliseconds. */
  delay?: number;
  /** The README describes each. All but 'answer' and 'error' lose the response. */
  outcome?: (typeof outcomes)[number];
  /** Whether the handler still runs when the response is lost. Defaults to true. */
  takesEffect?: boolean;
  /** These four describe the response for 'error'. */
  status?: number;
  code?: string;
  message?: string;
  details?: ErrorDetails;
}

const FaultSchema = v.object({
  method: v.picklist(methods),
  path: nonBlank,
  times: v.optional(v.union([count, v.literal('always')])),
  delay: v.optional(count),
  outcome: v.optional(v.picklist(outcomes)),
  takesEffect: v.optional(v.boolean()),
  status: v.optional(count),
  code: v.optional(nonBlank),
  message: v.optional(nonBlank),
  details: v.optional(v.looseObject({})),
});

function matches(fault: Fault, method: string, path: string): boolean {
  if (fault.method !== method) return false;
  // A bare "*" matches API requests only, not the web app's files or /_control.
  if (fault.path.startsWith('/') !== path.startsWith('/')) return false;
  return fault.path.endsWith('*') ? path.startsWith(fault.path.slice(0, -1)) : fault.path === path;
}

const losesResponse = ({ outcome = 'answer' }: Fault) =>
  outcome !== 'answer' && outcome !== 'error';

/** Sends something other than the handler's response. */
function sendDamaged({ outcome }: Fault, reply: FastifyReply): void {
  const { raw } = reply.hijack();
  const headers = { ...reply.getHeaders(), 'content-type': 'text/html' } as Record<string, string>;
  const body = '<html>Bad gateway</html>';
  raw.writeHead(outcome === 'gateway' ? 502 : 200, { ...headers, 'content-length': body.length });
  if (outcome === 'break') raw.write(body.slice(0, 1), () => raw.destroy());
  else raw.end(body);
}

/** Waits out the delay. Never resolves if the response is to be lost. */
async function holdResponse(fault: Fault, reply: FastifyReply): Promise<void> {
  if (fault.delay) await setTimeout(fault.delay, undefined, { ref: false });
  if (fault.outcome === 'drop') reply.request.raw.socket.destroy();
  else if (losesResponse(fault) && fault.outcome !== 'silence') sendDamaged(fault, reply);
  if (losesResponse(fault)) await new Promise(() => {});
}

/** Adds the hooks that inject faults. `errors` supplies the status of a fault that has only a code. */
export function injectFaults(app: FastifyInstance, errors: Record<string, ErrorFactory>) {
  let queue: { fault: Fault; remaining: number }[] = [];
  const active = new WeakMap<FastifyRequest, Fault>();

  app.addHook('preHandler', async (request, reply) => {
    const path = apiPath(request.url);
    // The oldest matching fault wins.
    const entry = queue.find(
      ({ fault, remaining }) => remaining > 0 && matches(fault, request.method, path),
    );
    if (!entry) return;
    entry.remaining -= 1;

    const { fault } = entry;
    if (fault.outcome === 'error') {
      await holdResponse(fault, reply);
      const { code = 'SERVER_FAILURE', message = 'Injected fault', details } = fault;
      throw new ApiError(code, fault.status ?? errors[code]?.status ?? 400, message, details);
    }
    if (losesResponse(fault) && fault.takesEffect === false) await holdResponse(fault, reply);
    active.set(request, fault);
  });

  app.addHook('onSend', async (request, reply) => {
    const fault = active.get(request);
    if (fault) await holdResponse(fault, reply);
  });

  return {
    add(input: unknown) {
      const fault: Fault = validate(FaultSchema, input);
      const { outcome, status, times = 1 } = fault;
      if (outcome === 'error' && status !== undefined && (status < 300 || status > 599)) {
        throw invalidData(['status']);
      }
      queue.push({ fault, remaining: times === 'always' ? Number.POSITIVE_INFINITY : times });
    },
    clear() {
      queue = [];
    },
  };
}

import { setTimeout } from 'node:timers/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';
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

/** A failure to inject into matching requests. */
export interface Fault {
  method: Method;
  /** An API path such as "user/login". A trailing "*" matches any rest. */
  path: string;
  /** How many requests it applies to. Defaults to one. */
  times?: number | 'always';
  /** Delays the response or the error, in milliseconds. */
  delay?: number;
  /** 'silence' never responds; 'drop' destroys the connection. */
  outcome?: 'answer' | 'silence' | 'drop' | 'error';
  /** Whether the handler still runs for 'silence' and 'drop'. Defaults to true. */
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
  outcome: v.optional(v.picklist(['answer', 'silence', 'drop', 'error'])),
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

const losesResponse = ({ outcome }: Fault) => outcome === 'silence' || outcome === 'drop';

/** Waits out the delay. Never resolves if the response is to be lost. */
async function holdResponse(fault: Fault, request: FastifyRequest): Promise<void> {
  if (fault.delay) await setTimeout(fault.delay, undefined, { ref: false });
  if (fault.outcome === 'drop') request.raw.socket.destroy();
  if (losesResponse(fault)) await new Promise(() => {});
}

/** Adds the hooks that inject faults. `errors` supplies the status of a fault that has only a code. */
export function injectFaults(app: FastifyInstance, errors: Record<string, ErrorFactory>) {
  let queue: { fault: Fault; remaining: number }[] = [];
  const active = new WeakMap<FastifyRequest, Fault>();

  app.addHook('preHandler', async (request) => {
    const path = apiPath(request.url);
    // The oldest matching fault wins.
    const entry = queue.find(
      ({ fault, remaining }) => remaining > 0 && matches(fault, request.method, path),
    );
    if (!entry) return;
    entry.remaining -= 1;

    const { fault } = entry;
    if (fault.outcome === 'error') {
      await holdResponse(fault, request);
      const { code = 'SERVER_FAILURE', message = 'Injected fault', details } = fault;
      throw new ApiError(code, fault.status ?? errors[code]?.status ?? 400, message, details);
    }
    if (losesResponse(fault) && fault.takesEffect === false) await holdResponse(fault, request);
    active.set(request, fault);
  });

  app.addHook('onSend', async (request) => {
    const fault = active.get(request);
    if (fault) await holdResponse(fault, request);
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

import { invalidData, type RefusalDetails } from '../http/refusal';
import {
  anything,
  checked,
  count,
  either,
  flag,
  oneOf,
  optional,
  record,
  text,
} from '../http/shape';

/** How the service shall misbehave on a path. */
export interface Fault {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** As the app names it ("user/login"); a "*" at the end stands for any rest. */
  path: string;
  /** How many requests it meets; once when left out. */
  times?: number | 'always';
  /** Milliseconds by which the answer, or the error, is late. */
  delay?: number;
  /** Silence: no answer ever comes. Drop: the connection breaks. */
  outcome?: 'answer' | 'silence' | 'drop' | 'error';
  /** Whether the call does its work all the same (yes when left out). Errors never do. */
  takesEffect?: boolean;
  /** Of an error. */
  status?: number;
  code?: string;
  message?: string;
  details?: RefusalDetails;
}

const fault = record({
  method: oneOf('GET', 'POST', 'PUT', 'DELETE'),
  path: text,
  times: optional(either(count, oneOf('always'))),
  delay: optional(count),
  outcome: optional(oneOf('answer', 'silence', 'drop', 'error')),
  takesEffect: optional(flag),
  status: optional(count),
  code: optional(text),
  message: optional(text),
  details: optional(anything),
});

export interface Received {
  method: string;
  /** Behind the API version ("user/login"), or from the root for all that is no API call. */
  path: string;
  url: string;
  headers: Record<string, string | string[] | undefined>;
  query: unknown;
  body: unknown;
}

/** What tests hold in their hands: the faults to come and the requests that came. */
export class Control {
  #faults: { fault: Fault; left: number }[] = [];
  received: Received[] = [];

  misbehave(wanted: Fault): void {
    checked(wanted, fault);
    const { outcome, status, times = 1 } = wanted;
    if (outcome === 'error' && status !== undefined && (status < 300 || status > 599)) {
      throw invalidData(['status']);
    }
    this.#faults.push({
      fault: wanted,
      left: times === 'always' ? Number.POSITIVE_INFINITY : times,
    });
  }

  /** The oldest fault that fits takes the request, and is used up by it. */
  faultFor(method: string, path: string): Fault | undefined {
    const found = this.#faults.find(
      ({ fault, left }) =>
        left > 0 &&
        fault.method === method &&
        // "*" alone means every API call, not the web app's files or this control itself.
        fault.path.startsWith('/') === path.startsWith('/') &&
        (fault.path.endsWith('*') ? path.startsWith(fault.path.slice(0, -1)) : fault.path === path),
    );
    if (!found) return undefined;
    found.left -= 1;
    return found.fault;
  }

  reset(): void {
    this.#faults = [];
    this.received = [];
  }
}

import type { AddressInfo } from 'node:net';
import { trackedEvents } from './control/analytics';
import type { Fault, Received } from './control/control';
import { signIn } from './control/routes';
import { createService, type ServiceOptions } from './service';

export type { Fault, Received } from './control/control';
export { customers } from './data/customers';
export { products } from './data/products';
export { errorCodes } from './errorCodes';
export { createService } from './service';

export interface RunningService {
  /** The base URL, without a slash at the end. */
  url: string;
  reset(): void;
  misbehave(fault: Fault): void;
  received(): Received[];
  /** What the analytics tracker sent, decoded. */
  tracked(): Record<string, unknown>[];
  signIn(email: string): { userId: string; token: string };
  close(): Promise<void>;
}

export interface StartOptions extends ServiceOptions {
  /** 0, or none, takes any free one. */
  port?: number;
  host?: string;
}

export async function startService({
  port = 0,
  host = '127.0.0.1',
  ...options
}: StartOptions = {}): Promise<RunningService> {
  const service = createService(options);
  await service.app.listen({ port, host });
  const taken = (service.app.server.address() as AddressInfo).port;
  return {
    url: `http://${host}:${taken}`,
    reset: service.reset,
    misbehave: (fault) => service.control.misbehave(fault),
    received: () => service.control.received,
    tracked: () => trackedEvents(service.control.received),
    signIn: (email) => signIn(service, email),
    close: () => service.app.close(),
  };
}

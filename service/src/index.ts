/*
 * Runs the service on a real socket and returns its controls, its state, its base URL and a way to
 * close it as one object. The re-exports form the rest of the entry point.
 */
import type { AddressInfo } from 'node:net';
import type { Control } from './control';
import { createService, type ServiceOptions } from './service';
import type { HasState } from './state';

export type { Fault } from './control';
export type { CheckoutScenario } from './features/checkout';
export { getCharging, getLedger } from './features/payments';
export { products } from './features/products';
export { createService, errorCodes } from './service';

export interface RunningService extends Control, HasState {
  /** The base URL, without a trailing slash. */
  url: string;
  close(): Promise<void>;
}

export interface StartOptions extends ServiceOptions {
  /** Defaults to any free port. */
  port?: number;
  host?: string;
}

export async function startService({
  port = 0,
  host = '127.0.0.1',
  ...options
}: StartOptions = {}): Promise<RunningService> {
  const { app, control, state } = createService(options);
  await app.listen({ port, host });
  // Read after listening: port 0 lets the system choose, so the real port is known once the socket
  // is bound.
  const address = app.server.address() as AddressInfo;
  return { ...control, state, url: `http://${host}:${address.port}`, close: () => app.close() };
}

import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { customers, findCustomerByEmail, openSession } from '../accounts';
import { type ErrorFactory, invalidData, nonBlank, validate } from '../http';
import type { HasState } from '../state';
import { analyticsRoutes, trackedEvents } from './analytics';
import { type Fault, injectFaults } from './faults';
import { logRequests, type Received } from './requestLog';

export type { Fault };

/** The test API. Browsers reach the same under /_control. */
export interface Control {
  /** Restores the seed data, and clears faults and the request log. */
  reset(): void;
  misbehave(fault: Fault): void;
  received(): Received[];
  /** The decoded analytics events. */
  tracked(): Record<string, unknown>[];
  /** Opens a verified session without going through the login. */
  signIn(email: string): { userId: string; token: string };
}

export function addControl(
  app: FastifyInstance,
  context: HasState,
  errors: Record<string, ErrorFactory>,
): Control {
  // The log's hook comes first, so that it records requests that a fault then fails.
  const log = logRequests(app);
  const faults = injectFaults(app, errors);

  const control: Control = {
    reset() {
      context.state.clear();
      faults.clear();
      log.clear();
    },
    misbehave: faults.add,
    received: log.all,
    tracked: () => trackedEvents(log.all()),
    signIn(email) {
      const customer = findCustomerByEmail(context, email);
      if (!customer) throw invalidData(['email'], 'No such customer');
      return { userId: customer.id, token: openSession(context, customer) };
    },
  };

  analyticsRoutes(app);
  app.post('/_control/reset', async () => {
    control.reset();
    return {};
  });
  app.post('/_control/faults', async ({ body }) => {
    faults.add(body);
    return {};
  });
  app.post('/_control/sign-in', async ({ body }) =>
    control.signIn(validate(v.object({ email: nonBlank }), body).email),
  );
  app.get('/_control/accounts', async () =>
    customers.map(({ email, note, password }) => ({ email, note, password })),
  );
  app.get('/_control/analytics', async () => control.tracked());
  app.get('/_control/requests', async () => log.all());
  app.delete('/_control/requests', async () => {
    log.clear();
    return {};
  });
  return control;
}

import { invalidData } from '../http/refusal';
import { checked, record, text } from '../http/shape';
import type { Service } from '../service';
import { openSession } from '../state';
import { trackedEvents } from './analytics';
import type { Fault } from './control';

/** Gives a signed-in customer's token without the way through the login. */
export function signIn({ state }: Service, email: string): { userId: string; token: string } {
  const customer = state.customers.find((known) => known.email === email);
  if (!customer) throw invalidData(['email'], 'No such customer');
  return { userId: customer.id, token: openSession(state, customer) };
}

/** What tests in a browser reach over HTTP; tests in Node.js call the same on the service. */
export function controlRoutes(service: Service): void {
  const { app, control } = service;

  app.post('/_control/reset', async () => {
    service.reset();
    return {};
  });
  app.post('/_control/faults', async (request) => {
    control.misbehave(request.body as Fault);
    return {};
  });
  app.post('/_control/sign-in', async (request) =>
    signIn(service, checked(request.body, record({ email: text })).email),
  );
  app.get('/_control/requests', async () => control.received);
  app.get('/_control/analytics', async () => trackedEvents(control.received));
  app.delete('/_control/requests', async () => {
    control.received = [];
    return {};
  });
}

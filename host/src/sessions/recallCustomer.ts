import { isRecord } from '../bridge';

/**
 * A phone keeps its customer signed in. This one asks the service for a session of the customer
 * that its demonstration data knows; without an answer nobody is signed in.
 */
export const recallCustomer = async (
  service: string,
): Promise<{ id: string; token: string } | undefined> => {
  try {
    const answer = await fetch(`${service}/_control/sign-in`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ email: 'noor@example.com' }),
      signal: AbortSignal.timeout(2000),
    });
    const session: unknown = answer.ok ? await answer.json() : undefined;
    return isRecord(session) && session.userId && session.token
      ? { id: String(session.userId), token: String(session.token) }
      : undefined;
  } catch {
    return undefined;
  }
};

import { type Feature, invalidData } from '../../http';
import { defineState, type HasState } from '../../state';

export const vaultSettings = { vaultId: 'local-vault', vaultEnvironment: 'sandbox' };

const cardFields = ['tokenized_number', 'expiration_date', 'tokenized_cvc'] as const;
type CardField = (typeof cardFields)[number];

const getValuesByToken = defineState(() => new Map<string, string>());

/** What the card processor does with a token. Refuses a value that did not pass the vault. */
export function reveal(
  owner: HasState,
  body: Partial<Record<CardField, string>>,
  field: CardField,
) {
  const value = getValuesByToken(owner).get(body[field] ?? '');
  if (value === undefined) throw invalidData([field], `${field} must be a token of the vault`);
  return value;
}

/**
 * Plays the card vault, which in production is a proxy on a host of its own. Here it shares the
 * API's, and swaps the values before the request is logged or handled.
 */
export const vaultFeature: Feature = {
  routes: [],
  register(app, context) {
    app.addHook('preValidation', async ({ body, headers }) => {
      if (headers['x-vault-id'] !== vaultSettings.vaultId || typeof body !== 'object' || !body)
        return;
      const fields = body as Record<string, unknown>;
      const values = getValuesByToken(context);
      for (const field of cardFields.filter((name) => name in fields)) {
        const token = `token-${values.size + 1}`;
        values.set(token, String(fields[field]));
        fields[field] = token;
      }
    });
  },
};

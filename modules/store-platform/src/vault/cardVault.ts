import axios from 'axios';
import { hasDotSegment } from '../network';

export interface VaultSettings {
  vaultId: string;
  environment: string;
  /** A host name, with an optional port. */
  hostname: string;
}

/** Holds neither the request nor its cause, since both contain card data. */
class VaultError extends Error {
  override readonly name = 'VaultError';

  constructor(
    message: string,
    readonly errorResponse: { status?: number; body?: unknown } = {},
  ) {
    super(message);
  }
}

export const isVaultError = (error: unknown): error is VaultError => error instanceof VaultError;

interface MountedForm extends VaultSettings {
  getValues(): Record<string, string>;
}

const mountedForms: MountedForm[] = [];

/** The form mounted last is the one that is submitted. Returns the unregister function. */
export const registerForm = (form: MountedForm): (() => void) => {
  mountedForms.push(form);
  return () => void mountedForms.splice(mountedForms.indexOf(form), 1);
};

const TIMEOUT = 60_000;
const HOST = /^([a-z0-9.-]+|\[::1\])(:\d+)?$/i;
const LOOPBACK = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/i;

export const getVaultUrl = (hostname: string, path: string): string => {
  // Anything else could move the request to another host or endpoint, or off https.
  if (!HOST.test(hostname) || !path.startsWith('/') || hasDotSegment(path)) {
    throw new VaultError('Invalid vault address');
  }
  return `${LOOPBACK.test(hostname) ? 'http' : 'https'}://${hostname}${path}`;
};

export const cardVault = {
  /**
   * Sends `data` and the values of the mounted fields to the vault, which swaps the values for
   * tokens and forwards the request to `path` of the API. Rejects with a `VaultError`.
   */
  async submitData(
    data: object,
    path: string,
    method: 'POST',
    headers: Record<string, string>,
  ): Promise<void> {
    const form = mountedForms.at(-1);
    if (!form) throw new VaultError('No vault form is mounted');

    // A new instance has none of the app's interceptors.
    const response = await axios
      .create({ maxRedirects: 0, timeout: TIMEOUT, validateStatus: null })
      .request<unknown>({
        data: { ...data, ...form.getValues() },
        headers: {
          ...headers,
          'x-vault-environment': form.environment,
          'x-vault-id': form.vaultId,
        },
        method,
        url: getVaultUrl(form.hostname, path),
      })
      .catch(() => undefined);

    if (!response) throw new VaultError('The vault could not be reached');
    const { data: body, status } = response;
    if (status < 200 || status >= 300) {
      throw new VaultError(`The vault responded with status ${status}`, { body, status });
    }
  },
};

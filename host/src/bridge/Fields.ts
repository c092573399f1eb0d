/**
 * Narrows untrusted message payloads: a payload that isn't a plain record becomes an empty one, so
 * each getter returns undefined for a missing or mistyped field instead of throwing.
 */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Looks at what a message carries before the host believes it. */
export class Fields {
  private readonly record: Record<string, unknown>;

  constructor(payload: unknown) {
    this.record = isRecord(payload) ? payload : {};
  }

  text(name: string): string | undefined {
    const value = this.record[name];
    return typeof value === 'string' && value !== '' ? value : undefined;
  }

  number(name: string): number | undefined {
    const value = this.record[name];
    // NaN and the infinities count as missing; 0 and negative numbers pass.
    return typeof value === 'number' && Number.isFinite(value) ? value : undefined;
  }

  entries(name: string): Record<string, unknown> | undefined {
    const value = this.record[name];
    return isRecord(value) ? value : undefined;
  }
}

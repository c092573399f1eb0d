import type { MessageBridge } from 'lumtor-store-platform';
import * as v from 'valibot';

type Schema<T> = v.GenericSchema<unknown, T>;

export const nonEmptyString = v.pipe(v.string(), v.nonEmpty());

/** `Intl.DateTimeFormat` throws for a date that cannot be parsed. */
export const dateString = v.pipe(
  v.string(),
  v.check((text) => !Number.isNaN(Date.parse(text))),
);

/** A missing, null or malformed value becomes undefined. */
export const maybe = <T>(schema: Schema<T>) => v.fallback(v.optional(schema), undefined);

export const maybeString = maybe(nonEmptyString);
export const maybeNumber = maybe(v.pipe(v.number(), v.finite()));

/** An array whose malformed items are dropped. Anything else becomes an empty array. */
export const arrayOf = <T>(item: Schema<T>) =>
  v.pipe(
    v.fallback(v.array(v.unknown()), []),
    v.transform((items) =>
      items.flatMap((input) => {
        const result = v.safeParse(item, input);
        return result.success ? [result.output] : [];
      }),
    ),
  );

/** Some payloads carry JSON inside a string. */
export const jsonString = <T>(schema: Schema<T>) => v.pipe(v.string(), v.parseJson(), schema);

export const JsonObject = v.custom<Record<string, unknown>>(
  (input) => typeof input === 'object' && input !== null && !Array.isArray(input),
  'Expected an object',
);

/** Returns undefined if the input does not match. */
export const tryParse = <T>(schema: Schema<T>, input: unknown): T | undefined =>
  v.parse(maybe(schema), input);

/** The host's side of one bridge API, such as 'shoppingapi'. */
export const connectApi = (bridge: MessageBridge, api: string) => {
  const fullName = (kind: 'event' | 'request', message: string) =>
    `rov.evovovodore.${api}.ern.api.${kind}.${message}`;

  return {
    /** Subscribes to an event. A payload that fails the schema is ignored with a warning. */
    on<T>(event: string, schema: Schema<T>, listener: (payload: T) => void): void {
      bridge.listen(fullName('event', event), (payload) => {
        const result = v.safeParse(schema, payload);
        if (result.success) listener(result.output);
        else {
          const field = v.getDotPath(result.issues[0]) ?? 'payload';
          console.warn(`The host ignored ${api} ${event}: invalid ${field}`);
        }
      });
    },
    emit(event: string, data?: unknown): void {
      bridge.emit(fullName('event', event), data === undefined ? undefined : { data });
    },
    /** Handles a request. A payload that fails the schema rejects it. */
    handle<T>(request: string, schema: Schema<T>, handler: (payload: T) => unknown): void {
      bridge.handle(fullName('request', request), async (payload) =>
        handler(v.parse(schema, payload)),
      );
    },
    send(request: string, data: unknown): Promise<unknown> {
      return bridge.send(fullName('request', request), { data });
    },
  };
};

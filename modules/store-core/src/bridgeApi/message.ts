/**
 * A bridge API is declared as an object of message definitions, from which `createEvents` and
 * `createRequests` generate typed methods. This definition has a single payload argument.
 */
interface PlainMessage<Payload> {
  readonly fields?: undefined;
  /** Carries the type only; never set at runtime. */
  readonly payload?: Payload;
}

/** A message whose sender takes the payload's fields as positional arguments. */
interface FieldsMessage<
  Required extends object,
  Names extends readonly (keyof Required)[],
  Optional extends object,
> {
  readonly fields: Names;
  readonly optionalFields: readonly (keyof Optional)[];
  /** Carries the type only; never set at runtime. */
  readonly payload?: Required & Partial<Optional>;
}

// biome-ignore lint/suspicious/noExplicitAny: a constraint that must match every payload type
export type AnyMessage = PlainMessage<any> | FieldsMessage<any, readonly any[], any>;

export type PayloadOf<Message> = Message extends { readonly payload?: infer Payload }
  ? Payload
  : never;

type Positional<Required, Names extends readonly unknown[]> = {
  -readonly [Index in keyof Names]: Names[Index] extends keyof Required
    ? Required[Names[Index]]
    : never;
};

export type ArgumentsOf<Message> =
  Message extends FieldsMessage<infer Required, infer Names, infer Optional>
    ? [
        ...fields: Positional<Required, Names>,
        ...rest: [keyof Optional] extends [never] ? [] : [optional?: Partial<Optional>],
      ]
    : [PayloadOf<Message>] extends [void]
      ? // Not `[]`: passing the sender as a callback that gets arguments must be a type error.
        [payload?: undefined]
      : [payload: PayloadOf<Message>];

/** Defines a message with a single payload. Use `message<void>()` for none. */
export const message = <Payload>(): PlainMessage<Payload> => ({});

/**
 * Defines a message with an object payload. The sender takes `fields` as positional arguments, in
 * this order, followed by one object with the `optionalFields`.
 */
export const messageOfFields =
  <Required extends object, Optional extends object = Record<never, never>>() =>
  <const Names extends readonly (keyof Required)[]>(
    fields: Names,
    optionalFields: readonly (keyof Optional)[] = [],
  ): FieldsMessage<Required, Names, Optional> => ({ fields, optionalFields });

export const messageName = (api: string, kind: 'event' | 'request', name: string) =>
  `rov.evovovodore.${api}.ern.api.${kind}.${name}`;

export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Splits a sender's arguments into the payload and the rest (a request's timeout). */
export const buildPayload = (
  message: AnyMessage,
  args: readonly unknown[],
  names: { api: string; message: string },
): { payload: unknown; rest: readonly unknown[] } => {
  if (!message.fields) return { payload: args[0], rest: args.slice(1) };

  const payload: Record<string, unknown> = {};
  message.fields.forEach((field, index) => {
    if (args[index] === null || args[index] === undefined) {
      throw `Missing the required parameter '${String(field)}' when calling '${names.api}#${names.message}'`;
    }
    payload[String(field)] = args[index];
  });

  const { length } = message.fields;
  if (message.optionalFields.length === 0) return { payload, rest: args.slice(length) };
  const optional = args[length] as Record<string, unknown> | undefined;
  for (const field of message.optionalFields) payload[String(field)] = optional?.[String(field)];
  return { payload, rest: args.slice(length + 1) };
};

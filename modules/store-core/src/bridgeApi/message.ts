/**
 * The messages of one bridge API are one table: its entries say what a message carries, and
 * `createEvents` and `createRequests` make the typed methods from it.
 */
export interface PlainMessage<Payload> {
  readonly fields?: undefined;
  /** Only for the types; never set. */
  readonly payload?: Payload;
}

/** A payload of named fields, which senders take one by one. */
export interface FieldsMessage<
  Required extends object,
  Names extends readonly (keyof Required)[],
  Optional extends object,
> {
  readonly fields: Names;
  readonly optionalFields: readonly (keyof Optional)[];
  /** Only for the types; never set. */
  readonly payload?: Required & Partial<Optional>;
}

// biome-ignore lint/suspicious/noExplicitAny: stands for a message with whatever payload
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
      ? // Not an empty list: a sender that is handed on as a callback must not send its arguments.
        [payload?: undefined]
      : [payload: PayloadOf<Message>];

/** A message with one payload, or with none: `message<void>()`. */
export const message = <Payload>(): PlainMessage<Payload> => ({});

/** A message whose payload has declared fields; the required ones in the order of the senders. */
export const messageOfFields =
  <Required extends object, Optional extends object = Record<never, never>>() =>
  <const Names extends readonly (keyof Required)[]>(
    fields: Names,
    optionalFields: readonly (keyof Optional)[] = [],
  ): FieldsMessage<Required, Names, Optional> => ({ fields, optionalFields });

export const messageName = (api: string, kind: 'event' | 'request', name: string) =>
  `rov.evovovodore.${api}.ern.api.${kind}.${name}`;

export const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Splits a sender's arguments into the payload and what follows it (a request's time-out). */
export const readPayload = (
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

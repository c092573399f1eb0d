/*
 * Separates the payload of a message from the arguments that follow it, by the message's own
 * definition.
 */
import type { AnyMessage } from './message';

/** Splits a sender's arguments into the payload and what follows it (a request's time-out). */
export const readPayload = (
  message: AnyMessage,
  args: readonly unknown[],
  names: { api: string; message: string },
): { payload: unknown; rest: readonly unknown[] } => {
  if (!message.fields) return { payload: args[0], rest: args.slice(1) };

  const payload: Record<string, unknown> = {};
  message.fields.forEach((field, index) => {
    // Rejects just null and undefined; 0, false and an empty string are valid values.
    if (args[index] === null || args[index] === undefined) {
      throw `Missing the required parameter '${String(field)}' when calling '${names.api}#${names.message}'`;
    }
    payload[String(field)] = args[index];
  });

  const { length } = message.fields;
  if (message.optionalFields.length === 0) return { payload, rest: args.slice(length) };
  const optional = args[length] as Record<string, unknown> | undefined;
  for (const field of message.optionalFields) payload[String(field)] = optional?.[String(field)];
  // With two required and some optional fields, index 2 holds the optional object and `rest`
  // starts at 3, even if that object is undefined.
  return { payload, rest: args.slice(length + 1) };
};

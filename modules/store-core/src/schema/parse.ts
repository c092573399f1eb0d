import { map, type OperatorFunction } from 'rxjs';
import * as v from 'valibot';

const typeNames: Record<string, string> = {
  Array: 'an array',
  boolean: 'a boolean',
  number: 'a number',
  Object: 'an object',
  string: 'a string',
};

/** Valibot's default messages quote the received value, which may be a secret. */
const describeIssue = (issue: v.GenericIssue): string => {
  if (issue.path?.at(-1)?.origin === 'key') return 'is missing';
  if (issue.kind !== 'schema' || !issue.expected) return `is invalid (${issue.type})`;
  return `must be ${typeNames[issue.expected] ?? issue.expected}`;
};

/** Throws a TypeError such as "Invalid launch properties: campaignId must be a string". */
export const parseOrThrow = <Schema extends v.GenericSchema>(
  schema: Schema,
  value: unknown,
  subject: string,
): v.InferOutput<Schema> => {
  const result = v.safeParse(schema, value, { abortEarly: true, message: describeIssue });
  if (result.success) return result.output;
  const [issue] = result.issues;
  throw new TypeError(`Invalid ${subject}: ${v.getDotPath(issue) ?? 'the value'} ${issue.message}`);
};

/**
 * Parses a response body, or errors with "Invalid response from GET user: id must be a string".
 * `endpoint` only labels the error; leave ids out of it.
 */
export const parseResponse = <Schema extends v.GenericSchema>(
  schema: Schema,
  endpoint: string,
): OperatorFunction<unknown, v.InferOutput<Schema>> =>
  map((body) => parseOrThrow(schema, body, `response from ${endpoint}`));

/** An address up to its query; the line and column that follow it in a stack stay. */
const queries = /(\b\w+:\/\/[^\s?#()]+)[?#]\S*?(?=(?::\d+){0,2}(?:[\s)]|$))/g;

const secrets = [
  // Records as JSON, and what a failed parsing quotes of an answer.
  /[{[]\s*["{[].*/gs,
  /".*"(?= is not valid JSON)/gs,
  // Mail addresses. Sought from the first sign of a word alone: a long message would otherwise
  // hold the app up for seconds.
  /(?<![^\s@"'<>:])[^\s@"'<>:]+@[^\s@"'<>]+/g,
  // Tokens and ids: long, and with a digit in them.
  /(?<![\w+=.-])(?=[a-z+=._-]*\d)[\w+=.-]{24,}/gi,
  // Cards, accounts and phone numbers.
  /\d(?:[ -]?\d){5,}/g,
];

export const withoutQueries = (text: string): string => text.replace(queries, '$1');

/** For error messages, which may quote what a customer typed or the server sent. */
export const withoutSecrets = (message: string): string =>
  secrets.reduce((text, secret) => text.replace(secret, '…'), withoutQueries(message));

/** A stack repeats the message of its error. */
export const stackWithoutSecrets = (stack: string, message: string): string =>
  withoutQueries(message ? stack.replaceAll(message, () => withoutSecrets(message)) : stack);

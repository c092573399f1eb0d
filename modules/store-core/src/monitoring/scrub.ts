/** Matches a URL with its query or fragment, but not the ":line:column" of a stack frame. */
const urlWithQuery = /(\b\w+:\/\/[^\s?#()]+)[?#]\S*?(?=(?::\d+){0,2}(?:[\s)]|$))/g;

const secretPatterns = [
  // JSON, and the input that a JSON.parse error quotes.
  /[{[]\s*["{[].*/gs,
  /".*"(?= is not valid JSON)/gs,
  // Email addresses. The lookbehind anchors at word starts; without it, matching is quadratic.
  /(?<![^\s@"'<>:])[^\s@"'<>:]+@[^\s@"'<>]+/g,
  // Tokens and ids: long words that contain a digit.
  /(?<![\w+=.-])(?=[a-z+=._-]*\d)[\w+=.-]{24,}/gi,
  // Card, bank account and phone numbers.
  /\d(?:[ -]?\d){5,}/g,
];

/** Longer texts would block the app for seconds. */
const MAX_LENGTH = 10_000;

/** Half a secret matches no pattern, so the last word goes too, with any numbers before it. */
const truncate = (text: string, maxLength = MAX_LENGTH): string => {
  if (text.length <= maxLength) return text;
  const quotesInput = text.includes(' is not valid JSON');
  const words = text.slice(0, maxLength).split(/(?<=\s)/);
  do words.pop();
  while (/\d\s*$/.test(words.at(-1) ?? ''));
  const kept = words.join('');
  return `${quotesInput ? kept.replace(/".*/s, '') : kept}…`;
};

export const stripQueries = (text: string, maxLength?: number): string =>
  truncate(text, maxLength).replace(urlWithQuery, '$1');

/** For error messages, which may quote user input or a response body. */
export const scrubSecrets = (message: string): string =>
  secretPatterns.reduce((text, pattern) => text.replace(pattern, '…'), stripQueries(message));

/** A stack trace starts with the error's message, so that is scrubbed too. */
export const scrubStack = (stack: string, message: string): string =>
  stripQueries(
    message ? stack.replaceAll(message, () => scrubSecrets(message)) : stack,
    // Leaves room for the frames.
    2 * MAX_LENGTH,
  );

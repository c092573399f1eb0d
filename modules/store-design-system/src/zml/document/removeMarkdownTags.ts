/** The text without its colours, underlines and bold passages, for screen readers and plain views. */
export const removeMarkdownTags = (text: string): string =>
  text
    .replace(/#\(\S*?\)/g, '')
    .replaceAll('__', '')
    .replaceAll('**', '');

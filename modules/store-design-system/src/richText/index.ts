export { Markdown, type MarkdownProps } from './Markdown';
export type { MarkdownOnLinkPressConfig } from './MarkdownOnLinkPressConfig';
export { RichText, type RichTextProps } from './RichText';

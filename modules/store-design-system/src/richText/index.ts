export { Markdown, type MarkdownProps } from './Markdown';
export { type MarkdownOnLinkPressConfig, openLink } from './MarkdownOnLinkPressConfig';
export { RichText, type RichTextProps } from './RichText';

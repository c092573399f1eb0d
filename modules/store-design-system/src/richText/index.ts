export { Markdown, type MarkdownOnLinkPressConfig, type MarkdownProps, openLink } from './Markdown';
export { RichText, type RichTextProps } from './RichText';

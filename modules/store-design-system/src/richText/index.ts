export { Markdown, type MarkdownOnLinkPressConfig, type MarkdownProps, openLink } from './Markdown';
export { escapeMarkup, markupToPlainText } from './parseMarkup';
export { RichText, type RichTextProps } from './RichText';

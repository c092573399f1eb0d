export { Markdown, type MarkdownOnLinkPressConfig, type MarkdownProps } from './Markdown';
export { escapeMarkup, markupToPlainText } from './parseMarkup';
export { RichText, type RichTextProps } from './RichText';

export { Markdown, type MarkdownOnLinkPressConfig } from './Markdown';
export { escapeMarkup, markupToPlainText } from './parseMarkup';
export { RichText, type RichTextProps } from './RichText';

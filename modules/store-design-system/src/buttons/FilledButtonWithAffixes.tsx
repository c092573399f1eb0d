import { BaseButton, type MarkdownButtonProps } from './BaseButton';

/** Its title is rich text. */
export const FilledButtonWithAffixes = (props: MarkdownButtonProps) => (
  <BaseButton paddingHorizontal={8} {...props} relativeAffixes type="filled-markdown" />
);

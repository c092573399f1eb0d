import { BaseButton, type MarkdownButtonProps } from './BaseButton';

/** Its title is rich text. */
export const FilledButtonWithAffixes = ({
  paddingHorizontal = 8,
  ...props
}: MarkdownButtonProps) => (
  <BaseButton
    {...props}
    paddingHorizontal={paddingHorizontal}
    relativeAffixes
    type="filled-markdown"
  />
);

/*
 * Draws the forms' submit button, with a default title that a caller can replace.
 */
import { useLocalization } from 'lumtor-store-core';
import { FilledButton } from 'lumtor-store-design-system';

interface Props {
  isLoading: boolean;
  onPress: () => void;
  title?: string;
}

export const NextButton = ({ isLoading, onPress, title }: Props) => {
  const { l10n } = useLocalization();
  // `onPress` is wrapped to drop the press event, which would otherwise reach callers that pass
  // `save` directly.
  return (
    <FilledButton
      accessibilityHint={l10n('Entry.Generic.NextButton.Title.ACCESSIBILITY.HINT')}
      isLoading={isLoading}
      onPress={() => onPress()}
      testID="Entry.Generic.NextButton"
      title={title ?? l10n('Entry.Generic.NextButton.Title.COPY')}
    />
  );
};

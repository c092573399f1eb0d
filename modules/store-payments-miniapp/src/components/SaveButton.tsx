import { useLocalization } from 'lumtor-store-core';
import { type ButtonProps, FilledButton } from 'lumtor-store-design-system';
import { PaymentsTestIDs } from '../PaymentsTestIDs';

export const SaveButton = (props: Pick<ButtonProps, 'isLoading' | 'onPress' | 'testID'>) => {
  const { l10n } = useLocalization();
  return (
    <FilledButton
      accessibilityHint={l10n('Generic.Action.Save.ACCESSIBILITY.HINT')}
      testID={PaymentsTestIDs.Generic.SaveButton}
      title={l10n('Generic.Action.SaveButton.Value.COPY')}
      {...props}
    />
  );
};

/*
 * Shows a Yes and a No button and reports a press as true or false; it keeps no state, so the
 * selection changes only when the parent passes a new `answer`.
 */
import { useLocalization } from 'lumtor-store-core';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';
import { ButtonSelector } from '../controls';

interface Props {
  /** Undefined selects neither. */
  answer?: boolean;
  onAnswer: (answer: boolean) => void;
}

/**
 * An answer of false marks No as selected and Yes as not selected, whereas undefined is passed on
 * as undefined to both buttons.
 */
export const YesNoSelector = ({ answer, onAnswer }: Props) => {
  const { l10n } = useLocalization();
  const { NoButton, YesButton } = TestIDs.Generic.Confirmation;
  return (
    <ButtonSelector
      options={[true, false].map((isYes) => ({
        title: l10n(isYes ? 'Generic.Action.Yes.Value.COPY' : 'Generic.Action.No.Value.COPY'),
        selected: answer === undefined ? undefined : answer === isYes,
        testID: isYes ? YesButton : NoButton,
        onPress: () => onAnswer(isYes),
      }))}
    />
  );
};

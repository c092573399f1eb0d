/*
 * Holds the input state that the form sections share. `useSectionInput` adds spoken errors and a
 * memory of failure to `useFormInput`, and `useSectionText` builds on it with the rules for a
 * required text and a maximum length.
 */
import {
  type FormInputRule,
  type TextKey,
  useFormInput,
  useLocalization,
  validators,
} from 'lumtor-store-core';
import { announceError } from 'lumtor-store-design-system';
import { useState } from 'react';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';

/** `useFormInput` that also speaks the error. `validate` returns whether the value is valid. */
export const useSectionInput = <Value>(
  initialValue: Value,
  rules: readonly FormInputRule<Value>[],
) => {
  const [{ errors, value }, setValue, runRules] = useFormInput(initialValue, rules);
  // Nothing resets this, so once a validation has failed, skipping stays on offer even after the
  // text changes.
  const [hasFailed, setHasFailed] = useState(false);

  const validate = (): boolean => {
    // Uses the result of this run, because `errors` above belongs to the current render. Only the
    // first error is spoken.
    const [error] = runRules().errors;
    if (!error) return true;
    setHasFailed(true);
    announceError(error.message);
    return false;
  };
  return { errors, hasFailed, setValue, validate, value };
};

interface TextRules {
  maxLength: number;
  /** Without it the text is optional. */
  requiredMessage?: TextKey;
  /** A section that is edited alone accepts an empty text, which clears the detail. */
  isEditing: boolean;
}

export const useSectionText = (
  initialText: string | undefined,
  { isEditing, maxLength, requiredMessage }: TextRules,
) => {
  const { l10n } = useLocalization();
  const input = useSectionInput(initialText ?? '', [
    {
      validator: validators.required,
      disabled: isEditing || !requiredMessage,
      error: requiredMessage && {
        message: l10n(requiredMessage),
        testID: TestIDs.Generic.InputError.Required,
      },
    },
    {
      validator: (text) => validators.maxLength(text, maxLength),
      error: {
        message: l10n('Generic.InputField.TextInputField.HelperMaxLength.COPY', String(maxLength)),
        testID: TestIDs.Generic.InputError.MaxLength,
      },
    },
  ]);
  // Skipping is offered after a failed attempt to save. A section edited alone needs no skip,
  // since it accepts an empty text.
  return { ...input, canSkip: input.hasFailed && !isEditing };
};

/*
 * Lets the customer type a tip of their own in a bottom sheet. `CustomTipForm` keeps the typed
 * text as its state and derives the cents and the broken limit from it on each render, so the
 * error shown and the check in `confirm` rest on the same value. The amount leaves through
 * `onSubmit`, in cents; closing the sheet is left to the parent through `show`.
 */
import { currencySymbolPositionForLocale, useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Color,
  EuroCurrencySymbol,
  FilledButton,
  formatPriceWithCurrency,
  TEXT_INPUT_HEIGHT,
  TextInput,
  type TextInputProps,
  ToggleBottomSheet,
  typingFormatPrice,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { Keyboard, TextInput as PlatformTextInput, StyleSheet, View } from 'react-native';
import { SheetHeader } from '../../components/SheetHeader';
import { centsToText, findBrokenLimit, type TipLimits, textToCents } from './tipAmounts';

/**
 * Prefix of the localization keys in this sheet and of the error test ids.
 */
const key = 'DeliveryFeedback.PositiveFeedback.RunnerTippingSection.CustomTipping';

/** A field with the euro sign before its text. Its height does not change when it shows an error. */
const TipValueInput = ({ errors = [], ...props }: TextInputProps) => {
  const color = errors.length > 0 ? Color.Red1 : Color.Black;
  // Tracked here because the euro sign has to appear on focus, before there is any text.
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.field}>
      <TextInput
        {...props}
        errors={errors}
        inputMode="decimal"
        onBlur={() => setIsFocused(false)}
        onFocus={() => setIsFocused(true)}
        render={(field) => (
          <>
            {/* Inline, because on the web Paper's inline padding would beat a class. */}
            <PlatformTextInput {...field} style={[field.style, { paddingLeft: 32 }]} />
            {/* Without focus, the label lies in an empty field. */}
            {(isFocused || Boolean(field.value)) && (
              <View aria-hidden style={styles.currency}>
                <Body1 style={{ color }}>{EuroCurrencySymbol}</Body1>
              </View>
            )}
          </>
        )}
      />
    </View>
  );
};

interface FormProps extends TipLimits {
  /** In cents; 0 for none. */
  defaultValue: number;
  onSubmit: (cents: number) => void;
}

const CustomTipForm = ({ defaultValue, onSubmit, ...limits }: FormProps) => {
  const { l10n, locale } = useLocalization();
  // `defaultValue` is read on mount alone: 250 starts the field with "2,5" and 0 leaves it empty.
  // Later changes of it do not touch the typed text.
  const [text, setText] = useState(centsToText(defaultValue));
  const cents = textToCents(text);
  const limit = findBrokenLimit(cents, limits);
  // Undefined when no limit is broken, in which case `TipValueInput` falls back to an empty list
  // and stays black. With a minimum of 100, text for 99 cents yields the `Minimum` message with
  // 100 formatted in it as a price.
  const errors = limit && [
    {
      message: l10n(
        `${key}.Error.${limit.name}.COPY`,
        formatPriceWithCurrency(limit.amount, currencySymbolPositionForLocale(locale)),
      ),
      testID: `${key}.Error.${limit.name}`,
    },
  ];
  // Shared by the button and the keyboard's submit key. A broken limit stops here and leaves the
  // error showing; an empty field passes as 0, which the tip form stores as a custom choice that
  // counts as no tip.
  const confirm = () => {
    if (limit) return;
    Keyboard.dismiss();
    onSubmit(cents);
  };

  return (
    <View style={styles.form}>
      <TipValueInput
        accessibilityHint={l10n(`${key}.Input.ACCESSIBILITY.HINT`)}
        autoFocus
        errors={errors}
        label={l10n(`${key}.Input.COPY`)}
        onChangeText={(typed) => setText(typingFormatPrice(typed))}
        onSubmitEditing={confirm}
        value={text}
      />
      <FilledButton
        accessibilityHint={l10n(`${key}.Button.ACCESSIBILITY.HINT`)}
        onPress={confirm}
        title={l10n(`${key}.Button.COPY`)}
      />
    </View>
  );
};

interface Props extends FormProps {
  show: boolean;
  onDismiss: () => void;
}

/** The form is mounted anew each time the sheet opens, which drops an unconfirmed amount. */
export const CustomTippingBottomSheet = ({ onDismiss, show, ...form }: Props) => {
  const { l10n } = useLocalization();
  const title = l10n(`${key}.Header.COPY`);
  return (
    <ToggleBottomSheet
      accessibilityLabel={title}
      avoidKeyboard
      keyboardShouldPersistTaps="handled"
      onDismiss={onDismiss}
      renderContent={() => (
        <>
          <SheetHeader title={title} />
          <CustomTipForm {...form} />
        </>
      )}
      show={show}
    />
  );
};

const styles = StyleSheet.create({
  currency: {
    bottom: 0,
    justifyContent: 'center',
    left: 16,
    pointerEvents: 'none',
    position: 'absolute',
    // Paper leaves this much room for the label.
    top: 6,
  },
  field: { minHeight: TEXT_INPUT_HEIGHT + 36 },
  form: { gap: 4, paddingBottom: 16, paddingHorizontal: 16 },
});

/*
 * Asks in a bottom sheet how many units of one article are affected. Up to five remaining units
 * become one button each; a larger number becomes a number field with a confirm button in the
 * footer. Both ways end in `choose`, which stores the quantity in a ref and closes the sheet. The
 * sheet's `onClose` then tells the parent and hands over the quantity. Closing without a choice
 * leaves the ref at 0, and no quantity is reported.
 */
import { useFocusedBackButton } from 'lumtor-store-app-kit';
import { Orderline } from 'lumtor-store-basket';
import { useFormInput, useLocalization, ValidationStatus, validators } from 'lumtor-store-core';
import {
  Body1,
  BottomSheet,
  type BottomSheetMethods,
  Color,
  DimmingTouchable,
  Divider,
  FilledButton,
  TextInput,
  type TextInputProps,
} from 'lumtor-store-design-system';
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { SheetHeader } from '../../components/SheetHeader';
import { useHiddenHeader } from '../../screenOptions';
import { articleProps, resolveIssueReportingOrderLineAccessibilityProps } from '../rowTexts';
import type { ReportableArticle } from '../viewModels';

/**
 * With 5 units remaining the sheet shows buttons 1 to 5; with 6 the number field takes over.
 */
const MAX_BUTTONS = 5;

interface NumberInputProps extends Pick<TextInputProps, 'errors' | 'label' | 'onSubmitEditing'> {
  min: number;
  max: number;
  /** 0 for an empty field. */
  onChange: (value: number) => void;
}

/** Refuses every keystroke that would leave the range. */
const NumberInput = ({ max, min, onChange, ...props }: NumberInputProps) => {
  const [text, setText] = useState('');
  // With `min` 1 and `max` 12, typing "1" and then "2" is accepted, while "0" or "13" returns
  // before `setText`, so the controlled field keeps its old text. An emptied field is let through
  // and reported as 0, or else the last digit could not be deleted.
  const onChangeText = (typed: string) => {
    const isEmpty = typed.trim() === '';
    const value = isEmpty ? 0 : Number.parseInt(typed, 10);
    // The negated range test also refuses `NaN`, which `value < min || value > max` would let
    // through.
    if (!isEmpty && !(value >= min && value <= max)) return;
    setText(isEmpty ? '' : typed);
    onChange(value);
  };
  return (
    <TextInput
      {...props}
      autoFocus
      keyboardType="number-pad"
      maxLength={`${max}`.length}
      onChangeText={onChangeText}
      value={text}
    />
  );
};

interface Props {
  viewModel: ReportableArticle;
  onCloseBottomSheet: () => void;
  /** Called right after `onCloseBottomSheet`, once the closing animation has ended. */
  onArticleQuantitySelected: (quantity: number) => void;
}

export const ArticleQuantitySelectionScreen = ({
  onArticleQuantitySelected,
  onCloseBottomSheet,
  viewModel,
}: Props) => {
  const { l10n } = useLocalization();
  useHiddenHeader();
  const sheet = useRef<BottomSheetMethods>(null);
  // A ref, so that `onClose` reads the latest quantity without depending on a new render; 0 means
  // that nothing was chosen.
  const chosenQuantity = useRef(0);
  const [form, setValue, validate] = useFormInput(0, [
    {
      validator: validators.articleQuantity,
      error: {
        message: l10n('IssueReporting.QuantitySelection.QuantityError.Body.COPY'),
        testID: 'IssueReporting.QuantitySelection.QuantityError',
      },
    },
  ]);
  // Subscribes after the sheet's own handler, so it runs first.
  useFocusedBackButton(onCloseBottomSheet);

  const { remainingQuantity } = viewModel;
  const hasButtons = remainingQuantity <= MAX_BUTTONS;
  const title = l10n('IssueReporting.QuantitySelection.Header.Title.COPY');

  const choose = (quantity: number) => {
    chosenQuantity.current = quantity;
    Keyboard.dismiss();
    sheet.current?.close();
  };
  // `validate` returns the value together with its status, so the quantity passed on is the one
  // that was checked. An invalid value leaves the sheet open.
  const confirm = () => {
    const { status, value } = validate();
    if (status === ValidationStatus.Valid) choose(value);
  };
  // The parent's close handler has to come first, because the quantity handler may open the next
  // sheet. In the reverse order, closing would overwrite that new state.
  const onClose = () => {
    onCloseBottomSheet();
    if (chosenQuantity.current > 0) onArticleQuantitySelected(chosenQuantity.current);
  };

  const renderContent = () => (
    <>
      <SheetHeader title={title} />
      <Divider />
      <Orderline
        {...articleProps(viewModel)}
        {...resolveIssueReportingOrderLineAccessibilityProps(
          { ...viewModel, isQuantityMutable: false },
          false,
        )}
        counterQuantity={remainingQuantity}
      />
      {hasButtons ? (
        <View style={[styles.section, styles.buttons]}>
          {Array.from({ length: remainingQuantity }, (_, index) => index + 1).map((quantity) => (
            <DimmingTouchable
              accessibilityHint={l10n('IssueReporting.Generic.Action.Click.ACCESSIBILITY.HINT')}
              key={quantity}
              onPress={() => choose(quantity)}
              style={styles.button}
              testID={`QuantitySelection.Button.${quantity}`}
            >
              <Body1>{quantity}</Body1>
            </DimmingTouchable>
          ))}
        </View>
      ) : (
        <View style={styles.section}>
          <NumberInput
            errors={form.errors}
            label={l10n('IssueReporting.QuantitySelection.TextInput.Placeholder.COPY')}
            max={remainingQuantity}
            min={1}
            onChange={setValue}
            onSubmitEditing={confirm}
          />
        </View>
      )}
    </>
  );

  const renderFooter = () => (
    <View style={styles.section}>
      <FilledButton
        accessibilityHint={l10n('IssueReporting.QuantitySelection.Button.Text.ACCESSIBILITY.HINT')}
        onPress={confirm}
        title={l10n('IssueReporting.QuantitySelection.Button.Text.COPY')}
      />
    </View>
  );

  return (
    <BottomSheet
      accessibilityLabel={title}
      animateBackdropPresentation={false}
      avoidKeyboard
      keyboardShouldPersistTaps="handled"
      onClose={onClose}
      ref={sheet}
      renderContent={renderContent}
      renderFooter={hasButtons ? undefined : renderFooter}
    />
  );
};

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Color.Grey1,
    borderRadius: 6,
    flex: 1,
    height: 48,
    justifyContent: 'center',
  },
  buttons: { flexDirection: 'row', gap: 16 },
  section: { paddingBottom: 16, paddingHorizontal: 16, paddingTop: 4 },
});

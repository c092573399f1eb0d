/*
 * Shows a row of round buttons, one for each suggested amount and a last one for a custom amount.
 * It keeps no selection of its own: `selectedAmount` and `customAmount` come from the parent, and
 * taps go back through the two callbacks. The parent has to keep the two exclusive, since a custom
 * amount other than 0 marks the last button regardless of `selectedAmount`.
 */
import { useLocalization } from 'lumtor-store-core';
import {
  ariaProps,
  Color,
  colorWithOpacity,
  formatPriceWithCurrency,
  Headline1,
  Pressable,
} from 'lumtor-store-design-system';
import { ScrollView, StyleSheet } from 'react-native';

const TIP_AMOUNT_BUTTON_SIZE = 54;

interface TipAmountButtonProps {
  title: string;
  accessibilityHint: string;
  accessibilityLabel?: string;
  selected: boolean;
  onPress: () => void;
}

const TipAmountButton = ({ onPress, selected, title, ...a11yProps }: TipAmountButtonProps) => {
  // Pressing replaces the resting look rather than adding to it, so the border or shadow goes
  // while a finger is down.
  const restingStyle = selected ? styles.selected : styles.raised;
  // Shrinks longer titles for the fixed circle: up to 4 characters keep 16, each further one takes
  // off 1.5, and 7 is the floor. A title of 6 characters gets 16 - 2 * 1.5 = 13; from 10
  // characters on it is 7.
  const fontSize = Math.max(16 - Math.max(title.length - 4, 0) * 1.5, 7);
  return (
    <Pressable
      {...ariaProps({
        ...a11yProps,
        accessibilityRole: 'button',
        accessibilityState: { selected },
      })}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed ? styles.pressed : restingStyle]}
    >
      <Headline1 ellipsizeMode="clip" numberOfLines={1} style={{ color: Color.Black, fontSize }}>
        {title}
      </Headline1>
    </Pressable>
  );
};

/** Amounts are in cents. */
interface Props {
  items: readonly number[];
  /**
   * Undefined while nothing or a custom amount is chosen. Equal amounts in `items` are all marked,
   * because the comparison is by value.
   */
  selectedAmount?: number;
  /** 0 for none. */
  customAmount: number;
  onCustomTipSelected: () => void;
  /** Called without an amount when the selected one is tapped again. */
  onSelectionChange: (amount?: number) => void;
}

/** Scrolls sideways if the amounts do not fit. */
export const TipAmountPicker = ({
  customAmount,
  items,
  onCustomTipSelected,
  onSelectionChange,
  selectedAmount,
}: Props) => {
  const { l10n } = useLocalization();
  const customLabel = l10n('RunnerTipping.TipSelection.CustomAmountButton.ACCESSIBILITY.LABEL');
  const customTitle = customAmount === 0 ? '€...' : formatPriceWithCurrency(customAmount, 'prefix');
  return (
    <ScrollView
      alwaysBounceHorizontal={false}
      contentContainerStyle={styles.row}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.picker}
    >
      {items.map((amount, index) => (
        <TipAmountButton
          accessibilityHint={l10n('RunnerTipping.TipSelection.AmountButton.ACCESSIBILITY.HINT')}
          // biome-ignore lint/suspicious/noArrayIndexKey: two amounts can be equal
          key={index}
          onPress={() => onSelectionChange(amount === selectedAmount ? undefined : amount)}
          selected={amount === selectedAmount}
          title={formatPriceWithCurrency(amount, 'prefix', { hideZeroCents: true })}
        />
      ))}
      <TipAmountButton
        accessibilityHint={l10n('RunnerTipping.TipSelection.CustomAmountButton.ACCESSIBILITY.HINT')}
        accessibilityLabel={customAmount === 0 ? customLabel : `${customLabel}, ${customTitle}`}
        onPress={onCustomTipSelected}
        selected={customAmount !== 0}
        title={customTitle}
      />
    </ScrollView>
  );
};

/**
 * `picker` reaches 16 beyond its slot on both sides and `row` pads the content by the same 16, so
 * the buttons start in line with their surroundings but can scroll past them.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Color.White,
    borderRadius: TIP_AMOUNT_BUTTON_SIZE / 2,
    height: TIP_AMOUNT_BUTTON_SIZE,
    justifyContent: 'center',
    width: TIP_AMOUNT_BUTTON_SIZE,
  },
  picker: { flexGrow: 0, flexShrink: 0, marginHorizontal: -16 },
  pressed: { backgroundColor: Color.Grey2, opacity: 0.5 },
  raised: { boxShadow: `0 2px 5px ${colorWithOpacity(Color.Black, 0.25)}` },
  // The vertical padding keeps the shadows from being clipped.
  row: {
    flexGrow: 1,
    gap: 24,
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  selected: { borderColor: Color.Green1, borderWidth: 2 },
});

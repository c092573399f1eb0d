import { useOnChange } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  announceError,
  Body1,
  Body2,
  buildAccessibilityLabel,
  Color,
  ListItem,
  ShakingContainer,
  type ShakingContainerHandle,
} from 'lumtor-store-design-system';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

interface CheckoutInfoRowProps {
  label?: string;
  placeholder?: string;
  /** A string is rendered on one line. */
  value?: ReactNode;
  shouldHideLabelIfValueIsSet?: boolean;
  requiredInput?: boolean;
  /** The failed attempt to pay that found this value missing or changed. Each new one shakes the row. */
  missingIn?: object;
  onPress?: () => void;
}

export const CheckoutInfoRow = ({
  label,
  missingIn,
  onPress,
  placeholder,
  requiredInput,
  shouldHideLabelIfValueIsSet,
  value,
}: CheckoutInfoRowProps) => {
  const { l10n } = useLocalization();
  const shaker = useRef<ShakingContainerHandle>(null);
  useOnChange(missingIn, () => {
    if (!missingIn) return;
    shaker.current?.shake();
    announceError(buildAccessibilityLabel([label, value ? undefined : placeholder]));
  });

  const emptyColor = missingIn ? Color.Red1 : Color.Green1;
  const color = requiredInput && !value ? emptyColor : Color.Grey3;
  const content = typeof value === 'string' ? <Body1 numberOfLines={1}>{value}</Body1> : value;

  return (
    <ListItem
      accessibilityHint={onPress && l10n('Generic.Action.Edit.ACCESSIBILITY.HINT')}
      chevronColor={color}
      onPress={onPress}
    >
      {!!label && !(shouldHideLabelIfValueIsSet && value) && (
        <Body2 style={styles.label}>{label}</Body2>
      )}
      <View style={styles.value}>
        <ShakingContainer ref={shaker}>
          {value ? content : <Body1 style={{ color }}>{placeholder}</Body1>}
        </ShakingContainer>
      </View>
    </ListItem>
  );
};

const styles = StyleSheet.create({
  label: { color: Color.Grey3 },
  value: { flexDirection: 'row' },
});

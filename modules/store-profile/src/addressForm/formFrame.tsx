import { type TextKey, useLocalization } from 'lumtor-store-core';
import {
  ErrorMessage,
  FilledButton,
  ScreenContentContainer,
  useInputMessageId,
} from 'lumtor-store-design-system';
import { Children, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { wideLabelStyle } from '../formParts/wideLabelStyle';

interface FormFrameProps extends PropsWithChildren {
  header: ReactNode;
  isLoading: boolean;
  onSubmit: () => void;
}

export const FormFrame = ({ children, header, isLoading, onSubmit }: FormFrameProps) => {
  const { l10n } = useLocalization();
  return (
    <ScreenContentContainer
      footerContent={
        <View style={styles.inset}>
          <FilledButton
            accessibilityHint={l10n('Entry.Generic.NextButton.Title.ACCESSIBILITY.HINT')}
            isLoading={isLoading}
            onPress={onSubmit}
            testID="Entry.Generic.NextButton"
            title={l10n('Entry.Generic.NextButton.Title.COPY')}
          />
        </View>
      }
      isFooterContentSticky
      mainContent={
        <View style={styles.inset}>
          {header}
          <View style={styles.groups}>{children}</View>
        </View>
      }
      paddingHorizontal={16}
    />
  );
};

export const AddressError = ({ textKey }: { textKey: TextKey }) => {
  const { l10n } = useLocalization();
  return <ErrorMessage message={l10n(textKey)} nativeID={useInputMessageId()} />;
};

interface FieldRowProps extends PropsWithChildren {
  /** The fields' shares of the width. */
  weights: readonly number[];
  /** The space between the fields, in points or as a share of the row. */
  gap: number | `${number}%`;
  /** Shown under the row. */
  error?: TextKey | false;
}

export const FieldRow = ({ children, error, gap, weights }: FieldRowProps) => (
  <View style={styles.group}>
    <View style={[styles.row, { columnGap: gap }]}>
      {Children.map(children, (field, index) => (
        <View style={{ flex: weights[index] }}>{field}</View>
      ))}
    </View>
    {error && <AddressError textKey={error} />}
  </View>
);

/** The gap and the input props for a row of three fields, whose labels would be cut off otherwise. */
export const useCompactRow = () => {
  const isNarrow = useWindowDimensions().width < 360;
  // `customStyle` sizes the label; `contentStyle` keeps the typed text at its normal size.
  const inputProps = {
    contentStyle: styles.compactInput,
    customStyle: { fontSize: isNarrow ? 12 : 14 },
  };
  return { gap: isNarrow ? 8 : ('5%' as const), inputProps };
};

const styles = StyleSheet.create({
  compactInput: { ...wideLabelStyle, fontSize: 16, lineHeight: 20 },
  group: { gap: 2 },
  groups: { gap: 24 },
  inset: { marginHorizontal: 16 },
  row: { flexDirection: 'row' },
});

import { FontWeight, type ZMLComponentFields } from 'lumtor-store-core';
import { type ComponentProps, useMemo } from 'react';
import { View } from 'react-native';
import { TextInput as PaperTextInput } from 'react-native-paper';
import { Body2, getFontWeightStyle, textInputFonts } from '../../theme';
import { fontWeightFromZML, mapZMLPadding } from '../../zmlMappers';

type StyleFields = Pick<
  ZMLComponentFields['TEXT_INPUT'],
  | 'backgroundColor'
  | 'borderColor'
  | 'borderRadius'
  | 'error'
  | 'fontSize'
  | 'fontWeight'
  | 'height'
  | 'paddingHorizontal'
  | 'paddingVertical'
  | 'textAlign'
  | 'textColor'
  | 'width'
>;

interface ZMLTextInputProps
  extends Omit<ComponentProps<typeof PaperTextInput>, keyof StyleFields>,
    StyleFields {}

export const ZMLTextInput = ({
  backgroundColor = 'transparent',
  borderColor = 'transparent',
  borderRadius,
  error,
  fontSize,
  fontWeight,
  height,
  paddingHorizontal = 0,
  paddingVertical = 0,
  textAlign,
  textColor = 'transparent',
  width,
  ...inputProps
}: ZMLTextInputProps) => {
  const weight = fontWeightFromZML(fontWeight) ?? FontWeight.Medium;
  const errorColor = error?.color;
  const theme = useMemo(
    () => ({
      colors: {
        ...(errorColor && { error: errorColor }),
        onSurface: textColor,
        primary: borderColor,
      },
      fonts: { ...textInputFonts, bodyLarge: getFontWeightStyle(weight) },
      roundness: borderRadius,
    }),
    [borderColor, borderRadius, errorColor, textColor, weight],
  );

  return (
    <View>
      <PaperTextInput
        {...inputProps}
        allowFontScaling={false}
        mode="flat"
        style={{
          backgroundColor,
          borderRadius,
          fontSize,
          height,
          paddingHorizontal,
          paddingVertical,
          textAlign,
          width,
        }}
        theme={theme}
        underlineColor={borderColor}
        underlineColorAndroid={borderColor}
      />
      {error?.show && (
        <Body2 style={[{ color: errorColor }, error.padding && mapZMLPadding(error.padding)]}>
          {error.message}
        </Body2>
      )}
    </View>
  );
};

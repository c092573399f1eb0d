import { TextType } from 'lumtor-store-core';
import type { ComponentPropsWithRef } from 'react';
import { Text as PlatformText } from 'react-native';
import { createTextStylesForType } from './textStyles';

type BaseTextProps = ComponentPropsWithRef<typeof PlatformText>;

export interface TypedTextProps extends BaseTextProps {
  /** A `TextType`; unknown values render as body text. */
  type?: string;
}

/** The base of all texts. Ignores the system's font scaling. */
export const BaseText = (props: BaseTextProps) => (
  <PlatformText {...props} allowFontScaling={false} />
);

// Renders React Native's `Text` directly rather than `BaseText`: one component less per text.
export const Text = ({ type, style, ...props }: TypedTextProps) => {
  const typeStyle = createTextStylesForType(type);
  return (
    <PlatformText
      {...props}
      allowFontScaling={false}
      style={style ? [typeStyle, style] : typeStyle}
    />
  );
};

const textOfType = (type: TextType) => (props: BaseTextProps) => Text({ ...props, type });

export const Header1 = textOfType(TextType.Header1);
export const Header2 = textOfType(TextType.Header2);
export const Header3 = textOfType(TextType.Header3);
export const Header4 = textOfType(TextType.Header4);
export const Headline1 = textOfType(TextType.Headline1);
export const Headline2 = textOfType(TextType.Headline2);
export const Subtitle1 = textOfType(TextType.Subtitle1);
export const Subtitle2 = textOfType(TextType.Subtitle2);
export const Body1 = textOfType(TextType.Body1);
export const Body2 = textOfType(TextType.Body2);
export const Caption1 = textOfType(TextType.Caption1);
export const Caption2 = textOfType(TextType.Caption2);

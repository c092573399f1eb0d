import type { ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';
import { drawRuns } from './drawRuns';
import {
  chooseOnLinkPress,
  type MarkdownOnLinkPressConfig,
  type OnLinkPress,
} from './MarkdownOnLinkPressConfig';
import { parseMarkup } from './parseMarkup';
import { type TextLook, textBlockStyle } from './textBlockStyle';

export interface RichTextProps
  extends TextLook,
    Pick<TextProps, 'ellipsizeMode' | 'numberOfLines' | 'testID'> {
  /**
   * "**bold**", "*italic*", "__underlined__", "#(RED1)coloured#(RED1)" and "[link](target)"; a
   * backslash keeps a sign as it is.
   */
  markdown?: string;
  markdownOnLinkPressConfig?: MarkdownOnLinkPressConfig;
  /** Used when no configuration handles links. */
  onLinkPress?: OnLinkPress;
  /** Further text, within the same block. */
  children?: ReactNode;
}

export const RichText = ({
  children,
  ellipsizeMode,
  flexShrink = 1,
  markdown,
  markdownOnLinkPressConfig,
  numberOfLines,
  onLinkPress,
  testID,
  textAlignment,
  textAttributes,
  textType,
}: RichTextProps) => {
  const content =
    markdown &&
    drawRuns(parseMarkup(markdown), chooseOnLinkPress(markdownOnLinkPressConfig, onLinkPress));
  return (
    <Text
      allowFontScaling={false}
      ellipsizeMode={ellipsizeMode}
      numberOfLines={numberOfLines}
      style={textBlockStyle({ flexShrink, textAlignment, textAttributes, textType })}
      testID={testID}
    >
      {content}
      {children}
    </Text>
  );
};

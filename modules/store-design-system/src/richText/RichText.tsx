import { TextType } from 'lumtor-store-core';
import type { ReactNode } from 'react';
import { Text, type TextProps, type TextStyle } from 'react-native';
import {
  createSharedStyles,
  createTextStylesForAttributes,
  createTextStylesForType,
  type TextAttributes,
  textAttributes as textAttributesOfType,
} from '../theme';
import { textAlignmentFromZML } from '../zmlMappers';
import {
  chooseOnLinkPress,
  type MarkdownOnLinkPressConfig,
  type OnLinkPress,
  renderRuns,
} from './Markdown';
import { parseMarkup } from './parseMarkup';

interface TextStyleProps {
  /** A `TextType`. Overrides `textAttributes`. */
  textType?: string;
  /** Missing attributes default to those of body text. */
  textAttributes?: Partial<TextAttributes>;
  /** A `ZMLTextAlignment`. */
  textAlignment?: string;
  flexShrink?: number;
}

const { size: bodySize } = textAttributesOfType(TextType.Body1);
const styleCache = createSharedStyles<TextStyle>();

const createStyle = ({ flexShrink, textAlignment, textAttributes, textType }: TextStyleProps) => ({
  ...(textType || !textAttributes
    ? createTextStylesForType(textType)
    : createTextStylesForAttributes({ ...textAttributes, size: textAttributes.size ?? bodySize })),
  flexShrink,
  textAlign: textAlignmentFromZML(textAlignment),
});

/** Cached, since a product grid has hundreds of texts but only a few distinct styles. */
const textBlockStyle = (props: TextStyleProps): TextStyle => {
  const { flexShrink, textAlignment, textAttributes, textType } = props;
  const attributes = textType || !textAttributes ? '' : JSON.stringify(textAttributes);
  const key = `${textType} ${textAlignment} ${flexShrink} ${attributes}`;
  return styleCache.get(key) ?? styleCache.add(key, createStyle(props));
};

export interface RichTextProps
  extends TextStyleProps,
    Pick<TextProps, 'ellipsizeMode' | 'numberOfLines' | 'testID'> {
  /**
   * Supports "**bold**", "*italic*", "__underline__", "#(RED1)colour#(RED1)" and "[link](target)".
   * A backslash escapes a punctuation character.
   */
  markdown?: string;
  markdownOnLinkPressConfig?: MarkdownOnLinkPressConfig;
  /** Fallback when `markdownOnLinkPressConfig` has no handler. */
  onLinkPress?: OnLinkPress;
  /** Rendered after the markup, inside the same `Text`. */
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
    renderRuns(parseMarkup(markdown), chooseOnLinkPress(markdownOnLinkPressConfig, onLinkPress));
  return (
    <Text
      allowFontScaling={false}
      ellipsizeMode={ellipsizeMode}
      numberOfLines={numberOfLines}
      style={textBlockStyle({ flexShrink, textAlignment, textAttributes, textType })}
      testID={testID}
    >
      {/* A single child spares React an array, and the browser a text node, per text. */}
      {children === undefined ? (
        content
      ) : (
        <>
          {content}
          {children}
        </>
      )}
    </Text>
  );
};

import { TextType } from 'lumtor-store-core';
import type { TextStyle } from 'react-native';
import {
  createSharedStyles,
  createTextStylesForAttributes,
  createTextStylesForType,
  type TextAttributes,
  textAttributes as textAttributesOfType,
} from '../theme';
import { textAlignmentFromZML } from '../zmlMappers';

export interface TextLook {
  /** A `TextType`. It decides over `textAttributes`. */
  textType?: string;
  /** What they leave open is that of body text. */
  textAttributes?: Partial<TextAttributes>;
  /** A `ZMLTextAlignment`. */
  textAlignment?: string;
  flexShrink?: number;
}

const { size: bodySize } = textAttributesOfType(TextType.Body1);
const styles = createSharedStyles<TextStyle>();

const createStyle = ({ flexShrink, textAlignment, textAttributes, textType }: TextLook) => ({
  ...(textType || !textAttributes
    ? createTextStylesForType(textType)
    : createTextStylesForAttributes({ ...textAttributes, size: textAttributes.size ?? bodySize })),
  flexShrink,
  textAlign: textAlignmentFromZML(textAlignment),
});

/** A wall of tiles has hundreds of texts of a few looks: each look's style is registered once. */
export const textBlockStyle = (look: TextLook): TextStyle => {
  const { flexShrink, textAlignment, textAttributes, textType } = look;
  const attributes = textType || !textAttributes ? '' : JSON.stringify(textAttributes);
  const key = `${textType} ${textAlignment} ${flexShrink} ${attributes}`;
  return styles.get(key) ?? styles.add(key, createStyle(look));
};

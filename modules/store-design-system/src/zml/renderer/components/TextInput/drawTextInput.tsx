/*
 * Draws a text field, passing on most of what the model holds, so that a document can use fields
 * which are not named here.
 */
import { isFunction } from 'lumtor-store-core';
import { accessibilityRoleFromZML, ZMLColorFormatter } from '../../../../zmlMappers';
import { functionOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';
import { ZMLTextInput } from './ZMLTextInput';

/**
 * Fields kept from the platform's field. The placeholder's color goes in under another name, and
 * React gives ref and key a meaning of its own.
 */
const ownFields = ['type', 'isHidden', 'placeholderColor', 'ref', 'key'];

/** What the platform's field may understand: the document settles its keyboard, its length and more. */
const fieldProps = (model: object) =>
  Object.fromEntries(
    Object.entries(model).filter(
      ([name, value]) =>
        !ownFields.includes(name) && (!/^(on[A-Z]|render$)/.test(name) || isFunction(value)),
    ),
  );

/**
 * The named props come after the spread ones and replace them. A missing value becomes empty text,
 * and a missing onChangeText a function that does nothing.
 */
export const drawTextInput: DrawComponent<'TEXT_INPUT'> = (model) => (
  <ZMLTextInput
    {...fieldProps(model)}
    accessibilityRole={accessibilityRoleFromZML(model.accessibilityRole)}
    onChangeText={functionOf(model.onChangeText) ?? (() => {})}
    placeholderTextColor={ZMLColorFormatter(model.placeholderColor)}
    value={model.value ?? ''}
  />
);

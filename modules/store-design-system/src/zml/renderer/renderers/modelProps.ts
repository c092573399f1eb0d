import {
  isFunction,
  type ZMLAccessibility,
  type ZMLAction,
  type ZMLPress,
} from 'lumtor-store-core';
import type { AccessibilityProps } from 'react-native';
import { accessibilityPropsFromZML } from '../../../zmlMappers';
import type { RenderContext } from '../RenderContext';

/** For fields that hold an action, or a function supplied by the embedding code. */
export const toPressHandler =
  (field: ZMLPress | undefined, { onAction }: RenderContext) =>
  (): void => {
    if (isFunction(field)) field();
    else if (field) onAction(field);
  };

export const toActionHandler =
  (field: ZMLAction | undefined, { onAction }: RenderContext) =>
  (): void => {
    if (field) onAction(field);
  };

/** For callbacks that receive a value: an action from the document is ignored there. */
export const functionOnly = <Field>(field: Field | undefined): Field | undefined =>
  isFunction(field) ? field : undefined;

/** Accessibility props, or undefined for the many layout-only models that have none. */
export const optionalA11yProps = (
  model: ZMLAccessibility,
  { isScreenReaderEnabled, onAction }: RenderContext,
): AccessibilityProps | undefined => {
  const hasNoA11yFields =
    model.accessible === undefined &&
    model.accessibilityLabel === undefined &&
    model.accessibilityActions === undefined &&
    model.accessibilityRole === undefined &&
    model.accessibilityHint === undefined &&
    model.hideFromAccessibility === undefined;
  return hasNoA11yFields
    ? undefined
    : accessibilityPropsFromZML(model, isScreenReaderEnabled, onAction);
};

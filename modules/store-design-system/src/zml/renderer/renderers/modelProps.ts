import {
  isFunction,
  type ZMLAccessibility,
  type ZMLAction,
  type ZMLPress,
} from 'lumtor-store-core';
import type { AccessibilityProps } from 'react-native';
import { accessibilityPropsFromZML } from '../../../zmlMappers';
import { getAddKey, isModifyCartAction } from '../../actions/cartActions';
import { withQuantityAnnouncement } from '../../components/stepper/stepperA11y';
import type { RenderContext } from '../RenderContext';

/** The cart operation of a control that changes one product. */
const getOnlyOperation = (field: ZMLPress | undefined) =>
  !isFunction(field) && isModifyCartAction(field) && field.operations?.length === 1
    ? field.operations[0]
    : undefined;

export const getPressKey = (field: ZMLPress | undefined): string | undefined => {
  const operation = getOnlyOperation(field);
  return operation?.type === 'ADD' ? getAddKey(operation.sellingUnitId) : undefined;
};

/** For fields that hold an action, or a function supplied by the embedding code. */
export const toPressHandler =
  (field: ZMLPress | undefined, { onAction }: RenderContext) =>
  (): void => {
    const press = () => {
      if (isFunction(field)) field();
      else if (field) onAction(field);
    };
    const sellingUnitId = getOnlyOperation(field)?.sellingUnitId;
    if (sellingUnitId) withQuantityAnnouncement(press, sellingUnitId)();
    else press();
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

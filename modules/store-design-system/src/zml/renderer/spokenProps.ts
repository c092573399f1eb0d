import type { ZMLAccessibility } from 'lumtor-store-core';
import type { AccessibilityProps } from 'react-native';
import { accessibilityPropsFromZML } from '../../zmlMappers';
import type { Drawing } from './Drawing';

/**
 * What a plain view says to the screen reader. Most of a document's views only lay out others: they
 * say nothing, and get no properties for it.
 */
export const spokenProps = (
  model: ZMLAccessibility,
  { isScreenReaderEnabled, onAction }: Drawing,
): AccessibilityProps | undefined => {
  const isSilent =
    model.accessible === undefined &&
    model.accessibilityLabel === undefined &&
    model.accessibilityActions === undefined &&
    model.accessibilityRole === undefined &&
    model.accessibilityHint === undefined &&
    model.hideFromAccessibility === undefined;
  return isSilent ? undefined : accessibilityPropsFromZML(model, isScreenReaderEnabled, onAction);
};

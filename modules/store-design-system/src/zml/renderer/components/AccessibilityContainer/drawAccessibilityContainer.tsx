/*
 * Draws a selling unit for screen reader users and yields null for everyone else, so other content
 * types and phones without a reader get no view here.
 */
import { accessibilityPropsFromZML } from '../../../../zmlMappers';
import type { DrawComponent } from '../../Drawing';
import { SellingUnitAccessibilityContainer } from './SellingUnitAccessibilityContainer';

/**
 * Both sets of props are built with true in place of the flag, since this branch runs only while
 * the reader is on.
 */
export const drawAccessibilityContainer: DrawComponent<'ACCESSIBILITY_CONTAINER'> = (
  { availableAccessibility = {}, contentType, sellingUnitId = '', unavailableAccessibility = {} },
  { isScreenReaderEnabled, onAction },
) =>
  isScreenReaderEnabled && contentType === 'SELLING_UNIT' ? (
    <SellingUnitAccessibilityContainer
      availableAccessibilityProps={accessibilityPropsFromZML(
        availableAccessibility,
        true,
        onAction,
      )}
      onAction={onAction}
      sellingUnitId={sellingUnitId}
      unavailableAccessibilityProps={accessibilityPropsFromZML(
        unavailableAccessibility,
        true,
        onAction,
      )}
    />
  ) : null;

import {
  currencySymbolPositionForLocale,
  isRecord,
  LocaleManager,
  type ZMLAccessibility,
  type ZMLComponentModel,
} from 'lumtor-store-core';
import { toPriceWithSign } from '../../../prices';
import { accessibilityPropsFromZML, ZMLColorFormatter } from '../../../zmlMappers';
import { PriceView, StepperContainer, UnavailabilityContainer } from '../../components';
import { SellingUnitAccessibilityContainer } from '../../components/SellingUnitAccessibilityContainer';
import type { ComponentRenderer } from '../RenderContext';
import { functionOnly, toActionHandler } from './modelProps';

export const renderPrice: ComponentRenderer<'PRICE'> = (model) => {
  if (!Number.isFinite(model.price)) throw new TypeError('price must be a finite number');
  const { centsValue, eurosValue, isNegative } = toPriceWithSign(model.price);
  return (
    <PriceView
      accessibilityLabel={model.accessibilityLabel}
      centsValue={centsValue}
      color={ZMLColorFormatter(model.color)}
      currencySymbolPosition={
        model.hasCurrencySymbol
          ? currencySymbolPositionForLocale(LocaleManager.getInstance().getLocale())
          : undefined
      }
      diagonalLineWidth={model.diagonalLineWidth}
      eurosValue={eurosValue}
      fontSize={model.fontSize}
      isCrossed={model.isCrossed}
      isNegative={isNegative || model.isNegative}
      opacity={model.opacity}
      priceSign={model.priceSign}
      testID={model.testID}
    />
  );
};

export const renderStepper: ComponentRenderer<'STEPPER'> = (model, context) => (
  <StepperContainer
    borderRadius={model.borderRadius}
    color={model.color}
    height={model.height}
    onCollapse={functionOnly(model.onCollapse)}
    onDecrementPress={toActionHandler(model.onDecrementPress, context)}
    onExpand={functionOnly(model.onExpand)}
    onIncrementPress={toActionHandler(model.onIncrementPress, context)}
    sellingUnitId={model.sellingUnitId}
    showCollapsed={model.showCollapsed}
    showCollapsedRemoveButton={model.showCollapsedRemoveButton ?? false}
    textType={model.textType}
  />
);

export const renderUnavailabilityContainer: ComponentRenderer<'UNAVAILABILITY_CONTAINER'> = (
  model,
  { onAction },
) => (
  <UnavailabilityContainer
    color={model.color}
    disableTrackingAnalytics={model.disableTrackingAnalytics ?? false}
    onAction={onAction}
    presentationStyle={model.presentationStyle}
    secondaryColor={model.secondaryColor}
    sellingUnitId={model.sellingUnitId}
    sellingUnitIds={model.sellingUnitIds}
  />
);

const offers = (model: ZMLAccessibility | undefined, ...names: string[]): boolean => {
  const actions = model?.accessibilityActions;
  return names.every(
    (name) => Array.isArray(actions) && actions.some((action) => action?.name === name),
  );
};

/** Whether it is the accessibility container of a product tile, and can do all that the tile can. */
export const replacesSiblings = (model: ZMLComponentModel): boolean =>
  isRecord(model) &&
  model.type === 'ACCESSIBILITY_CONTAINER' &&
  model.contentType === 'SELLING_UNIT' &&
  !model.isHidden &&
  offers(model.availableAccessibility, 'activate', 'increment', 'decrement') &&
  offers(model.unavailableAccessibility, 'decrement');

export const renderAccessibilityContainer: ComponentRenderer<'ACCESSIBILITY_CONTAINER'> = (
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

/*
 * Draws a price from a number that is split into euros, cents and a sign before it reaches the
 * view.
 */
import { currencySymbolPositionForLocale, LocaleManager } from 'lumtor-store-core';
import { toPriceWithSign } from '../../../../prices';
import { ZMLColorFormatter } from '../../../../zmlMappers';
import { PriceView } from '../../../commerce';
import type { DrawComponent } from '../../Drawing';

export const drawPrice: DrawComponent<'PRICE'> = (model) => {
  // Missing prices and numeric text such as "5" throw here as well. The draw function of
  // createDrawing catches this, reports it and shows the fallback, so one bad price does not take
  // the document down.
  if (!Number.isFinite(model.price)) throw new TypeError('The price is no number');
  const { centsValue, eurosValue, isNegative } = toPriceWithSign(model.price);
  // Either the number or the model can make the price negative. Without hasCurrencySymbol the
  // symbol's position is undefined, and the locale is not asked.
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

import { hapticUtils } from 'lumtor-store-app-kit';
import { FlyToBasketProvider } from 'lumtor-store-basket';
import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import type { SellingUnitImageConfiguration, SellingUnitTileContent } from '../document';

const performFlyToBasketAnimation = (
  image: View | null,
  configuration: SellingUnitImageConfiguration | undefined,
  direction: string,
): void =>
  image?.measureInWindow((x, y, width, height) => {
    const provider = FlyToBasketProvider.getInstance();
    const request = {
      fromPosition: { x, y },
      imageDerivativeType: configuration?.derivativeType ?? 'normal',
      imageDimensions: { height, width },
      imageExtension: configuration?.extension ?? 'png',
      imageId: configuration?.id ?? '',
      toPosition: provider.getBasketPosition(),
    };
    if (direction === 'ADD') provider.addArticle(request);
    if (direction === 'REMOVE') provider.removeArticle(request);
  });

/** Returns what a press on a tile's stepper feels and looks like: a haptic and a flying image. */
export const useCartChangeFeedback = (
  tileId: string,
  { sellingUnit, sellingUnitImageConfiguration: configuration }: SellingUnitTileContent,
  imageRef: RefObject<View | null>,
) => {
  // Once the cell is recycled, the image in it belongs to another product.
  const pendingFlights = useRef<(() => void)[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: cancels when the tile changes
  useEffect(
    () => () => {
      for (const cancel of pendingFlights.current.splice(0)) cancel();
    },
    [tileId],
  );

  return (direction: string, quantityBefore: number) => {
    hapticUtils.trigger('impactMedium');
    const maxCount = sellingUnit?.maxCount;
    if (direction !== 'REMOVE' && maxCount && quantityBefore >= maxCount) return;

    const fly = () => performFlyToBasketAnimation(imageRef.current, configuration, direction);
    const delay = direction === 'REMOVE' ? (configuration?.removeAnimationDelay ?? 0) : 0;
    if (!(delay > 0)) return fly();

    const timer = setTimeout(() => {
      const frame = requestAnimationFrame(fly);
      pendingFlights.current.push(() => cancelAnimationFrame(frame));
    }, delay);
    pendingFlights.current.push(() => clearTimeout(timer));
  };
};

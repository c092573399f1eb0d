import { autorun } from 'mobx';
import { CoreApi } from '../bridgeApi';
import { CartRepository } from '../cart';

let stop: (() => void) | undefined;

/**
 * Sends the badge's total to the host, now and whenever it changes. A host that starts again calls
 * again: the earlier reaction ends, or each change would reach it twice.
 */
export const sendBadgeTotal = (): void => {
  stop?.();
  const carts = CartRepository.getInstance();
  stop = autorun(() => {
    const total = carts.cartBadgeTotalObservable;
    if (total !== undefined) CoreApi.events().emitCartTotalPrice(total);
  });
};

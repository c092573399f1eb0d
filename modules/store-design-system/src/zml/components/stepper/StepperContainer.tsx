import { CartRepository } from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { Stepper, type StepperProps } from './Stepper';
import { withQuantityAnnouncement } from './stepperA11y';

export interface StepperContainerProps
  extends Omit<StepperProps, 'count' | 'id' | 'isUnavailable' | 'testIdPrefix'> {
  /** The product whose cart quantity is shown. */
  sellingUnitId: string;
}

/** Steppers of products that are not in the cart mount late, which keeps scrolling fast. */
const mountDelayMs = 1000;

const cart = () => CartRepository.getInstance();

/** Observes only its own product's quantity and availability. */
const CartStepper = observer(({ sellingUnitId: id, ...props }: StepperContainerProps) => {
  const { onDecrementPress, onIncrementPress } = props;
  // Stable callbacks, so that the memoised buttons don't re-render with the count.
  const pressHandlers = useMemo(
    () => ({
      onDecrementPress: withQuantityAnnouncement(onDecrementPress, id),
      onIncrementPress: withQuantityAnnouncement(onIncrementPress, id),
    }),
    [id, onDecrementPress, onIncrementPress],
  );
  return (
    <Stepper
      {...props}
      {...pressHandlers}
      count={cart().getSellingUnitQuantity(id)}
      id={id}
      isUnavailable={cart().isUnavailable(id)}
    />
  );
});

export const StepperContainer = (props: StepperContainerProps) => {
  const [isShown, setIsShown] = useState(
    () => cart().getSellingUnitQuantity(props.sellingUnitId) > 0,
  );
  useEffect(() => {
    if (isShown) return;
    const timer = setTimeout(() => setIsShown(true), mountDelayMs);
    return () => clearTimeout(timer);
  }, [isShown]);

  return isShown ? <CartStepper {...props} /> : null;
};

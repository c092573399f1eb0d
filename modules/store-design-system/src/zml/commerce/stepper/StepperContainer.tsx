import { CartRepository } from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { quantitySpeech } from './quantitySpeech';
import { Stepper, type StepperProps } from './Stepper';

export interface StepperContainerProps
  extends Omit<StepperProps, 'count' | 'id' | 'isUnavailable' | 'testIdPrefix'> {
  /** The product whose quantity in the cart is shown. */
  sellingUnitId: string;
}

/** Milliseconds. Whoever scrolls by never pays for the steppers of products not in the cart. */
const firstAppearance = 1000;

const cart = () => CartRepository.getInstance();

const speakAfter = (press: () => void, id: string) => () => {
  const before = cart().getSellingUnitQuantity(id);
  press();
  const after = cart().getSellingUnitQuantity(id);
  if (after !== before) quantitySpeech.announceQuantity(after);
};

/** Reads two fields of its own product, and is drawn again when one of them changes. */
const CartStepper = observer(({ sellingUnitId: id, ...props }: StepperContainerProps) => {
  const { onDecrementPress, onIncrementPress } = props;
  // The buttons are not drawn again for another count.
  const presses = useMemo(
    () => ({
      onDecrementPress: speakAfter(onDecrementPress, id),
      onIncrementPress: speakAfter(onIncrementPress, id),
    }),
    [id, onDecrementPress, onIncrementPress],
  );
  return (
    <Stepper
      {...props}
      {...presses}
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
    const timer = setTimeout(() => setIsShown(true), firstAppearance);
    return () => clearTimeout(timer);
  }, [isShown]);

  return isShown ? <CartStepper {...props} /> : null;
};

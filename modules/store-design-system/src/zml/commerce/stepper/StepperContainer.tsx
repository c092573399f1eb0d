import { CartRepository } from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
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

/** Reads two fields of its own product, and is drawn again when one of them changes. */
const CartStepper = observer(({ sellingUnitId: id, ...props }: StepperContainerProps) => {
  const speakAfter = (press: () => void) => () => {
    const before = cart().getSellingUnitQuantity(id);
    press();
    const after = cart().getSellingUnitQuantity(id);
    if (after !== before) quantitySpeech.announceQuantity(after);
  };
  return (
    <Stepper
      {...props}
      count={cart().getSellingUnitQuantity(id)}
      id={id}
      isUnavailable={cart().isUnavailable(id)}
      onDecrementPress={speakAfter(props.onDecrementPress)}
      onIncrementPress={speakAfter(props.onIncrementPress)}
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

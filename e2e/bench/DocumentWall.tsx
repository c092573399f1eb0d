import { CartRepository, type ZMLAction, type ZMLRoot } from 'lumtor-store-core';
import { Theme, ZML, ZMLSizeFlexibility } from 'lumtor-store-design-system';

let presses = 0;

/** The network would blur the figures: a press changes the cart, and nobody else hears of it. */
const changeCart = (action: ZMLAction) => {
  if (action.actionType !== 'MODIFY_CART') return;
  presses += 1;
  CartRepository.getInstance().modifyCart(action.operations, `press-${presses}`);
};

export const DocumentWall = ({ zml }: { zml: ZMLRoot }) => (
  <Theme>
    <ZML onAction={changeCart} sizeFlexibility={ZMLSizeFlexibility.Height} zml={zml} />
  </Theme>
);

export { chosenSlot, type DeliverySlot, minimumOrderValue, subtotal } from './cart';
export { connectCart } from './connectCart';
export { type Cart, createCart } from './createCart';
export { type CartSeed, readyForCheckout } from './seeds';

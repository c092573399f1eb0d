export * from './cart';
export { createCart } from './createCart';

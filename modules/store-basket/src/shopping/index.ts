export { ShoppingApi } from './ShoppingApi';
export { ShoppingBridge } from './ShoppingBridge';

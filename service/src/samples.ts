// The entry point `lumtor-service/samples`. Browsers load it: nothing here may import from Node.js.
export { customers, type DemoCustomer } from './accounts/customers';
export { documents } from './features/documents/samples';
export { productTiles, tileWall } from './features/documents/samples/tileWall';
export { findProduct, type Product, products } from './features/products/catalog';
export { productTile } from './features/products/productTile';
export { type Promotion, promotions } from './features/products/promotions';
export type { Language } from './language';
export * from './markup';

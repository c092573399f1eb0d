export { emptyCart, type HostCart } from './CartLine';
export { serveCart } from './serveCart';

export {
  type FlyToBasketItem,
  FlyToBasketProvider,
  type FlyToBasketRequest,
  type Position,
} from './FlyToBasketProvider';

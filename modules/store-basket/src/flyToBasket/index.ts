export {
  type FlyToBasketItem,
  FlyToBasketProvider,
  type Position,
} from './FlyToBasketProvider';

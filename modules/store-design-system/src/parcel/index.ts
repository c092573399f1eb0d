export { ParcelIcon } from './ParcelIcon';
export {
  ShakingContainer,
  type ShakingContainerHandle,
} from './ShakingContainer';

export { ParcelIcon, resolveParcelIcon } from './ParcelIcon';
export {
  ShakingContainer,
  type ShakingContainerHandle,
} from './ShakingContainer';

export { ParcelIcon, type ParcelIconProps, resolveParcelIcon } from './ParcelIcon';
export {
  ShakingContainer,
  type ShakingContainerHandle,
  type ShakingContainerProps,
} from './ShakingContainer';

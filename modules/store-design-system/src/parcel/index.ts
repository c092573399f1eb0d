export { ParcelIcon, type ParcelIconProps } from './ParcelIcon';
export { resolveParcelIcon } from './resolveParcelIcon';
export {
  ShakingContainer,
  type ShakingContainerHandle,
  type ShakingContainerProps,
} from './ShakingContainer';

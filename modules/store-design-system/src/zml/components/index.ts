export { AnimatedAsset, type AnimatedAssetProps } from './animatedAsset/AnimatedAsset';
export { Container, type ContainerProps } from './Container';
export {
  DerivativeImage,
  type DerivativeImageProps,
  LocalImage,
  type LocalImageProps,
} from './images';
export { formatPriceColor, PriceView, type PriceViewProps } from './price/PriceView';
export { RangeSlider, type RangeSliderProps } from './RangeSlider';
export { StepperContainer, type StepperContainerProps } from './stepper/StepperContainer';
export { Toggle, type ToggleProps } from './Toggle';
export {
  UnavailabilityContainer,
  type UnavailabilityContainerProps,
} from './unavailability/UnavailabilityContainer';

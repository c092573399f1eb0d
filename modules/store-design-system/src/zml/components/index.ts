export { AnimatedAsset } from './animatedAsset/AnimatedAsset';
export { Container } from './Container';
export {
  DerivativeImage,
  LocalImage,
} from './images';
export { formatPriceColor, PriceView } from './price/PriceView';
export { RangeSlider } from './RangeSlider';
export { StepperContainer, type StepperContainerProps } from './stepper/StepperContainer';
export { Toggle } from './Toggle';
export { UnavailabilityContainer } from './unavailability/UnavailabilityContainer';

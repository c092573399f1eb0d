export {
  Slider,
  SliderActiveTrackContainer,
  SliderDefaultThumb,
  SliderInsideContainer,
  type SliderProps,
} from './Slider';
export { sliderA11yProps } from './sliderAccessibility';
export { DEFAULT_DISABLED_OPACITY, useDragThumb } from './useDragThumb';

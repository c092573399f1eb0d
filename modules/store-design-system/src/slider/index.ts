export {
  Slider,
  SliderActiveTrackContainer,
  SliderDefaultThumb,
  SliderInsideContainer,
  type SliderProps,
} from './Slider';
export { type SliderA11yProps, sliderA11yProps } from './sliderAccessibility';
export { DEFAULT_DISABLED_OPACITY, type DragThumbOptions, useDragThumb } from './useDragThumb';

export { DEFAULT_DISABLED_OPACITY } from './constants';
export { Slider, type SliderProps } from './Slider';
export {
  SliderActiveTrackContainer,
  SliderDefaultThumb,
  SliderInsideContainer,
} from './SliderParts';
export { type SliderA11yProps, sliderA11yProps } from './sliderSpeech';
export { type DragThumbOptions, useDragThumb } from './useDragThumb';

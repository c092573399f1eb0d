import type { Language } from '../../../language';
import type { Document } from '../../../markup';
import { accessibilityContainer } from './accessibilityContainer';
import { accordion } from './accordion';
import { activityIndicator } from './activityIndicator';
import { animatedAsset } from './animatedAsset';
import { animationContainer } from './animationContainer';
import { bottomSheet } from './bottomSheet';
import { box } from './box';
import { container } from './container';
import { filledButton } from './filledButton';
import { icon } from './icon';
import { image } from './image';
import { imageGallery } from './imageGallery';
import { mistakes } from './mistakes';
import { modal } from './modal';
import { price } from './price';
import { rangeSlider } from './rangeSlider';
import { referenceContainer } from './referenceContainer';
import { richText } from './richText';
import { sellingUnitAccessibilityContainer } from './sellingUnitAccessibilityContainer';
import { slider } from './slider';
import { stack } from './stack';
import { stepper } from './stepper';
import { textButton } from './textButton';
import { textInput } from './textInput';
import { tileWall } from './tileWall';
import { toggle } from './toggle';
import { touchable } from './touchable';
import { unavailabilityContainer } from './unavailabilityContainer';

/** Served as "GET documents/{name}". One file and one line per document. */
export const documents = {
  'accessibility-container': accessibilityContainer,
  accordion,
  'activity-indicator': activityIndicator,
  'animated-asset': animatedAsset,
  'animation-container': animationContainer,
  'bottom-sheet': bottomSheet,
  box,
  container,
  'filled-button': filledButton,
  icon,
  image,
  'image-gallery': imageGallery,
  mistakes,
  modal,
  price,
  'range-slider': rangeSlider,
  'reference-container': referenceContainer,
  'rich-text': richText,
  'selling-unit-accessibility-container': sellingUnitAccessibilityContainer,
  slider,
  stack,
  stepper,
  'text-button': textButton,
  'text-input': textInput,
  'tile-wall': tileWall,
  toggle,
  touchable,
  'unavailability-container': unavailabilityContainer,
} satisfies Record<string, (language: Language) => Document>;

import type { ZMLComponentType } from 'lumtor-store-core';
import type { DrawComponent } from '../Drawing';
import { drawAccessibilityContainer } from './AccessibilityContainer/drawAccessibilityContainer';
import { drawAccordion } from './Accordion/drawAccordion';
import { drawActivityIndicator } from './ActivityIndicator/drawActivityIndicator';
import { drawAnimatedAsset } from './AnimatedAsset/drawAnimatedAsset';
import { drawAnimationContainer } from './AnimationContainer/drawAnimationContainer';
import { drawBox } from './Box/drawBox';
import { drawContainer } from './Container/drawContainer';
import { drawFilledButton } from './FilledButton/drawFilledButton';
import { drawIcon } from './Icon/drawIcon';
import { drawImage } from './Image/drawImage';
import { drawImageGallery } from './ImageGallery/drawImageGallery';
import { drawModal } from './Modal/drawModal';
import { drawPrice } from './Price/drawPrice';
import { drawRangeSlider } from './RangeSlider/drawRangeSlider';
import { drawReferenceContainer } from './ReferenceContainer/drawReferenceContainer';
import { drawRichText } from './RichText/drawRichText';
import { drawSlider } from './Slider/drawSlider';
import { drawStack } from './Stack/drawStack';
import { drawStepper } from './Stepper/drawStepper';
import { drawTextButton } from './TextButton/drawTextButton';
import { drawTextInput } from './TextInput/drawTextInput';
import { drawToggle } from './Toggle/drawToggle';
import { drawTouchable } from './Touchable/drawTouchable';
import { drawUnavailabilityContainer } from './UnavailabilityContainer/drawUnavailabilityContainer';

/** How each type of component is drawn. A type that is missing here does not compile. */
export const components: { [Type in ZMLComponentType]: DrawComponent<Type> } = {
  ACCESSIBILITY_CONTAINER: drawAccessibilityContainer,
  ACCORDION: drawAccordion,
  ACTIVITY_INDICATOR: drawActivityIndicator,
  ANIMATED_ASSET: drawAnimatedAsset,
  ANIMATION_CONTAINER: drawAnimationContainer,
  BOX: drawBox,
  CONTAINER: drawContainer,
  FILLED_BUTTON: drawFilledButton,
  ICON: drawIcon,
  IMAGE: drawImage,
  IMAGE_GALLERY: drawImageGallery,
  MODAL: drawModal,
  PRICE: drawPrice,
  RANGE_SLIDER: drawRangeSlider,
  REFERENCE_CONTAINER: drawReferenceContainer,
  RICH_TEXT: drawRichText,
  /** Its work is done by the accessibility container; older documents still wrap tiles in it. */
  SELLING_UNIT_ACCESSIBILITY_CONTAINER: ({ child }, { draw }) => draw(child),
  SLIDER: drawSlider,
  STACK: drawStack,
  STEPPER: drawStepper,
  TEXT_BUTTON: drawTextButton,
  TEXT_INPUT: drawTextInput,
  TOGGLE: drawToggle,
  TOUCHABLE: drawTouchable,
  UNAVAILABILITY_CONTAINER: drawUnavailabilityContainer,
};

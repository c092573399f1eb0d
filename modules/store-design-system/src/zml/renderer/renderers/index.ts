import type { ZMLComponentType } from 'lumtor-store-core';
import type { ComponentRenderer } from '../RenderContext';
import {
  renderFilledButton,
  renderRangeSlider,
  renderSlider,
  renderTextButton,
  renderTextInput,
  renderToggle,
  renderTouchable,
} from './controls';
import {
  renderAccordion,
  renderAnimationContainer,
  renderBox,
  renderContainer,
  renderModal,
  renderReferenceContainer,
  renderStack,
} from './layout';
import {
  renderActivityIndicator,
  renderAnimatedAsset,
  renderIcon,
  renderImage,
  renderImageGallery,
} from './media';
import { preservesState } from './preservesState';
import {
  renderAccessibilityContainer,
  renderPrice,
  renderStepper,
  renderUnavailabilityContainer,
} from './products';
import { renderRichText } from './richText';

/** The renderer of each component type. A missing type is a compile error. */
export const renderers: { [Type in ZMLComponentType]: ComponentRenderer<Type> } = {
  ACCESSIBILITY_CONTAINER: renderAccessibilityContainer,
  ACCORDION: preservesState(renderAccordion),
  ACTIVITY_INDICATOR: renderActivityIndicator,
  ANIMATED_ASSET: renderAnimatedAsset,
  ANIMATION_CONTAINER: renderAnimationContainer,
  BOX: renderBox,
  CONTAINER: renderContainer,
  FILLED_BUTTON: renderFilledButton,
  ICON: renderIcon,
  IMAGE: renderImage,
  // Each time its modal opens, it begins with the image that the page asks for.
  IMAGE_GALLERY: preservesState(renderImageGallery, (model) => 'initialSelectedIndex' in model),
  MODAL: preservesState(renderModal),
  PRICE: renderPrice,
  RANGE_SLIDER: preservesState(renderRangeSlider),
  REFERENCE_CONTAINER: renderReferenceContainer,
  RICH_TEXT: renderRichText,
  /** Superseded by ACCESSIBILITY_CONTAINER, but older documents still wrap tiles in it. */
  SELLING_UNIT_ACCESSIBILITY_CONTAINER: ({ child }, context) => context.render(child),
  SLIDER: preservesState(renderSlider),
  STACK: renderStack,
  STEPPER: renderStepper,
  TEXT_BUTTON: renderTextButton,
  TEXT_INPUT: preservesState(renderTextInput),
  TOGGLE: preservesState(renderToggle),
  TOUCHABLE: renderTouchable,
  UNAVAILABILITY_CONTAINER: renderUnavailabilityContainer,
};

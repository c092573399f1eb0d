/*
 * Defines the tree of components that markup describes. `ZMLComponentFields` lists the fields of
 * each component type, `ZMLComponentModelOf` adds the type, visibility, test and accessibility
 * fields, and `ZMLComponentModel` is the union of the results. The definitions refer to each
 * other: fields such as `child`, `children` and `separator` hold models again, so a model can nest
 * to any depth. Some fields hold functions, which JSON cannot carry, so only models built in code
 * can set those.
 */
import type {
  StackAlignment,
  StackAxis,
  StackContentAlignment,
  StackDistribution,
  StackWrap,
  ZMLBorderRadius,
  ZMLColor,
  ZMLDimension,
  ZMLGap,
  ZMLHitSlop,
  ZMLImageDerivativeType,
  ZMLImageExtension,
  ZMLImagePlaceholder,
  ZMLImageReference,
  ZMLPadding,
  ZMLShadow,
  ZMLTextAttributes,
} from './layout';
import type {
  FontStyle,
  FontWeight,
  TextType,
  ZMLFontWeight,
  ZMLTextAlignment,
  ZMLTextButtonStyle,
} from './textTypes';
import type { ZMLImageResizeMode, ZMLUnavailabilityPresentationStyle } from './viewTypes';
import type { ZMLAction } from './ZMLAction';
import type { ZMLComponentType } from './ZMLComponentType';

/** Code that builds a model may pass a callback instead of an action. */
export type ZMLPress = ZMLAction | (() => void);

/**
 * Merged into every component by `ZMLComponentModelOf`, so these fields sit directly on the model
 * and not in a nested object.
 */
export interface ZMLAccessibility {
  accessible?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  accessibilityRole?: string;
  hideFromAccessibility?: boolean;
  /**
   * `onAction` takes an action only, unlike the `ZMLPress` fields, which also accept a function.
   */
  accessibilityActions?: { name: string; label?: string; onAction?: ZMLAction }[];
}

interface Size {
  width?: ZMLDimension;
  height?: ZMLDimension;
  aspectRatio?: number;
}

/**
 * Shared by `BOX` and `CONTAINER`, which differ only in their `type`. There is room for one
 * `child`; to hold several, make that child a `STACK`.
 */
interface ContainerFields extends Size {
  /**
   * Reuses the shape of padding for the offsets.
   */
  absolutePosition?: ZMLPadding;
  backgroundColor?: ZMLColor;
  borderColor?: ZMLColor;
  borderRadius?: ZMLBorderRadius;
  borderWidth?: number;
  child?: ZMLComponentModel;
  opacity?: number;
  overflow?: 'visible' | 'hidden' | 'scroll';
  padding?: ZMLPadding;
  pointerEvents?: 'auto' | 'none' | 'box-none' | 'box-only';
  shadow?: ZMLShadow;
}

/**
 * What the sliders with one and with two thumbs have in common. The values, thumbs and `onChange`
 * are left out because their number differs. `width` is the only required field.
 */
interface SliderFields {
  disabled?: boolean;
  disabledOpacity?: number;
  height?: number;
  max?: number;
  min?: number;
  step?: number;
  trackActiveColor?: ZMLColor;
  trackBackgroundColor?: ZMLColor;
  trackBorderRadius?: number;
  trackHeight?: number;
  width: number;
}

/**
 * Has no `child`; `SELLING_UNIT_ACCESSIBILITY_CONTAINER` adds one, `ACCESSIBILITY_CONTAINER` does
 * not.
 */
interface SellingUnitAccessibilityFields {
  availableAccessibility?: ZMLAccessibility;
  contentType?: string;
  sellingUnitId?: string;
  unavailableAccessibility?: ZMLAccessibility;
}

/** The fields specific to each component type. `ZMLComponentModelOf` adds the common ones. */
export interface ZMLComponentFields {
  ACCESSIBILITY_CONTAINER: SellingUnitAccessibilityFields;
  ACCORDION: {
    iconCollapsed?: ZMLComponentModel;
    iconExpanded?: ZMLComponentModel;
    isLastSeparatorOmitted?: boolean;
    items?: { isExpanded?: boolean; header?: ZMLComponentModel; body?: ZMLComponentModel }[];
    maxExpandedItems?: number;
    /**
     * Receives a numeric key and not the item itself, as does the callback for expanding.
     */
    onAccordionItemCollapsed?: (key: number) => void;
    onAccordionItemExpanded?: (key: number) => void;
    separator?: ZMLComponentModel;
  };
  /**
   * `color` is a plain string here, not a `ZMLColor`, so the two cannot simply be exchanged
   * between components.
   */
  ACTIVITY_INDICATOR: { color?: string; size?: number | 'small' | 'large' };
  ANIMATED_ASSET: Size & {
    duration?: number;
    isPlaying?: boolean;
    loop?: boolean;
    resizeMode?: 'contain' | 'cover' | 'center';
    source: ZMLImageReference;
  };
  ANIMATION_CONTAINER: {
    child?: ZMLComponentModel;
    id?: string;
    /**
     * Keys on two levels: the outer key names a preset, and within the preset each key is a style
     * path with its own animation.
     */
    presets?: Record<string, ZMLAnimationPreset>;
    selectedPreset?: string;
  };
  BOX: ContainerFields;
  CONTAINER: ContainerFields;
  FILLED_BUTTON: {
    borderRadius?: number;
    disabled?: boolean;
    fillColor?: ZMLColor;
    height?: number;
    leftAffix?: ZMLComponentModel;
    markdown?: string;
    /**
     * May be a plain function, whereas `TEXT_BUTTON` accepts only an action.
     */
    onPress?: ZMLPress;
    rightAffix?: ZMLComponentModel;
    textAlignment?: ZMLTextAlignment;
    /** Passed to the title unmapped: numeric weights and raw colour values only. */
    textAttributes?: {
      color?: string;
      family?: string;
      includeFontPadding?: boolean;
      letterSpacing?: number;
      size?: number;
      style?: FontStyle;
      weight?: FontWeight;
    };
    textType?: TextType;
  };
  ICON: Size & {
    color?: ZMLColor;
    fallback?: ZMLImageReference;
    iconKey?: string;
    /** In degrees. */
    rotation?: number;
  };
  IMAGE: Size & {
    derivativeType?: ZMLImageDerivativeType;
    extension?: ZMLImageExtension;
    /** The size to request from the image service instead of the rendered size. */
    imageSizeOverride?: { width?: ZMLDimension; height?: ZMLDimension };
    maxUpscalePercentage?: number;
    placeholder?: ZMLImagePlaceholder;
    resizeMode?: ZMLImageResizeMode;
    source?: ZMLImageReference;
  };
  IMAGE_GALLERY: {
    activeThumbnailBackgroundColor?: ZMLColor;
    height?: number;
    images?: { imageId: string }[];
    inactiveThumbnailBackgroundColor?: ZMLColor;
    initialSelectedIndex?: number;
    /**
     * Gets both the image and its index, which tells apart two entries with the same `imageId`.
     */
    onMainImagePress?: (image: { imageId: string }, index: number) => void;
    width?: number;
    zoomEnabled?: boolean;
  };
  MODAL: {
    avoidKeyboard?: boolean;
    child?: ZMLComponentModel;
    isVisible?: boolean;
    onDismiss?: ZMLPress;
  };
  /**
   * Only `price` is required. The sign, the crossing out and the currency symbol are separate
   * fields, so they can change without touching the amount.
   */
  PRICE: {
    color?: ZMLColor;
    diagonalLineWidth?: number;
    fontSize?: number;
    hasCurrencySymbol?: boolean;
    isCrossed?: boolean;
    isNegative?: boolean;
    opacity?: number;
    /** In cents. */
    price: number;
    priceSign?: string;
  };
  REFERENCE_CONTAINER: { child?: ZMLComponentModel; id?: string };
  RICH_TEXT: {
    /** Keyed by what follows "action://" in a Markdown link. */
    actions?: Record<string, ZMLAction>;
    /**
     * `Partial` makes even `type` optional, so a nested piece of text can be as short as `{
     * markdown: 'Soup' }`. The children are rich text again and cannot be other components.
     */
    children?: Partial<ZMLComponentModelOf<'RICH_TEXT'>>[];
    ellipsizeMode?: 'head' | 'middle' | 'tail' | 'clip';
    flexShrink?: number;
    markdown?: string;
    numberOfLines?: number;
    textAlignment?: ZMLTextAlignment;
    textAttributes?: ZMLTextAttributes;
    textType?: TextType;
  };
  SELLING_UNIT_ACCESSIBILITY_CONTAINER: SellingUnitAccessibilityFields & {
    child?: ZMLComponentModel;
  };
  SLIDER: SliderFields & {
    onChange?: (value: number) => void;
    thumbComponent?: ZMLComponentModel;
    value?: number;
  };
  /**
   * Has its own pair of fields for each thumb in place of the single `value` and `thumbComponent`
   * of `SLIDER`.
   */
  RANGE_SLIDER: SliderFields & {
    maxThumbComponent?: ZMLComponentModel;
    maxValue?: number;
    minThumbComponent?: ZMLComponentModel;
    minValue?: number;
    /**
     * Passes both values in one call, the lower bound first, so a handler written for `SLIDER`
     * would see only the minimum.
     */
    onChange?: (minValue: number, maxValue: number) => void;
  };
  STACK: {
    alignContent?: StackContentAlignment;
    alignment?: StackAlignment;
    /**
     * Required, unlike the other fields of a stack: there is no default direction at the type
     * level.
     */
    axis: StackAxis;
    backgroundColor?: ZMLColor;
    children?: ZMLComponentModel[];
    distribution?: StackDistribution;
    height?: ZMLDimension;
    opacity?: number;
    padding?: ZMLPadding;
    paddingHorizontal?: number;
    paddingVertical?: number;
    spacing?: ZMLGap;
    width?: ZMLDimension;
    wrap?: StackWrap;
  };
  /**
   * Mixes two kinds of handlers: the presses on plus and minus are actions and can come from
   * markup, while `onExpand` and `onCollapse` are functions and have to be set in code.
   */
  STEPPER: {
    borderRadius?: number;
    color?: string;
    height?: number;
    onCollapse?: () => void;
    onDecrementPress?: ZMLAction;
    onExpand?: () => void;
    onIncrementPress?: ZMLAction;
    sellingUnitId: string;
    showCollapsed?: boolean;
    showCollapsedRemoveButton?: boolean;
    textType?: TextType;
  };
  TEXT_BUTTON: {
    onPress?: ZMLAction;
    style?: ZMLTextButtonStyle;
    textDecoration?: string;
    title?: string;
  };
  /**
   * All handlers are functions, so markup sent as JSON can describe the look of an input but not
   * its behaviour.
   */
  TEXT_INPUT: {
    backgroundColor?: string;
    borderColor?: string;
    borderRadius?: number;
    error?: { show?: boolean; message?: string; color?: string; padding?: ZMLPadding };
    fontSize?: number;
    fontWeight?: ZMLFontWeight;
    height?: ZMLDimension;
    onBlur?: () => void;
    onChangeText?: (text: string) => void;
    onFocus?: () => void;
    onSubmitEditing?: () => void;
    paddingHorizontal?: number;
    paddingVertical?: number;
    placeholder?: string;
    placeholderColor?: ZMLColor;
    textAlign?: 'auto' | 'left' | 'right' | 'center' | 'justify';
    textColor?: string;
    value?: string;
    width?: ZMLDimension;
  };
  TOGGLE: {
    activeBackgroundColor?: ZMLColor;
    backgroundColor?: ZMLColor;
    borderColor?: string;
    borderWidth?: number;
    disabled?: boolean;
    height?: number;
    /**
     * Receives the boolean itself and not an event object.
     */
    onChange?: (value: boolean) => void;
    thumbColor?: ZMLColor;
    value?: boolean;
    width?: number;
  };
  TOUCHABLE: {
    activeColor?: ZMLColor;
    activeOpacity?: number;
    activeScale?: number;
    backgroundColor?: ZMLColor;
    borderRadius?: number;
    child?: ZMLComponentModel;
    disabled?: boolean;
    hitSlop?: ZMLHitSlop;
    onPress?: ZMLPress;
  };
  UNAVAILABILITY_CONTAINER: {
    color?: string;
    disableTrackingAnalytics?: boolean;
    presentationStyle?: ZMLUnavailabilityPresentationStyle;
    secondaryColor?: string;
    sellingUnitId?: string;
    /** Used by the detail page's presentation style. */
    sellingUnitIds?: string[];
  };
}

/** Maps style paths, such as "transform[0].translateY", to their animations. */
export type ZMLAnimationPreset = Record<
  string,
  { type: string; toValue?: number | string; duration?: number }
>;

/**
 * For 'MODAL' this gives `type: 'MODAL'`, the common fields and those listed under `MODAL`.
 * Looking up `ZMLComponentFields[Type]` compiles only if every `ZMLComponentType` has an entry
 * there, so a new type needs its fields added too, even if they are empty.
 */
export type ZMLComponentModelOf<Type extends ZMLComponentType> = {
  type: Type;
  /** Hides the whole subtree. */
  isHidden?: boolean;
  testID?: string;
} & ZMLAccessibility &
  ZMLComponentFields[Type];

/** A component and its subtree, discriminated by `type`. */
export type ZMLComponentModel = {
  /**
   * Builds one model per type and then takes the union of them. Using
   * `ZMLComponentModelOf<ZMLComponentType>` directly would not tie `type` to its fields, and
   * checking for 'PRICE' would no longer guarantee that `price` exists.
   */
  [Type in ZMLComponentType]: ZMLComponentModelOf<Type>;
}[ZMLComponentType];

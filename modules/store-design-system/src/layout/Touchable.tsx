import type { ZMLBorderRadius, ZMLHitSlop } from 'lumtor-store-core';
import { Children, isValidElement, type PropsWithChildren } from 'react';
import { type AccessibilityProps, View, type ViewStyle } from 'react-native';
import { type A11yProps, ariaProps, useAccessibilitySettings } from '../accessibility';
import { ignoreStrayPress, type PressOptions } from '../press';
import { createSharedStyles } from '../theme';
import { hitSlopFromZML, mapZMLBorderRadius } from '../zmlMappers';
import { TouchableHighlight, TouchableOpacity } from './touchables';
import { withScaling } from './withScaling';

export interface TouchableProps
  extends PropsWithChildren,
    A11yProps,
    Pick<AccessibilityProps, 'accessibilityState'>,
    PressOptions {
  /** Without it the touchable is disabled. */
  onPress?: () => void;
  disabled?: boolean;
  /** Underlay colour while pressed. Without it the content fades instead. */
  activeColor?: string;
  activeOpacity?: number;
  /** Scale factor while pressed. */
  activeScale?: number;
  backgroundColor?: string;
  borderRadius?: ZMLBorderRadius;
  hitSlop?: ZMLHitSlop;
  testID?: string;
}

// Created at module level: a component type created during render would remount its children.
const ScalingHighlight = withScaling(TouchableHighlight);
const ScalingOpacity = withScaling(TouchableOpacity);

const createStyle = ({ backgroundColor, borderRadius }: TouchableProps): ViewStyle => ({
  backgroundColor,
  ...(borderRadius !== undefined && mapZMLBorderRadius(borderRadius)),
});

const getStyleKey = ({ backgroundColor, borderRadius: radius }: TouchableProps): string =>
  typeof radius === 'object'
    ? `${backgroundColor} ${radius.topLeft} ${radius.topRight} ${radius.bottomLeft} ${radius.bottomRight}`
    : `${backgroundColor} ${radius}`;

const styleCache = createSharedStyles<ViewStyle>();

const disabledState = { disabled: true };

export const Touchable = (props: TouchableProps) => {
  const { activeColor, activeOpacity, activeScale = 1, children, disabled, onPress } = props;
  const { isScreenReaderEnabled } = useAccessibilitySettings();

  const styleKey = getStyleKey(props);
  const style = styleCache.get(styleKey) ?? styleCache.add(styleKey, createStyle(props));

  // Without a screen reader, Switch Control and Voice Control use the texts inside, so that controls
  // inside stay reachable. A labelled touchable may be an icon, which has no text.
  const isLabelled = props.accessible !== false && props.accessibilityLabel !== undefined;

  const touchableProps = {
    ...ariaProps({
      accessibilityActions: props.accessibilityActions,
      accessibilityElementsHidden: props.accessibilityElementsHidden,
      accessibilityHint: props.accessibilityHint,
      accessibilityLabel: props.accessibilityLabel,
      accessibilityRole: props.accessibilityRole ?? 'button',
      accessibilityState: props.accessibilityState ?? (disabled ? disabledState : undefined),
      accessible: isScreenReaderEnabled ? props.accessible : isLabelled,
      onAccessibilityAction: props.onAccessibilityAction,
    }),
    disabled: disabled || !onPress,
    hitSlop: props.hitSlop && hitSlopFromZML(props.hitSlop),
    onPress: ignoreStrayPress(onPress, props),
    style,
    testID: props.testID,
  };

  if (activeColor === undefined) {
    return activeScale === 1 ? (
      <TouchableOpacity {...touchableProps} activeOpacity={activeOpacity}>
        {children}
      </TouchableOpacity>
    ) : (
      <ScalingOpacity {...touchableProps} activeOpacity={activeOpacity} activeScale={activeScale}>
        {children}
      </ScalingOpacity>
    );
  }

  // `TouchableHighlight` requires exactly one element as its child.
  const content =
    Children.count(children) === 1 && isValidElement(children) ? children : <View>{children}</View>;
  return activeScale === 1 ? (
    <TouchableHighlight {...touchableProps} underlayColor={activeColor}>
      {content}
    </TouchableHighlight>
  ) : (
    <ScalingHighlight {...touchableProps} activeScale={activeScale} underlayColor={activeColor}>
      {content}
    </ScalingHighlight>
  );
};

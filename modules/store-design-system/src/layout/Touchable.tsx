import type { ZMLBorderRadius, ZMLHitSlop } from 'lumtor-store-core';
import { Children, isValidElement, type PropsWithChildren } from 'react';
import { type AccessibilityProps, View, type ViewStyle } from 'react-native';
import { type A11yProps, ariaProps, useAccessibilitySettings } from '../accessibility';
import { createSharedStyles } from '../theme';
import { hitSlopFromZML, mapZMLBorderRadius } from '../zmlMappers';
import { TouchableHighlight, TouchableOpacity } from './touchables';
import { withScaling } from './withScaling';

export interface TouchableProps
  extends PropsWithChildren,
    A11yProps,
    Pick<AccessibilityProps, 'accessibilityState'> {
  /** Without it the touchable is disabled. */
  onPress?: () => void;
  disabled?: boolean;
  /** Shown behind the content while pressed; without it the content fades. */
  activeColor?: string;
  activeOpacity?: number;
  /** The size of the content while pressed, as a factor. */
  activeScale?: number;
  backgroundColor?: string;
  borderRadius?: ZMLBorderRadius;
  hitSlop?: ZMLHitSlop;
  testID?: string;
}

// Made once, since a kind made while drawing would build its whole content anew.
const ScalingHighlight = withScaling(TouchableHighlight);
const ScalingOpacity = withScaling(TouchableOpacity);

const styleOf = ({ backgroundColor, borderRadius }: TouchableProps): ViewStyle => ({
  backgroundColor,
  ...(borderRadius !== undefined && mapZMLBorderRadius(borderRadius)),
});

const lookOf = ({ backgroundColor, borderRadius: radius }: TouchableProps): string =>
  typeof radius === 'object'
    ? `${backgroundColor} ${radius.topLeft} ${radius.topRight} ${radius.bottomLeft} ${radius.bottomRight}`
    : `${backgroundColor} ${radius}`;

const styles = createSharedStyles<ViewStyle>();

const disabledState = { disabled: true };

export const Touchable = (props: TouchableProps) => {
  const { activeColor, activeOpacity, activeScale = 1, children, disabled, onPress } = props;
  const { isScreenReaderEnabled } = useAccessibilitySettings();

  const look = lookOf(props);
  const style = styles.get(look) ?? styles.add(look, styleOf(props));

  const touchable = {
    ...ariaProps({
      accessibilityActions: props.accessibilityActions,
      accessibilityElementsHidden: props.accessibilityElementsHidden,
      accessibilityHint: props.accessibilityHint,
      accessibilityLabel: props.accessibilityLabel,
      accessibilityRole: props.accessibilityRole ?? 'button',
      accessibilityState: props.accessibilityState ?? (disabled ? disabledState : undefined),
      accessible: isScreenReaderEnabled ? props.accessible : false,
      onAccessibilityAction: props.onAccessibilityAction,
    }),
    disabled: disabled || !onPress,
    hitSlop: props.hitSlop && hitSlopFromZML(props.hitSlop),
    onPress,
    style,
    testID: props.testID,
  };

  if (activeColor === undefined) {
    return activeScale === 1 ? (
      <TouchableOpacity {...touchable} activeOpacity={activeOpacity}>
        {children}
      </TouchableOpacity>
    ) : (
      <ScalingOpacity {...touchable} activeOpacity={activeOpacity} activeScale={activeScale}>
        {children}
      </ScalingOpacity>
    );
  }

  // A highlight takes one view, neither none nor several.
  const content =
    Children.count(children) === 1 && isValidElement(children) ? children : <View>{children}</View>;
  return activeScale === 1 ? (
    <TouchableHighlight {...touchable} underlayColor={activeColor}>
      {content}
    </TouchableHighlight>
  ) : (
    <ScalingHighlight {...touchable} activeScale={activeScale} underlayColor={activeColor}>
      {content}
    </ScalingHighlight>
  );
};

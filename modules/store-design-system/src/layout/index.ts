export { Backdrop } from './Backdrop';
export { Card, type CardProps } from './Card';
export { BaseIcon, Icon } from './Icon';
export { KeyboardAvoidingView } from './KeyboardAvoidingView';
export { Placeholder } from './Placeholder';
export {
  KeyboardAwareContentContainer,
  ScreenContentContainer,
  type ScreenContentContainerProps,
  useScrollAnimation,
} from './ScreenContentContainer';
export { Stack } from './Stack';
export { Divider, HorizontalSpacer, VerticalSpacer } from './separators';
export { Touchable, type TouchableProps } from './Touchable';
export { useInputMessageId, useScrollToFocusedInput } from './useScrollToFocusedInput';
export { withScaling } from './withScaling';

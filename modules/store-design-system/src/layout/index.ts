export { Backdrop } from './Backdrop';
export { Card, type CardProps } from './Card';
export { Divider } from './Divider';
export { BaseIcon, Icon } from './Icon';
export { KeyboardAvoidingView } from './KeyboardAvoidingView';
export { KeyboardAwareContentContainer } from './KeyboardAwareContentContainer';
export {
  ScreenContentContainer,
  type ScreenContentContainerProps,
} from './ScreenContentContainer';
export { Stack, type StackProps } from './Stack';
export { HorizontalSpacer, VerticalSpacer } from './spacers';
export { Touchable, type TouchableProps } from './Touchable';
export { useScrollAnimation } from './useScrollAnimation';
export { withScaling } from './withScaling';

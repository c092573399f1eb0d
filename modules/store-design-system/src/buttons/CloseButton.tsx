/*
 * Places a close icon in a header-sized button. The fixed texts and test id follow the caller's
 * props and so win over them, while the caller's style comes last.
 */
import { headerButtonStyle } from './headerButtonStyle';
import { IconButton, type IconButtonProps } from './IconButton';

export interface CloseButtonProps extends IconButtonProps {
  tintColor?: string;
}

export const CloseButton = ({ style, tintColor, ...props }: CloseButtonProps) => (
  <IconButton
    {...props}
    hint="Generic.Action.CloseScreen.ACCESSIBILITY.HINT"
    iconKey="close"
    iconStyle={{ ...headerButtonStyle.icon, tintColor }}
    label="Generic.Action.CloseScreen.ACCESSIBILITY.LABEL"
    style={[headerButtonStyle.button, style]}
    testID="Generic.Action.CloseScreen"
  />
);

import { headerButtonStyle } from './headerButtonStyle';
import { IconButton, type IconButtonProps } from './IconButton';

export const BackButton = ({ style, ...props }: IconButtonProps) => (
  <IconButton
    {...props}
    hint="Generic.Action.Back.ACCESSIBILITY.HINT"
    iconKey="backArrow"
    iconStyle={headerButtonStyle.icon}
    label="Generic.Action.Back.ACCESSIBILITY.LABEL"
    style={[headerButtonStyle.button, style]}
    testID="Generic.Action.Back"
  />
);

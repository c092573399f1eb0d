import { useHeaderHeight } from '@react-navigation/elements';
import { KeyboardAvoidingView } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';

interface Props {
  /** Turns keyboard avoidance off on iOS when the system's reduced motion setting is on. */
  disableWithReducedMotion?: boolean;
}

/** Keeps a screen's content above the keyboard, below the navigation header. */
export const NavigatorKeyboardAvoiding = (props: PropsWithChildren<Props>) => (
  <KeyboardAvoidingView {...props} keyboardVerticalOffset={useHeaderHeight()} />
);

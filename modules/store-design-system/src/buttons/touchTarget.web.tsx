import { useEffect, useState } from 'react';
import { type Insets, View, type ViewProps } from 'react-native';

export const touchableDefaults: Pick<ViewProps, 'onPointerDown'> = {
  // Keep an enclosing `Touchable` from showing its pressed state.
  onPointerDown: (event) => event.stopPropagation(),
};

/**
 * A browser takes the focus away from a button that is disabled while it loads. This gives it back
 * when it unmounts.
 */
export const FocusKeeper = (): React.ReactNode => {
  // Captured during render: disabling the button moves the focus before any effect runs.
  const [focused] = useState(() => document.activeElement);
  useEffect(
    () => () => {
      queueMicrotask(() => {
        if (document.activeElement !== document.body || !(focused instanceof HTMLElement)) return;
        focused.focus({ preventScroll: true });
      });
    },
    [focused],
  );
  return null;
};

/** react-native-web ignores `hitSlop`; this invisible child extends the touch area instead. */
export const HitSlopArea = ({ hitSlop }: { hitSlop: Insets }): React.ReactNode => {
  const { bottom = 0, left = 0, right = 0, top = 0 } = hitSlop;
  return (
    <View
      style={{ bottom: -bottom, left: -left, position: 'absolute', right: -right, top: -top }}
    />
  );
};

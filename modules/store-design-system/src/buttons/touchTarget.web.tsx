import { type Insets, View, type ViewProps } from 'react-native';

export const touchableDefaults: Pick<ViewProps, 'onPointerDown'> = {
  // Keep an enclosing `Touchable` from showing its pressed state.
  onPointerDown: (event) => event.stopPropagation(),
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

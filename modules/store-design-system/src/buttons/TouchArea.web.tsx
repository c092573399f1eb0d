import { type Insets, View } from 'react-native';

/** The browser's touchables know no touch area beyond their edges: this child reaches there. */
export const TouchArea = ({ reach }: { reach: Insets }): React.ReactNode => {
  const { bottom = 0, left = 0, right = 0, top = 0 } = reach;
  return (
    <View
      style={{ bottom: -bottom, left: -left, position: 'absolute', right: -right, top: -top }}
    />
  );
};

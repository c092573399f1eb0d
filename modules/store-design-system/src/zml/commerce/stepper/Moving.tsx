import { type ComponentPropsWithRef, useState } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { Motion } from './motions';

interface Props extends ComponentPropsWithRef<typeof View> {
  /** Read at the first render. Without it the view is simply there, and costs no more than any. */
  motion?: Motion;
}

export const Moving = ({ motion, style, ...props }: Props) => {
  // Kept, since a view of another kind would build its content anew.
  const [entrance] = useState(motion);
  return entrance ? (
    <Animated.View {...props} style={[style, entrance]} />
  ) : (
    <View {...props} style={style} />
  );
};

import { View } from 'react-native';

interface SpacerProps {
  /** In layout points. */
  size: number;
}

export const HorizontalSpacer = ({ size }: SpacerProps) => (
  <View style={{ height: '100%', width: size }} />
);

export const VerticalSpacer = ({ size }: SpacerProps) => (
  <View style={{ height: size, width: '100%' }} />
);

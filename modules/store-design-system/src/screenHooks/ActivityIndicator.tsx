import {
  type ActivityIndicatorProps,
  ActivityIndicator as PlatformActivityIndicator,
} from 'react-native';

export const ActivityIndicator = ({
  color,
  size,
}: Pick<ActivityIndicatorProps, 'color' | 'size'>) => (
  <PlatformActivityIndicator color={color} size={size} />
);

import { PlatformColor } from 'react-native';
import type { colorFor as Elsewhere } from './colorFor';
import { PlatformColorType } from './PlatformColorType';

export const colorFor: typeof Elsewhere = (type) =>
  type === PlatformColorType.TextInputHighlight
    ? (PlatformColor('?android:attr/textColorHighlight') ?? 'rgba(256,0,256,0.5)')
    : undefined;

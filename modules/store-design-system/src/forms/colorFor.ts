import type { ColorValue } from 'react-native';
import type { PlatformColorType } from './PlatformColorType';

/** A colour of the system's own theme; without one, a view takes what the platform gives it. */
export const colorFor = (_type: PlatformColorType): ColorValue | undefined => undefined;

import { type Ref, useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';
import type { MapRegion, MapViewHandle } from '../MapViewProps';

interface MockMapProps extends ViewProps {
  ref?: Ref<MapViewHandle>;
  onMapReady?: () => void;
  onRegionChangeComplete?: (region: MapRegion) => void;
}

/**
 * Replaces react-native-maps in Jest. The map is ready at once, and its animations jump to their
 * end, which is all that Apple Maps reports of them. Move it with
 * `fireEvent(map, 'regionChange', region)` and `'regionChangeComplete'`.
 */
export default function MockMapView({ ref, ...props }: MockMapProps) {
  useImperativeHandle(ref, () => ({
    animateToRegion: (region) => props.onRegionChangeComplete?.(region),
  }));
  const reportReady = useEffectEvent(() => props.onMapReady?.());
  useEffect(() => reportReady(), []);
  return <View {...props} />;
}

export const Circle = (props: ViewProps) => <View {...props} testID="Map.Circle" />;

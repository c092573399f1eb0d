import type { Ref } from 'react';

export interface LatLng {
  latitude: number;
  longitude: number;
}

/** A centre and the least spans to show around it, in degrees. */
export interface MapRegion extends LatLng {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapViewHandle {
  /** Does nothing before the map is ready. `duration` is in milliseconds. */
  animateToRegion(region: MapRegion, duration?: number): void;
}

export interface MapViewProps {
  ref?: Ref<MapViewHandle>;
  initialRegion: MapRegion;
  /** Whether the user can pan and zoom. The map never rotates or tilts. */
  isInteractive?: boolean;
  /** `radius` is in metres. */
  circle?: { center: LatLng; radius: number; strokeColor: string };
  onReady?: () => void;
  /**
   * Called while the map moves, when it comes to rest, and once when it is ready. On iOS, an
   * animation reports only its end.
   */
  onRegionChange?: (region: MapRegion) => void;
  /** Called when the map comes to rest, and once when it is ready. */
  onRegionChangeComplete?: (region: MapRegion) => void;
  /** Called continuously while the user drags the map. */
  onPanDrag?: () => void;
  accessibilityLabel?: string;
  testID?: string;
}

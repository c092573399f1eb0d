import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import NativeMapView, { Circle, Marker } from 'react-native-maps';
import type { MapViewProps } from './MapViewProps';

const CENTER = { x: 0.5, y: 0.5 };

/** A map that fills its parent. */
export const MapView = ({
  circle,
  isInteractive = true,
  marker,
  onReady,
  ref,
  ...props
}: MapViewProps) => {
  const map = useRef<NativeMapView>(null);
  useImperativeHandle(
    ref,
    () => ({
      animateToRegion: (region, duration) => map.current?.animateToRegion(region, duration),
    }),
    [],
  );

  // Apple Maps and Google Maps differ in whether they report the initial region.
  const [isReady, setIsReady] = useState(false);
  const reportReady = useEffectEvent(() => {
    props.onRegionChange?.(props.initialRegion);
    props.onRegionChangeComplete?.(props.initialRegion);
    onReady?.();
  });
  useEffect(() => {
    if (isReady) reportReady();
  }, [isReady]);

  return (
    <NativeMapView
      {...props}
      moveOnMarkerPress={false}
      onMapReady={() => setIsReady(true)}
      pitchEnabled={false}
      ref={map}
      rotateEnabled={false}
      scrollEnabled={isInteractive}
      showsCompass={false}
      showsIndoors={false}
      style={StyleSheet.absoluteFill}
      toolbarEnabled={false}
      zoomEnabled={isInteractive}
    >
      {circle && <Circle {...circle} strokeWidth={2} />}
      {marker && (
        <Marker anchor={CENTER} coordinate={marker.coordinate} tappable={false}>
          {marker.view}
        </Marker>
      )}
    </NativeMapView>
  );
};

import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import NativeMapView, { Circle } from 'react-native-maps';
import type { MapRegion, MapViewProps } from './MapViewProps';

/** A map that fills its parent. */
export const MapView = ({ circle, isInteractive = true, onReady, ref, ...props }: MapViewProps) => {
  const map = useRef<NativeMapView>(null);
  useImperativeHandle(
    ref,
    () => ({
      animateToRegion: (region, duration) => map.current?.animateToRegion(region, duration),
    }),
    [],
  );

  // While an animation moves Apple Maps, react-native-maps reports only where it ends.
  const reportRest = (region: MapRegion) => {
    props.onRegionChange?.(region);
    props.onRegionChangeComplete?.(region);
  };

  // Apple Maps and Google Maps differ in whether they report the initial region.
  const [isReady, setIsReady] = useState(false);
  const reportReady = useEffectEvent(() => {
    reportRest(props.initialRegion);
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
      onRegionChangeComplete={reportRest}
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
    </NativeMapView>
  );
};

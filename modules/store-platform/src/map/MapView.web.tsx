import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LeafletMap } from './leafletMap.web';
import type { MapRegion, MapViewProps } from './MapViewProps';

/** Leaflet over a generated neighbourhood, so that it needs no tile server. */
export const MapView = (props: MapViewProps) => {
  const { accessibilityLabel, circle, isInteractive = true, ref, testID } = props;
  const container = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<LeafletMap>();
  const [loadError, setLoadError] = useState<unknown>();

  useImperativeHandle(
    ref,
    () => ({ animateToRegion: (region, duration) => map?.animateToRegion(region, duration) }),
    [map],
  );

  const onMove = useEffectEvent((region: MapRegion) => props.onRegionChange?.(region));
  const onMoveEnd = useEffectEvent((region: MapRegion) => props.onRegionChangeComplete?.(region));
  const onDrag = useEffectEvent(() => props.onPanDrag?.());
  const getOptions = useEffectEvent(() => ({ initialRegion: props.initialRegion, isInteractive }));
  useEffect(() => {
    let instance: LeafletMap | undefined;
    let isCancelled = false;
    import('./leafletMap.web')
      .then(({ createLeafletMap }) => {
        if (isCancelled || !container.current) return;
        instance = createLeafletMap(container.current, {
          ...getOptions(),
          onDrag,
          onMove,
          onMoveEnd,
        });
        setMap(instance);
      })
      .catch(setLoadError);
    return () => {
      isCancelled = true;
      instance?.remove();
    };
  }, []);

  const reportReady = useEffectEvent(() => {
    props.onRegionChange?.(props.initialRegion);
    props.onRegionChangeComplete?.(props.initialRegion);
    props.onReady?.();
  });
  useEffect(() => {
    if (map) reportReady();
  }, [map]);

  useEffect(() => circle && map?.addCircle(circle), [circle, map]);

  // For the root's error boundary.
  if (loadError) throw loadError;

  return (
    <View style={styles.map} testID={testID}>
      <div
        ref={container}
        style={containerStyle}
        {...(isInteractive
          ? { 'aria-label': accessibilityLabel, role: 'application' }
          : { 'aria-hidden': true })}
      />
    </View>
  );
};

// The z-index keeps Leaflet's panes below the views that follow the map.
const containerStyle = { inset: 0, outlineOffset: -2, position: 'absolute', zIndex: 0 } as const;

const styles = StyleSheet.create({
  map: { ...StyleSheet.absoluteFill, backgroundColor: '#eceee2', overflow: 'hidden' },
});

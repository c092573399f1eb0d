import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ResumableZoom, type ResumableZoomRefType } from 'react-native-zoom-toolkit';
import { MAX_ZOOM } from './constants';
import type { ZoomViewProps } from './ZoomViewProps';

/** Its long press would take a swipe that begins slowly; nobody presses that long. */
const never = 60_000;

/** Keeps what two fingers or a double tap have enlarged until it is made small again. */
export const ZoomView = ({ children, isShown, onPress, onZoomChange }: ZoomViewProps) => {
  const zoom = useRef<ResumableZoomRefType>(null);
  const scale = useSharedValue(1);
  const [isZoomed, setIsZoomed] = useState(false);

  const report = (isNowZoomed: boolean) => {
    setIsZoomed(isNowZoomed);
    onZoomChange(isNowZoomed);
  };
  useAnimatedReaction(
    () => scale.get() > 1.01,
    (isNowZoomed, wasZoomed) => {
      if (wasZoomed !== null && isNowZoomed !== wasZoomed) scheduleOnRN(report, isNowZoomed);
    },
  );
  useEffect(() => {
    if (!isShown) zoom.current?.reset();
  }, [isShown]);

  return (
    <ResumableZoom
      extendGestures
      longPressDuration={never}
      maxScale={MAX_ZOOM}
      onTap={onPress}
      onUpdate={(state) => {
        'worklet';
        scale.set(state.scale);
      }}
      // A small image leaves the finger to the pages.
      panEnabled={isZoomed}
      ref={zoom}
      style={styles.view}
    >
      {children}
    </ResumableZoom>
  );
};

const styles = StyleSheet.create({ view: { alignSelf: 'stretch', flex: 1 } });

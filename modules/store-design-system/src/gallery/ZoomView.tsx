import { type ReactElement, type Ref, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ResumableZoom, type ResumableZoomRefType } from 'react-native-zoom-toolkit';
import { MAX_ZOOM } from './constants';

export interface ZoomViewProps {
  /** Square content, centred in the view. */
  children: ReactElement;
  contentSize: number;
  /** The zoom resets when this becomes false. */
  isShown: boolean;
  onPress?: () => void;
  onZoomChange: (isZoomed: boolean) => void;
  keysRef?: Ref<ZoomKeys>;
}

/** Keyboard zoom, web only. */
export interface ZoomKeys {
  /** Returns whether the key was handled. */
  press: (key: string) => boolean;
}

/** react-native-zoom-toolkit's long press steals slow swipes; this effectively disables it. */
const LONG_PRESS_DISABLED = 60_000;

/** Zooms on pinch and double tap, and stays zoomed after the gesture. */
export const ZoomView = ({ children, isShown, onPress, onZoomChange }: ZoomViewProps) => {
  const zoom = useRef<ResumableZoomRefType>(null);
  const scale = useSharedValue(1);
  const [isZoomed, setIsZoomed] = useState(false);

  const handleZoomChange = (isNowZoomed: boolean) => {
    setIsZoomed(isNowZoomed);
    onZoomChange(isNowZoomed);
  };
  useAnimatedReaction(
    () => scale.get() > 1.01,
    (isNowZoomed, wasZoomed) => {
      if (wasZoomed !== null && isNowZoomed !== wasZoomed)
        scheduleOnRN(handleZoomChange, isNowZoomed);
    },
  );
  useEffect(() => {
    if (!isShown) zoom.current?.reset();
  }, [isShown]);

  return (
    <ResumableZoom
      extendGestures
      longPressDuration={LONG_PRESS_DISABLED}
      maxScale={MAX_ZOOM}
      onTap={onPress}
      onUpdate={(state) => {
        'worklet';
        scale.set(state.scale);
      }}
      // When not zoomed, drags belong to the pager.
      panEnabled={isZoomed}
      ref={zoom}
      style={styles.view}
    >
      {children}
    </ResumableZoom>
  );
};

const styles = StyleSheet.create({
  view: { alignSelf: 'stretch', flex: 1 },
});

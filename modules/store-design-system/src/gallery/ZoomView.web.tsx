/*
 * Wraps its child in two nested views and hands their elements to one `ZoomGestures` object,
 * created on mount. Hiding the view and key presses are passed on to that object, which reports
 * back through callbacks that read the latest props.
 */
import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ZoomGestures } from './ZoomGestures.web';
import type { ZoomViewProps } from './ZoomView';

/**
 * Replaces react-native-zoom-toolkit on web, where it blocks page scrolling over the image and
 * supports neither trackpads nor keyboards.
 */
export const ZoomView = (props: ZoomViewProps) => {
  const { children, isShown, keysRef } = props;
  const box = useRef<HTMLElement>(null);
  const content = useRef<HTMLElement>(null);
  const gestures = useRef<ZoomGestures>(null);
  const latest = useRef(props);
  // Has no dependency list, so it runs after each render. Without it the callbacks below, created
  // once, would keep calling the handlers of the first render.
  useLayoutEffect(() => {
    latest.current = props;
  });

  useEffect(() => {
    if (!box.current || !content.current) return;
    gestures.current = new ZoomGestures(box.current, content.current, {
      contentSize: () => latest.current.contentSize,
      onPress: () => latest.current.onPress?.(),
      onZoomChange: (isZoomed) => latest.current.onZoomChange(isZoomed),
    });
    return gestures.current.attach();
  }, []);
  useEffect(() => {
    if (!isShown) gestures.current?.reset();
  }, [isShown]);
  // Before the gestures exist, `press` returns false, so the caller treats the key as not handled.
  useImperativeHandle(
    keysRef,
    () => ({ press: (key) => gestures.current?.pressKey(key) ?? false }),
    [],
  );

  return (
    <View ref={box as unknown as Ref<View>} style={styles.box}>
      <View ref={content as unknown as Ref<View>}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    height: '100%',
    justifyContent: 'center',
    // Let the browser pan, but not pinch-zoom.
    touchAction: 'pan-x pan-y',
    width: '100%',
  } as ViewStyle,
});

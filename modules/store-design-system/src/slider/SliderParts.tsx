import { StyleSheet, View, type ViewProps } from 'react-native';
import { Color } from '../theme';

/** The layers of a slider lie over one another; only what they hold can be touched. */
export const SliderActiveTrackContainer = (props: ViewProps) => (
  <View {...props} pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.layer]} />
);

export const SliderInsideContainer = (props: ViewProps) => (
  <View
    {...props}
    pointerEvents="box-none"
    style={[StyleSheet.absoluteFill, styles.layer, styles.inside]}
  />
);

export const SliderDefaultThumb = () => <View style={styles.thumb} />;

const styles = StyleSheet.create({
  inside: { alignItems: 'flex-start' },
  layer: { justifyContent: 'center' },
  thumb: { backgroundColor: Color.Grey2, borderRadius: 12, height: 24, width: 24 },
});

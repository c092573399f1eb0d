import type { ZMLColor } from 'lumtor-store-core';
import { StyleSheet, View } from 'react-native';
import { ZMLColorFormatter } from '../image';
import { LoadingIndicator } from './LoadingIndicator';

/** Without a background the screen below shows through. */
export const FullScreenLoading = ({ backgroundColor }: { backgroundColor?: ZMLColor }) => (
  <View style={[styles.screen, { backgroundColor: ZMLColorFormatter(backgroundColor) }]}>
    <LoadingIndicator />
  </View>
);

const styles = StyleSheet.create({
  screen: { height: '100%', position: 'absolute', width: '100%' },
});

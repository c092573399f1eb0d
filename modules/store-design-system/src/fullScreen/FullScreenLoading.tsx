import type { ZMLColor } from 'lumtor-store-core';
import { StyleSheet, View } from 'react-native';
import { ZMLColorFormatter } from '../zmlMappers';
import { LoadingIndicator } from './LoadingIndicator';

/** Without a background the screen below shows through. */
export const FullScreenLoading = ({ backgroundColor }: { backgroundColor?: ZMLColor }) => (
  <View style={[StyleSheet.absoluteFill, { backgroundColor: ZMLColorFormatter(backgroundColor) }]}>
    <LoadingIndicator />
  </View>
);

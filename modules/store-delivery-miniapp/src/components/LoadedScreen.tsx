import {
  isError,
  isIdle,
  isSuccess,
  LoadErrorView,
  type NumericAsyncState,
  useWhen,
} from 'lumtor-store-app-kit';
import type { ErrorStateKind } from 'lumtor-store-core';
import { Color, colorWithOpacity, FullScreenLoading, Pressable } from 'lumtor-store-design-system';
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

const FullScreenContainer = ({ children }: PropsWithChildren) => (
  <View style={styles.opaque}>{children}</View>
);

/** Stands in for a sheet while its content loads. */
export const DimmedLoading = ({ onPress }: { onPress?: () => void }) => (
  <Pressable accessible={false} onPress={onPress} style={styles.dimmed} tabIndex={-1}>
    <FullScreenLoading />
  </Pressable>
);

interface FullScreenErrorProps {
  kind?: ErrorStateKind;
  onRetry: () => void;
}

export const FullScreenError = ({ kind, onRetry }: FullScreenErrorProps) => (
  <FullScreenContainer>
    <LoadErrorView kind={kind} onRetry={onRetry} renderElevatedFooter />
  </FullScreenContainer>
);

interface LoadedScreenProps<Data> {
  state: NumericAsyncState<Data>;
  /** Called while nothing has been requested yet, and by the retry button. */
  onLoad: () => void;
  children: (data: Data) => ReactNode;
}

/** Renders its content once `state` has loaded, and a spinner or the error view until then. */
export const LoadedScreen = <Data,>({ children, onLoad, state }: LoadedScreenProps<Data>) => {
  useWhen(isIdle(state), onLoad);

  if (isSuccess(state)) return children(state.data);
  if (isError(state)) return <FullScreenError kind={state.kind} onRetry={onLoad} />;
  return (
    <FullScreenContainer>
      <FullScreenLoading />
    </FullScreenContainer>
  );
};

const styles = StyleSheet.create({
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: colorWithOpacity(Color.Black, 0.6) },
  opaque: { ...StyleSheet.absoluteFill, backgroundColor: Color.White },
});

import { reportError } from 'lumtor-store-core';
import {
  Color,
  ErrorBoundary,
  ErrorView,
  ErrorViewKind,
  RootView,
} from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const FALLBACK_TEST_ID = 'RootErrorBoundary.Fallback';

export interface RootErrorBoundaryProps {
  /** Whether the root fills a screen. Overlays and embedded views render nothing after an error. */
  isScreen?: boolean;
  /** The children are rendered again when this changes, for example with new launch properties. */
  resetKey?: unknown;
}

// Brings its own providers, because the boundary sits above the root's.
const ErrorScreen = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.screen} testID={FALLBACK_TEST_ID}>
    <SafeAreaProvider>
      <RootView>
        <ErrorView kind={ErrorViewKind.Standard} onButtonPress={onRetry} />
      </RootView>
    </SafeAreaProvider>
  </View>
);

/** Reports render errors, which would otherwise crash the host app in a release build. */
export const RootErrorBoundary = ({
  children,
  isScreen = true,
  resetKey,
}: PropsWithChildren<RootErrorBoundaryProps>) => (
  <ErrorBoundary
    fallback={({ retry }) =>
      isScreen ? <ErrorScreen onRetry={retry} /> : <View testID={FALLBACK_TEST_ID} />
    }
    onError={(error) => reportError(error, 'Render error')}
    resetKey={resetKey}
  >
    {children}
  </ErrorBoundary>
);

const styles = StyleSheet.create({ screen: { backgroundColor: Color.White, flex: 1 } });

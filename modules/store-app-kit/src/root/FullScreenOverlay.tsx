import { EnNavigationApi, reportError } from 'lumtor-store-core';
import {
  AccessibilitySettingsProvider,
  DialogProviderImpl,
  ErrorBoundary,
  FullScreenComponentProviderImpl,
  RootView,
  Theme,
} from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const close = (): void => {
  EnNavigationApi.requests()
    .back()
    .catch((error: unknown) => reportError(error, 'The host did not close the overlay'));
};

// An empty overlay would stay above the app and swallow every touch.
const reportAndClose = (error: unknown): void => {
  reportError(error, 'Render error');
  close();
};

/**
 * The root that the host mounts above everything when a mini-app navigates to "FullScreenOverlay".
 * It shows the queued dialogs or the full-screen component, then asks the host to close it.
 */
export const FullScreenOverlay = () => (
  <ErrorBoundary onError={reportAndClose}>
    <SafeAreaProvider>
      <RootView style={styles.root}>
        <Theme>
          <AccessibilitySettingsProvider>
            <DialogProviderImpl onDismiss={close} />
            <FullScreenComponentProviderImpl
              onDismiss={close}
              ref={FullScreenComponentProviderImpl.getInstance().ref}
            />
          </AccessibilitySettingsProvider>
        </Theme>
      </RootView>
    </SafeAreaProvider>
  </ErrorBoundary>
);

const styles = StyleSheet.create({ root: { flex: 1 } });

import type { Store } from '@reduxjs/toolkit';
import { AccessibilitySettingsProvider, ModalProvider, Theme } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

/**
 * The context providers of a root; mini-apps use it through `MiniAppRoot`. Error monitoring is not
 * among them: core starts it once per process.
 */
export const AppProvider = ({ children, store }: PropsWithChildren<{ store: Store }>) => (
  <SafeAreaProvider>
    <GestureHandlerRootView style={styles.root}>
      <Provider store={store}>
        <Theme>
          <AccessibilitySettingsProvider>
            <ModalProvider>{children}</ModalProvider>
          </AccessibilitySettingsProvider>
        </Theme>
      </Provider>
    </GestureHandlerRootView>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({ root: { flex: 1 } });

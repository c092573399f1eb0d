import type { Store } from '@reduxjs/toolkit';
import { AccessibilitySettingsProvider, ModalProvider, Theme } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

/**
 * What stands around every mini-app, once per root. Error monitoring is no part of it: the core
 * starts it once for the whole process, as soon as the host has sent its settings.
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

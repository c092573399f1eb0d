import type { Store } from '@reduxjs/toolkit';
import {
  AccessibilitySettingsProvider,
  ModalProvider,
  RootView,
  Theme,
  useRootOrder,
} from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

/**
 * The context providers of a root; mini-apps use it through `MiniAppRoot`. Error monitoring is not
 * among them: core starts it once per process.
 */
export const AppProvider = ({ children, store }: PropsWithChildren<{ store: Store }>) => {
  const { appear } = useRootOrder();
  // A root that let a back press through can stay mounted. It is in front again once it is used.
  const interactionProps = {
    onStartShouldSetResponderCapture: () => {
      appear();
      return false;
    },
    // Screen readers send clicks without touches.
    onClickCapture: appear,
    // After a back press out of the app, a text field can still have the focus and the keyboard. On
    // iOS, a hidden root's field also changes by itself: it loses the focus, and is then corrected.
    ...(Platform.OS === 'android' && { onChangeCapture: appear, onSubmitEditingCapture: appear }),
  };
  return (
    <SafeAreaProvider>
      <RootView {...interactionProps} style={styles.root}>
        <Provider store={store}>
          <Theme>
            <AccessibilitySettingsProvider>
              <ModalProvider>{children}</ModalProvider>
            </AccessibilitySettingsProvider>
          </Theme>
        </Provider>
      </RootView>
    </SafeAreaProvider>
  );
};

const styles = StyleSheet.create({ root: { flex: 1 } });

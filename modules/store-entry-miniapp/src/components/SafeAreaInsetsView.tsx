import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

/** For screens without an opaque header. `ScreenContentContainer` takes care of the bottom inset. */
export const SafeAreaInsetsView = ({ children }: PropsWithChildren) => (
  <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
    {children}
  </SafeAreaView>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });

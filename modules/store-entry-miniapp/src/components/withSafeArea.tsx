import type { ComponentType, PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

/** `ScreenContentContainer` takes care of the bottom inset. */
const SafeAreaInsetsView = ({ children }: PropsWithChildren) => (
  <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
    {children}
  </SafeAreaView>
);

/** For screens without an opaque header. */
export const withSafeArea =
  <Props extends object>(Screen: ComponentType<Props>) =>
  (props: Props) => (
    <SafeAreaInsetsView>
      <Screen {...props} />
    </SafeAreaInsetsView>
  );

const styles = StyleSheet.create({ screen: { flex: 1 } });

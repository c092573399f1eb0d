import { useInitialA11yFocus } from 'lumtor-store-app-kit';
import { Header2 } from 'lumtor-store-design-system';
import { StyleSheet, type Text } from 'react-native';

/** Takes the screen reader's focus whenever its screen is focused. */
export const ScreenTitle = ({ children }: { children: string }) => {
  const title = useInitialA11yFocus<Text>();

  return (
    <Header2 accessibilityRole="header" ref={title} style={styles.title}>
      {children}
    </Header2>
  );
};

const styles = StyleSheet.create({ title: { textAlign: 'center' } });

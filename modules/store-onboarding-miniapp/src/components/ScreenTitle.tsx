import { useFocusEffect } from '@react-navigation/native';
import { Header2, useAccessibilityFocus } from 'lumtor-store-design-system';
import { StyleSheet, type Text } from 'react-native';

/** Takes the screen reader's focus whenever its screen is focused. */
export const ScreenTitle = ({ children }: { children: string }) => {
  const [title, focusTitle] = useAccessibilityFocus<Text>();
  useFocusEffect(focusTitle);

  return (
    <Header2 accessibilityRole="header" ref={title} style={styles.title}>
      {children}
    </Header2>
  );
};

const styles = StyleSheet.create({ title: { textAlign: 'center' } });

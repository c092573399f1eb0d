/*
 * Lays out the top of a form: an illustration, a centred title that is announced as a header, and
 * an optional line of text below.
 */
import { Body1, Header2 } from 'lumtor-store-design-system';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface IllustratedHeaderProps {
  illustration: ReactNode;
  title: string;
  /**
   * Undefined and an empty string both leave the line out, with its margin.
   */
  subtitle?: string;
  /** The texts' test ids are this, followed by ".Title" and ".Subtitle". */
  testID?: string;
}

/**
 * The `testID &&` guards keep a missing id undefined, where the template alone would give
 * "undefined.Title".
 */
export const IllustratedHeader = ({
  illustration,
  subtitle,
  testID,
  title,
}: IllustratedHeaderProps) => (
  <View style={styles.header}>
    {illustration}
    <Header2 accessibilityRole="header" style={styles.title} testID={testID && `${testID}.Title`}>
      {title}
    </Header2>
    {subtitle ? (
      <Body1 style={styles.subtitle} testID={testID && `${testID}.Subtitle`}>
        {subtitle}
      </Body1>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  header: { marginBottom: 16, marginHorizontal: 4 },
  subtitle: { marginTop: 4, textAlign: 'center' },
  title: { marginTop: 16, textAlign: 'center' },
});

import { Caption1, Color } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

interface StateProps extends PropsWithChildren {
  /** The caption, such as "pressed" or "long text". Also the test id. */
  name: string;
}

/** One captioned example of a component. */
export const State = ({ name, children }: StateProps) => (
  <View style={styles.state} testID={name}>
    <Caption1 style={styles.name}>{name}</Caption1>
    {children}
  </View>
);

const styles = StyleSheet.create({
  name: { color: Color.Grey3, marginBottom: 8 },
  state: { marginBottom: 24 },
});

import { Caption1, Color } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

interface StateProps extends PropsWithChildren {
  /** What is to be seen, such as "pressed" or "long text". Tests find the state by it. */
  name: string;
}

/** One state of a component, under its name, as wide as the screen's content. */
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

/*
 * Wraps a card in a box of the carousel's item dimensions, with margins that add 12 + 20 = 32 to
 * the height it takes up.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeckToCarouselConstants } from './DeckToCarouselConstants';

/** Leaves room for a card's shadow. */
export const CardBox = ({ children }: PropsWithChildren) => (
  <View style={styles.box}>{children}</View>
);

const styles = StyleSheet.create({
  box: { ...DeckToCarouselConstants.dimensions.item, marginBottom: 20, marginTop: 12 },
});

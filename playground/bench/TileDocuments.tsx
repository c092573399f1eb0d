/*
 * Draws a wall in which each product has its own markup document, keyed by product id. Each tile
 * wraps its document in a context that carries that id, and all actions go to `changeCart`.
 */
import type { ZMLRoot } from 'lumtor-store-core';
import { Theme, ZML, ZMLContext } from 'lumtor-store-design-system';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeCart } from './changeCart';

const Tile = ({ id, zml }: { id: string; zml: ZMLRoot }) => {
  // Memoized by id, so that a re-render of the tile does not hand the context's readers a new
  // object.
  const context = useMemo(
    () => ({
      SELLING_UNIT: { animatedLabelContainerReference: 'selling-unit-label-container', id },
    }),
    [id],
  );
  return (
    <View style={styles.place}>
      <ZMLContext value={context}>
        <ZML onAction={changeCart} testID={id} zml={zml} />
      </ZMLContext>
    </View>
  );
};

/** A wall as pages have it: each tile is a document of its own, and is told its product. */
export const TileDocuments = ({ tiles }: { tiles: Record<string, ZMLRoot> }) => (
  <Theme>
    <View style={styles.wall}>
      {Object.entries(tiles).map(([id, zml]) => (
        <Tile id={id} key={id} zml={zml} />
      ))}
    </View>
  </Theme>
);

const styles = StyleSheet.create({
  place: { paddingBottom: 8, paddingHorizontal: 8, width: '50%' },
  wall: { flexDirection: 'row', flexWrap: 'wrap', padding: 8, width: '100%' },
});

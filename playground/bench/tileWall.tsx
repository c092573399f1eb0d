/*
 * Compares three ways of rendering the same product tiles: hand-written components, one document
 * for the whole wall, and one document per tile. `createWalls` prepares the walls, `sampleWall`
 * mounts and times them through `mountWall`, and the ratios are formed from samples of the same
 * rounds. A last check presses plus in the single document and counts the renders outside the
 * pressed tile. `mountWall` replaces `window.setTimeout` while it mounts, so walls have to be
 * mounted one at a time.
 */
import { box, document as createDocument, productTiles, row, sides } from 'lumtor-service/samples';
import { CartRepository, type ZMLAction, type ZMLRoot } from 'lumtor-store-core';
import {
  isModifyCartAction,
  renderZMLContent,
  Theme,
  withUniqueOperationId,
  ZML,
  ZMLContext,
  ZMLSizeFlexibility,
} from 'lumtor-store-design-system';
import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HandWrittenWall } from './HandWrittenWall';
import {
  type Benchmark,
  countRenders,
  mount,
  sampleInterleaved,
  timeUpdate,
  wait,
} from './measure';
import { type Row, ratioRow, zeroRow } from './rows';

const tileCount = 200;
/**
 * Has to equal the delay with which the rendered tiles schedule their steppers, because
 * `mountWall` recognises those timers by it. With another value it finds too few steppers and
 * throws.
 */
const stepperDelay = 1000;
const plusButton = '[data-testid="ProductTile.IncrementQuantityButton"]';

/** Skips the follow-up request, whose response would add renders of its own. */
const modifyCartLocally = (pressed: ZMLAction) => {
  const action = withUniqueOperationId(pressed);
  // Actions other than cart changes are dropped.
  if (!isModifyCartAction(action)) return;
  CartRepository.getInstance().modifyCart(action.operations, action.operationId);
};

/** As on a page: a document of its own, framed by its cell, with its product in the context. */
const TileDocument = ({ id, zml }: { id: string; zml: ZMLRoot }) => {
  // Keeps one context value per id. A new object on each render would make the consumers of the
  // context render again.
  const context = useMemo(
    () => ({
      SELLING_UNIT: { animatedLabelContainerReference: 'selling-unit-label-container', id },
    }),
    [id],
  );
  return (
    <View style={styles.cell}>
      <ZMLContext value={context}>{renderZMLContent(zml, modifyCartLocally)}</ZMLContext>
    </View>
  );
};

/** Each call parses its documents again, because the renderer caches by model identity. */
const createWalls = () => {
  const tiles = Object.entries(productTiles('de', tileCount));
  // Width and padding correspond to `styles.cell`, which frames the tiles in the wall of separate
  // documents. Change both together, or the walls no longer have the same layout.
  const cells = tiles.map(([, tile]) =>
    box(tile, { padding: { ...sides(8, 0), bottom: 8 }, width: '50%' }),
  );
  // Serialised once, outside the samples. The functions below parse the text when called, which is
  // before the mount.
  const wallJson = JSON.stringify(
    createDocument(
      row(cells, { alignment: 'START', padding: sides(8), width: '100%', wrap: 'WRAP' }),
    ),
  );
  const tilesJson = JSON.stringify(tiles.map(([id, tile]) => [id, createDocument(tile)]));

  return {
    handWritten: () => <HandWrittenWall count={tileCount} stepperDelay={stepperDelay} />,
    oneDocument: () => (
      <Theme>
        <ZML
          onAction={modifyCartLocally}
          sizeFlexibility={ZMLSizeFlexibility.Height}
          zml={JSON.parse(wallJson)}
        />
      </Theme>
    ),
    documentPerTile: () => (
      <Theme>
        <View style={styles.wall}>
          {(JSON.parse(tilesJson) as [string, ZMLRoot][]).map(([id, zml]) => (
            <TileDocument id={id} key={id} zml={zml} />
          ))}
        </View>
      </Theme>
    ),
  };
};

/** Holds back the timers that mount the steppers, so that they can be fired without waiting. */
const mountWall = (wall: ReactNode) => {
  const { setTimeout } = window;
  const timers: (() => void)[] = [];
  window.setTimeout = ((callback: () => void, delay?: number) => {
    // Timers with another delay go to the real function and run as usual.
    if (delay !== stepperDelay) return setTimeout(callback, delay);
    timers.push(callback);
    // Stands in for a timer id. Browsers hand out ids above 0, so clearing it cancels nothing, and
    // a callback held back here still fires.
    return 0;
  }) as typeof window.setTimeout;
  const mounted = mount(wall);
  // Restored as soon as the mount returns, so the steppers must have been scheduled by then.
  // Timers set later are real ones.
  window.setTimeout = setTimeout;

  // Fires the held timers together, so that mounting all steppers is timed as one update.
  const stepperTime = timeUpdate(() => {
    for (const fire of timers) fire();
  });
  // Guards the figures: a wall without its full 200 steppers would look faster than it is.
  const steppers = mounted.container.querySelectorAll(plusButton).length;
  if (steppers !== tileCount) throw new Error(`Expected ${tileCount} steppers, found ${steppers}`);
  return { ...mounted, stepperTime };
};

const sampleWall = (createWall: () => ReactNode) => () => {
  // `createWall()` is evaluated first, so parsing the document is not part of the mount time.
  const { container, stepperTime, time, unmount } = mountWall(createWall());
  const elements = container.querySelectorAll('*').length;
  unmount();
  // A mount of 120 ms and steppers of 35 ms give `first` 120 and `total` 155. The elements were
  // counted with the steppers in place.
  return { elements, first: time, total: time + stepperTime };
};

type Sample = ReturnType<ReturnType<typeof sampleWall>>;

const countPressRenders = async (wall: ReactNode): Promise<Row> => {
  const { container, unmount } = mountWall(wall);
  const tile = container.querySelector('[data-testid="ProductTile.oranges"]')?.parentElement;
  if (!tile) throw new Error('Tile not found');
  // Let images load and layouts settle first.
  await wait(1000);

  let rendersElsewhere = 0;
  for (let press = 0; press < 2; press++) {
    const { outside, rerendered } = await countRenders(tile, () => {
      tile.querySelector<HTMLElement>(plusButton)?.click();
      // Until the stepper's animations have ended.
      return wait(500);
    });
    // Also catches a missing button, which the optional call above would pass over. Zero renders
    // elsewhere would prove nothing then.
    if (rerendered === 0) throw new Error('The press changed nothing');
    rendersElsewhere += outside;
  }
  unmount();
  return zeroRow('two presses on plus in one document: renders outside the tile', rendersElsewhere);
};

/** Mounts the same 200 tiles written by hand, as one document, and as one document each. */
export const tileWallBenchmark: Benchmark = async ({ rounds }) => {
  // Created once for all rounds, yet each sample gets newly parsed documents.
  const walls = createWalls();
  const { documentPerTile, handWritten, oneDocument } = await sampleInterleaved(
    {
      documentPerTile: sampleWall(walls.documentPerTile),
      handWritten: sampleWall(walls.handWritten),
      oneDocument: sampleWall(walls.oneDocument),
    },
    rounds,
  );
  // Yields two rows under the same limit, without and with the steppers. At a limit of 1.05,
  // rounds of 208 ms against 200 ms give 1.04 and meet it, while 212 ms gives 1.06 and misses.
  // Without a limit the rows carry no target.
  const compare = (figure: string, wall: Sample[], baseline: Sample[], limit?: number) => {
    const row = (title: string, phase: 'first' | 'total') =>
      ratioRow(
        title,
        wall.map((sample) => sample[phase]),
        baseline.map((sample) => sample[phase]),
        limit,
      );
    return [row(figure, 'first'), row('  with their steppers', 'total')];
  };
  return [
    ...compare(`${tileCount} tiles: one document / hand-written`, oneDocument, handWritten),
    ...compare('a document per tile / one document', documentPerTile, oneDocument, 1.05),
    {
      figure: 'elements: hand-written / one document / a document per tile',
      measured: [handWritten, oneDocument, documentPerTile]
        .map(([sample]) => sample?.elements)
        .join(' / '),
    },
    await countPressRenders(walls.oneDocument()),
  ];
};

const styles = StyleSheet.create({
  cell: { paddingBottom: 8, paddingHorizontal: 8, width: '50%' },
  // Aligned like the one document's row. The default, stretch, would lay every cell out twice.
  wall: {
    alignItems: 'flex-start',
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: 8,
    width: '100%',
  },
});

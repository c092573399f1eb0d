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
  median,
  medianRatio,
  mount,
  sampleInterleaved,
  timeUpdate,
  wait,
} from './measure';

const tileCount = 200;
const stepperDelay = 1000;
const plusButton = '[data-testid="ProductTile.IncrementQuantityButton"]';

/** Skips the follow-up request, whose response would add renders of its own. */
const modifyCartLocally = (pressed: ZMLAction) => {
  const action = withUniqueOperationId(pressed);
  if (!isModifyCartAction(action)) return;
  CartRepository.getInstance().modifyCart(action.operations, action.operationId);
};

/** As on a page: a document of its own, framed by its cell, with its product in the context. */
const TileDocument = ({ id, zml }: { id: string; zml: ZMLRoot }) => {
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
  const cells = tiles.map(([, tile]) =>
    box(tile, { padding: { ...sides(8, 0), bottom: 8 }, width: '50%' }),
  );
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
    if (delay !== stepperDelay) return setTimeout(callback, delay);
    timers.push(callback);
    return 0;
  }) as typeof window.setTimeout;
  const mounted = mount(wall);
  window.setTimeout = setTimeout;

  const stepperTime = timeUpdate(() => {
    for (const fire of timers) fire();
  });
  const steppers = mounted.container.querySelectorAll(plusButton).length;
  if (steppers !== tileCount) throw new Error(`Expected ${tileCount} steppers, found ${steppers}`);
  return { ...mounted, stepperTime };
};

const sampleWall = (createWall: () => ReactNode) => () => {
  const { container, stepperTime, time, unmount } = mountWall(createWall());
  const elements = container.querySelectorAll('*').length;
  unmount();
  return { elements, first: time, total: time + stepperTime };
};

type Samples = ReturnType<ReturnType<typeof sampleWall>>[];

const summarize = (title: string, samples: Samples, baseline?: [string, Samples]): string => {
  const describe = (phase: 'first' | 'total') => {
    const times = samples.map((sample) => sample[phase]);
    const baselineTimes = baseline?.[1].map((sample) => sample[phase]);
    const ratio = baselineTimes ? ` (${medianRatio(times, baselineTimes).toFixed(2)}×)` : '';
    return `${median(times).toFixed(1)} ms${ratio}`.padEnd(18);
  };
  const comparedWith = baseline ? `, compared with ${baseline[0]}` : '';
  return `${title.padEnd(20)}tiles ${describe('first')}with steppers ${describe('total')}${samples[0]?.elements} elements${comparedWith}`;
};

/** Other processes only ever add time, so on a busy machine the fastest rounds are the steadiest. */
const compareFastest = (samples: Samples, baseline: Samples): string => {
  const fastest = (all: Samples, phase: 'first' | 'total') => {
    const sorted = all.map((sample) => sample[phase]).sort((a, b) => a - b);
    return median(sorted.slice(0, Math.ceil(sorted.length / 5)));
  };
  const ratio = (phase: 'first' | 'total') =>
    (fastest(samples, phase) / fastest(baseline, phase)).toFixed(2);
  return `the same in the fastest fifth of the rounds: tiles ${ratio('first')}×, with steppers ${ratio('total')}×`;
};

const countPressRenders = async (wall: ReactNode): Promise<string[]> => {
  const { container, unmount } = mountWall(wall);
  const tile = container.querySelector('[data-testid="ProductTile.oranges"]')?.parentElement;
  if (!tile) throw new Error('Tile not found');
  // Let images load and layouts settle first.
  await wait(1000);

  const lines: string[] = [];
  for (const press of ['first', 'second']) {
    const { mounted, outside, rerendered } = await countRenders(tile, () => {
      tile.querySelector<HTMLElement>(plusButton)?.click();
      // Until the stepper's animations have ended.
      return wait(500);
    });
    lines.push(
      `${press} press on plus: ${rerendered} re-renders and ${mounted} mounts in its tile, ${outside} renders elsewhere`,
    );
  }
  unmount();
  return lines;
};

/** Mounts the same 200 tiles written by hand, as one document, and as one document each. */
export const tileWallBenchmark: Benchmark = async ({ rounds }) => {
  const walls = createWalls();
  const { documentPerTile, handWritten, oneDocument } = await sampleInterleaved(
    {
      documentPerTile: sampleWall(walls.documentPerTile),
      handWritten: sampleWall(walls.handWritten),
      oneDocument: sampleWall(walls.oneDocument),
    },
    rounds,
  );
  return [
    summarize('hand-written', handWritten),
    summarize('one document', oneDocument, ['hand-written', handWritten]),
    summarize('a document per tile', documentPerTile, ['one document', oneDocument]),
    compareFastest(documentPerTile, oneDocument),
    ...(await countPressRenders(walls.oneDocument())),
  ];
};

const styles = StyleSheet.create({
  cell: { paddingBottom: 8, paddingHorizontal: 8, width: '50%' },
  wall: { flexDirection: 'row', flexWrap: 'wrap', padding: 8, width: '100%' },
});

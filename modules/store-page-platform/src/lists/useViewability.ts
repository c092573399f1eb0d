import { useLatestCallback } from 'lumtor-store-design-system';
import { useEffect, useRef, useState } from 'react';
import type { ViewabilityConfig } from 'react-native';
import { DefaultItemVisibilityPercentage, type ItemToken, type ListProps } from './ListProps';

interface CellToken {
  index: number | null;
  isViewable: boolean;
}

interface CellChange {
  viewableItems: CellToken[];
  changed: CellToken[];
}

/** FlatList and FlashList throw unless exactly one threshold is set, and differ in their defaults. */
const normalizeConfig = (config: ViewabilityConfig): ViewabilityConfig => ({
  minimumViewTime: config.minimumViewTime ?? 0,
  waitForInteraction: config.waitForInteraction ?? false,
  ...(config.itemVisiblePercentThreshold == null
    ? { viewAreaCoveragePercentThreshold: config.viewAreaCoveragePercentThreshold ?? 0 }
    : { itemVisiblePercentThreshold: config.itemVisiblePercentThreshold }),
});

/**
 * Returns the `viewabilityConfigCallbackPairs` of a list view, which must never change.
 * `getItemIndices` names the items that a cell of that list view holds.
 */
export const useViewability = <Item>(
  props: ListProps<Item>,
  getItemIndices: (cellIndex: number) => readonly number[],
) => {
  const { data, keyExtractor, viewabilityConfigCallbackPairs, viewabilityRefreshKey } = props;

  const toItemTokens = (cells: CellToken[]): ItemToken<Item>[] =>
    cells.flatMap(({ index: cellIndex, isViewable }) =>
      (cellIndex === null ? [] : getItemIndices(cellIndex)).map((index) => {
        const item = data[index];
        return { index, isViewable, item, key: item ? keyExtractor(item, index) : String(index) };
      }),
    );

  const notifyListener = useLatestCallback((position: number, change: CellChange) =>
    viewabilityConfigCallbackPairs[position]?.onViewableItemsChanged({
      changed: toItemTokens(change.changed),
      viewableItems: toItemTokens(change.viewableItems),
    }),
  );

  const visibleCells = useRef<CellToken[]>(undefined);
  const report = useLatestCallback(() => {
    if (!visibleCells.current) return;
    props.onVisibleIndicesChanges(toItemTokens(visibleCells.current).map(({ index }) => index));
  });
  // The lists fire no viewability callback when new items take the same indices.
  // biome-ignore lint/correctness/useExhaustiveDependencies: these changes trigger the report
  useEffect(report, [data, report, viewabilityRefreshKey]);

  const [pairs] = useState(() => [
    ...viewabilityConfigCallbackPairs.map(({ viewabilityConfig }, position) => ({
      viewabilityConfig: normalizeConfig(viewabilityConfig),
      onViewableItemsChanged: (change: CellChange) => notifyListener(position, change),
    })),
    {
      viewabilityConfig: normalizeConfig({
        itemVisiblePercentThreshold:
          props.itemVisibilityPercentage ?? DefaultItemVisibilityPercentage,
      }),
      onViewableItemsChanged: ({ viewableItems }: CellChange) => {
        visibleCells.current = viewableItems;
        report();
      },
    },
  ]);
  return pairs;
};

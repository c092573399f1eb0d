/*
 * Turns the host's order lines and the basket's sections into one flat list of rows.
 * `getOrderLineItems` walks the lines once, gives each a row id and sorts it into the ungrouped
 * rows, the rows of its group, or the unavailable articles merged by article id. The sections are
 * read twice: first to create an empty row list per group, and at the end to lay those lists out
 * under their headers.
 */
import type { AnalyticsRecord } from 'lumtor-store-app-kit';
import {
  type BundleOrderlineViewModel,
  getDecorator,
  getUnavailabilitySubtitle,
  mapBundleOrderlineToViewModel,
  mapOrderlineToViewModel,
  mapUnavailableOrderlineToViewModel,
} from 'lumtor-store-basket';
import {
  type BasketSection,
  type BasketSectionGroup,
  DecoratorType,
  isOrderArticleAvailable,
  isOrderlineAvailable,
  type LegacyOrderLine,
} from 'lumtor-store-core';
import { type BasketItem, BasketItemType, type GroupHeaderViewModel } from './BasketViewModel';
import { IdMapper } from './IdMapper';

type OrderlineItem = Extract<BasketItem, { type: BasketItemType.Orderline }>;

const mapBasketGroupToViewModel = (group: BasketSectionGroup): GroupHeaderViewModel | undefined => {
  const { button, imageId, preTitle, subtitle, title } = group;
  // Analytics contexts alone do not make a header. Without a header, `getSectionItems` still shows
  // the group's rows.
  if (!(title || subtitle || preTitle || imageId || button)) return undefined;
  return {
    title,
    subtitle,
    preTitle,
    imageId,
    buttonTitle: button?.text,
    buttonDeeplink: button?.deeplink,
    analyticsContexts: (group.analyticsContexts ?? []) as unknown as AnalyticsRecord[],
  };
};

/** A bundle stays in the list when some of its articles are unavailable: it is still paid for. */
const mapBundle = (line: LegacyOrderLine): BundleOrderlineViewModel => {
  const bundle = mapBundleOrderlineToViewModel(line);
  return {
    ...bundle,
    orderLineViewModels: bundle.orderLineViewModels.map((row, index) => {
      // Rows and articles are paired by position, so the mapped rows must keep the order of
      // `line.items`. A row without an article at its index stays as it is.
      const article = line.items[index];
      if (!article || isOrderArticleAvailable(article)) return row;
      const subtitle = getUnavailabilitySubtitle(article);
      return { ...row, isQuantityMutable: false, isUnavailable: true, subtitle };
    }),
  };
};

/**
 * Merges two rows of the same article: quantities 2 and 1 give 3, and the line ids `x` and `y`
 * give `x_y`. Fields not listed here come from the earlier row, `a`.
 */
const combineUnavailableOrderLines = (a: OrderlineItem, b: OrderlineItem): OrderlineItem => ({
  id: a.id + b.id,
  type: BasketItemType.Orderline,
  data: {
    ...a.data,
    orderLineId: `${a.data.orderLineId}_${b.data.orderLineId}`,
    imageId: a.data.imageId ?? b.data.imageId,
    alternativesPageDeeplink: a.data.alternativesPageDeeplink ?? b.data.alternativesPageDeeplink,
    quantity: a.data.quantity + b.data.quantity,
    hasAlternatives: a.data.hasAlternatives || b.data.hasAlternatives,
  },
});

/** Rows are keyed by article, not by line id, so that they keep their state when the host renumbers. */
const createRowIdFactory = () => {
  const idMapper = IdMapper.getInstance();
  // Belongs to one factory, so each new list counts from 0 again. Two lines with only `milk` get
  // ids that start with `milk_repeatedTimes_0` and `milk_repeatedTimes_1`, in line order.
  const repeats = new Map<string, number>();
  return (line: LegacyOrderLine): string => {
    const articleKey = line.items[0]?.id ?? line.id;
    // Only a line with exactly one article is keyed by that article. Bundles that start with the
    // same article would otherwise share a counter, so they use their line id.
    const repeatKey = line.items.length === 1 ? articleKey : line.id;
    const repeated = repeats.get(repeatKey) ?? 0;
    repeats.set(repeatKey, repeated + 1);
    idMapper.link(line.id, articleKey);
    const removed = idMapper.numberOfRemovedTimes(articleKey);
    return `${repeatKey}_repeatedTimes_${repeated}_removedTimes_${removed}`;
  };
};

const getSectionItems = (
  { groups, title }: BasketSection,
  rowsByGroup: ReadonlyMap<string, BasketItem[]>,
): BasketItem[] => {
  const items = groups.flatMap((group): BasketItem[] => {
    const rows = rowsByGroup.get(group.id) ?? [];
    const data = mapBasketGroupToViewModel(group);
    if (!data || rows.length === 0) return rows;
    return [{ id: `group_${group.id}`, type: BasketItemType.GroupHeader, data }, ...rows];
  });
  if (!title || items.length === 0) return items;
  // Groups `a` and `b` give `section_a|b|`.
  const id = `section_${groups.map((group) => `${group.id}|`).join('')}`;
  return [{ id, type: BasketItemType.HeaderTitle, title }, ...items];
};

/** The ungrouped lines, then the sections, then the unavailable articles. */
export const getOrderLineItems = (
  lines: readonly LegacyOrderLine[],
  sections: readonly BasketSection[],
): BasketItem[] => {
  const getRowId = createRowIdFactory();
  const ungrouped: BasketItem[] = [];
  // Only groups named by a section get a list. An available line whose decorator names another
  // group ends up among the ungrouped rows.
  const rowsByGroup = new Map<string, BasketItem[]>(
    sections.flatMap(({ groups }) => groups.map(({ id }) => [id, []])),
  );
  const unavailableByArticle = new Map<string, OrderlineItem>();

  for (const line of lines) {
    const rowId = getRowId(line);
    const decorator = getDecorator(DecoratorType.BasketGroup, line.decorators);
    const groupId = decorator?.id ?? '';
    const group = rowsByGroup.get(groupId);
    const groupRowId = `${rowId}_group_${groupId}`;
    const isGrouped = decorator !== undefined && group !== undefined;
    const id = isGrouped ? groupRowId : rowId;

    if (line.items.length !== 1) {
      (group ?? ungrouped).push({
        id,
        type: BasketItemType.BundleOrderline,
        data: mapBundle(line),
      });
    } else if (isOrderlineAvailable(line)) {
      const data = mapOrderlineToViewModel(line);
      (isGrouped ? group : ungrouped).push({ id, type: BasketItemType.Orderline, data });
    } else {
      const data = mapUnavailableOrderlineToViewModel(line);
      const row: OrderlineItem = { id: rowId, type: BasketItemType.Orderline, data };
      // Setting an existing key keeps its place in the map, so a merged row stays where the
      // article first appeared.
      const earlier = unavailableByArticle.get(data.articleId);
      unavailableByArticle.set(
        data.articleId,
        earlier ? combineUnavailableOrderLines(earlier, row) : row,
      );
      // The copy in the group needs an id of its own, because the article is also listed in the
      // unavailable section.
      group?.push({ ...row, id: groupRowId });
    }
  }

  const items = [
    ...ungrouped,
    ...sections.flatMap((section) => getSectionItems(section, rowsByGroup)),
  ];
  if (unavailableByArticle.size > 0) {
    items.push(
      { id: 'unavailability-section-header', type: BasketItemType.UnavailabilitySectionHeader },
      ...unavailableByArticle.values(),
    );
  }
  return items;
};

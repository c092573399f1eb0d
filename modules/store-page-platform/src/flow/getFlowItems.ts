import type { FlowLayout, PresentationalComponent } from '../document';
import type { ParsePageExpression } from '../expressions';
import {
  type AxisPadding,
  type Dimension,
  defined,
  type FlowItem,
  toNumber,
  WRAP_CONTENT,
} from './FlowItem';
import { shouldFlattenBlock } from './shouldFlattenBlock';

type FrameLayout = Pick<
  FlowLayout,
  'axis' | 'backgroundColor' | 'cornerRadius' | 'padding' | 'spacing'
>;

export interface FlowItemOptions {
  layout: FrameLayout;
  crossAxisSize: number;
  parseSizeExpression: ParsePageExpression;
  /** False gives each child a row of its own, as a horizontal list needs. */
  wraps?: boolean;
}

interface Cell {
  child: FlowItem['child'];
  main: Dimension;
  cross: number;
}

/** Runs along the cross axis: in a horizontal flow it is a column. */
interface Row {
  cells: Cell[];
  gapBetweenCells: number;
  gapAfter: number;
}

/** Lets three cells of a third of the width share a row. The lists follow these rows. */
const TOLERANCE = 0.01;

/**
 * Lays children out like a wrapping flexbox with a gap. Spacing and padding become the padding of
 * the items' frames, and each row fills the cross axis exactly, so that a list which packs cells
 * edge to edge arrives at the same rows.
 */
export const getFlowItems = (
  children: readonly PresentationalComponent[],
  options: FlowItemOptions,
): FlowItem[] => {
  // The tiles of a long page repeat the same few size expressions.
  const sizes = new Map<unknown, unknown>();
  const parseSizeExpression = (size: unknown) => {
    if (!sizes.has(size)) sizes.set(size, options.parseSizeExpression(size));
    return sizes.get(size);
  };
  return getItemRows(children, { ...options, parseSizeExpression }).flat();
};

const getItemRows = (
  children: readonly PresentationalComponent[],
  options: FlowItemOptions,
): FlowItem[][] => {
  const { crossAxisSize, layout, parseSizeExpression } = options;
  const length = (value: unknown) => Math.max(toNumber(parseSizeExpression(value)) ?? 0, 0);
  const { top, right, bottom, left } = layout.padding ?? {};
  const vertical = { start: length(top), end: length(bottom) };
  const horizontal = { start: length(left), end: length(right) };
  const padding: AxisPadding =
    layout.axis === 'HORIZONTAL'
      ? { main: horizontal, cross: vertical }
      : { main: vertical, cross: horizontal };

  const innerSize = Math.max(crossAxisSize - padding.cross.start - padding.cross.end, 0);
  const rows = packRows(children, innerSize, length(layout.spacing), options);
  return rows.map((row, index) =>
    frameRow(row, crossAxisSize, padding.cross.start, {
      start: index === 0 ? padding.main.start : 0,
      end: index === rows.length - 1 ? padding.main.end : row.gapAfter,
    }),
  );
};

const packRows = (
  children: readonly PresentationalComponent[],
  innerSize: number,
  spacing: number,
  { layout, parseSizeExpression, wraps = true }: FlowItemOptions,
): Row[] => {
  const owner = { type: 'BLOCK', layout } as const;
  const rows: Row[] = [];
  let openRow: Row | undefined;
  let filled = 0;

  for (const child of children) {
    if (child.isHidden === true) continue;

    if (child.type === 'BLOCK' && shouldFlattenBlock(child, owner)) {
      const nested = getItemRows(child.children, {
        layout: child.layout,
        crossAxisSize: innerSize,
        parseSizeExpression,
      });
      decorate(nested, child.layout);
      for (const items of nested) {
        const gapAfter = items === nested.at(-1) ? spacing : 0;
        rows.push({ cells: items.map(toCell), gapBetweenCells: 0, gapAfter });
        openRow = undefined;
      }
      continue;
    }

    const main = toNumber(parseSizeExpression(child.size?.mainAxis));
    const requestedCross = toNumber(parseSizeExpression(child.size?.crossAxis)) ?? innerSize;
    // FlashList finds the start of a row by x === 0, which a cell without width would confuse.
    const cross = Math.min(Math.max(requestedCross, 1), innerSize);
    const cell = {
      child,
      main: main === undefined ? WRAP_CONTENT : defined(Math.max(main, 0)),
      cross,
    };

    if (wraps && openRow && filled + spacing + cross <= innerSize + TOLERANCE) {
      openRow.cells.push(cell);
      filled += spacing + cross;
    } else {
      openRow = { cells: [cell], gapBetweenCells: spacing, gapAfter: spacing };
      rows.push(openRow);
      filled = cross;
    }
  }
  return rows;
};

const toCell = (item: FlowItem): Cell => ({
  child: item,
  main: item.dimension.main,
  cross: item.dimension.cross.value,
});

const frameRow = (
  { cells, gapBetweenCells }: Row,
  crossAxisSize: number,
  crossStart: number,
  mainPadding: AxisPadding['main'],
): FlowItem[] => {
  const isFixed = cells.every(({ main }) => main.type === 'DEFINED');
  const rowSize = cells.reduce((size, { main }) => Math.max(size, main.value), 0);
  const rowMain = isFixed ? defined(mainPadding.start + rowSize + mainPadding.end) : WRAP_CONTENT;
  let remaining = crossAxisSize;

  return cells.map(({ child, cross, main }, index) => {
    const start = index === 0 ? crossStart : 0;
    const isLast = index === cells.length - 1;
    const end = isLast ? Math.max(remaining - start - cross, 0) : gapBetweenCells;
    remaining -= start + cross + end;
    return {
      type: 'FLOW_ITEM',
      child,
      dimension: { main: rowMain, cross: defined(start + cross + end) },
      childDimension: { main, cross: defined(cross) },
      padding: { main: mainPadding, cross: { start, end } },
      startsRow: index === 0,
    };
  });
};

/** A flattened block has no view of its own: its frames paint its background and its corners. */
const decorate = (rows: FlowItem[][], { backgroundColor, cornerRadius }: FrameLayout): void => {
  if (backgroundColor) {
    for (const item of rows.flat()) item.backgroundColor = backgroundColor;
  }
  if (!cornerRadius) return;
  const cornerItems = [
    ['topLeft', rows[0]?.[0]],
    ['topRight', rows[0]?.at(-1)],
    ['bottomLeft', rows.at(-1)?.[0]],
    ['bottomRight', rows.at(-1)?.at(-1)],
  ] as const;
  for (const [corner, item] of cornerItems) {
    if (item) item.borderRadius = { ...item.borderRadius, [corner]: cornerRadius[corner] };
  }
};

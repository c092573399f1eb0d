import type { ZMLColor } from 'lumtor-store-core';
import type { ReactNode } from 'react';
import type { CornerRadius, FlowLayout, PresentationalComponent } from '../document';

/** "UNDEFINED" wraps the content. */
export interface Dimension {
  type: 'DEFINED' | 'UNDEFINED';
  value: number;
}

/** The space that a component is given. */
export interface MeasuredSize {
  width: Dimension;
  height: Dimension;
}

export interface AxisDimensions {
  main: Dimension;
  cross: Dimension;
}

export interface AxisPadding {
  main: { start: number; end: number };
  cross: { start: number; end: number };
}

export interface ContentInset {
  top: number;
  right: number;
  bottom: number;
  left: number;
  /** Fills the top inset. */
  header?: ReactNode;
}

export const ContentInsetZero: ContentInset = { top: 0, right: 0, bottom: 0, left: 0 };

/** One cell of a flow: a frame around a component, or around the item of a flattened block. */
export interface FlowItem {
  type: 'FLOW_ITEM';
  child: PresentationalComponent | FlowItem;
  /** The cell, including its padding. */
  dimension: AxisDimensions;
  childDimension: AxisDimensions;
  padding: AxisPadding;
  /** The other items of a row follow its first one. In a horizontal flow a row is a column. */
  startsRow: boolean;
  backgroundColor?: ZMLColor;
  borderRadius?: CornerRadius;
}

export const defined = (value: number): Dimension => ({ type: 'DEFINED', value });

export const WRAP_CONTENT: Dimension = { type: 'UNDEFINED', value: 0 };

/** For a style's `width` or `height`. */
export const fixedSize = ({ type, value }: Dimension): number | undefined =>
  type === 'DEFINED' ? value : undefined;

export const getDimension = (
  { main, cross }: AxisDimensions,
  axis: FlowLayout['axis'],
): MeasuredSize =>
  axis === 'HORIZONTAL' ? { width: main, height: cross } : { width: cross, height: main };

type InnermostItem = FlowItem & { child: PresentationalComponent };

export const getInnermostItem = (item: FlowItem): InnermostItem =>
  item.child.type === 'FLOW_ITEM' ? getInnermostItem(item.child) : (item as InnermostItem);

export const getInnermostComponent = (item: FlowItem): PresentationalComponent =>
  getInnermostItem(item).child;

/** The main-axis distance between the edges of a cell and its component. */
export const getMainPadding = ({ child, padding }: FlowItem): AxisPadding['main'] => {
  if (child.type !== 'FLOW_ITEM') return padding.main;
  const inner = getMainPadding(child);
  return { start: padding.main.start + inner.start, end: padding.main.end + inner.end };
};

/** Expressions can yield anything, and a native view crashes on a length that is not a number. */
export const toNumber = (value: unknown): number | undefined =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

export const getBorderRadius = (corners?: CornerRadius) => ({
  borderTopLeftRadius: toNumber(corners?.topLeft),
  borderTopRightRadius: toNumber(corners?.topRight),
  borderBottomLeftRadius: toNumber(corners?.bottomLeft),
  borderBottomRightRadius: toNumber(corners?.bottomRight),
});

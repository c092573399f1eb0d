/*
 * Type guards that recognise expression objects and selling unit tiles by their discriminating
 * fields alone; the rest of the object stays unchecked.
 */
import { isRecord } from 'lumtor-store-core';
import type {
  PageComponent,
  PageExpression,
  PageZMLComponent,
  SellingUnitTileContent,
} from './PageComponent';

export const isExpression = (value: unknown): value is PageExpression =>
  isRecord(value) && typeof value.expression === 'string';

export const isSellingUnitTile = (
  component: PageComponent,
): component is PageZMLComponent & { content: SellingUnitTileContent } =>
  component.type === 'ZML' && component.content?.type === 'SELLING_UNIT_TILE';

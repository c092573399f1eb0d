import { isRecord } from 'lumtor-store-core';
import type {
  PageComponent,
  PageExpression,
  PageZMLComponent,
  PresentationalComponent,
  SellingUnitTileContent,
} from './PageComponent';

export const isExpression = (value: unknown): value is PageExpression =>
  isRecord(value) && typeof value.expression === 'string';

export const isPresentationalComponent = (value: unknown): value is PresentationalComponent =>
  isRecord(value) && (value.type === 'ZML' || value.type === 'BLOCK');

export const isSellingUnitTile = (
  component: PageComponent,
): component is PageZMLComponent & { content: SellingUnitTileContent } =>
  component.type === 'ZML' && component.content?.type === 'SELLING_UNIT_TILE';

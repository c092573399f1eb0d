export { emptyPageComponent } from './emptyPageComponent';
export type * from './PageComponent';
export type * from './PageDocument';
export { isExpression, isSellingUnitTile } from './predicates';
export { AnalyticsContextsSchema, PageComponentSchema, PageDocumentSchema } from './schemas';

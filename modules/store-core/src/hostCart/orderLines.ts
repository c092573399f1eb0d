import { DecoratorType } from './decorators';
import type { LegacyOrderArticle, LegacyOrderLine } from './LegacyCart';

export const isOrderArticleAvailable = ({ decorators }: LegacyOrderArticle): boolean =>
  !decorators?.some(({ type }) => type === DecoratorType.Unavailable);

export const getOrderArticleQuantity = ({ decorators }: LegacyOrderArticle): number =>
  decorators?.find((decorator) => decorator.type === DecoratorType.Quantity)?.quantity ?? 0;

/** A line is available if all its articles are. Some hosts omit `items`. */
export const isOrderlineAvailable = ({ items }: Partial<LegacyOrderLine>): boolean =>
  (items ?? []).every(isOrderArticleAvailable);

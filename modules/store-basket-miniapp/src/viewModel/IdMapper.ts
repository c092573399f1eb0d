/**
 * Counts how often an article's order line was deleted. The count is part of the row's key, so
 * that the same article gets a fresh row instead of the one that was swiped away.
 */
export class IdMapper {
  private static instance?: IdMapper;

  static getInstance(): IdMapper {
    IdMapper.instance ??= new IdMapper();
    return IdMapper.instance;
  }

  private readonly orderlineIdToArticleId = new Map<string, string>();
  private readonly numberOfRemovalsByArticleId = new Map<string, number>();

  link(orderLineId: string, articleId: string): void {
    this.orderlineIdToArticleId.set(orderLineId, articleId);
  }

  onRemoveOrderline(orderLineId: string): void {
    const articleId = this.orderlineIdToArticleId.get(orderLineId);
    if (articleId === undefined) return;
    this.numberOfRemovalsByArticleId.set(articleId, this.numberOfRemovedTimes(articleId) + 1);
  }

  numberOfRemovedTimes(articleId: string): number {
    return this.numberOfRemovalsByArticleId.get(articleId) ?? 0;
  }
}

import {
  ArticleIssueRefundReason,
  mapBundleOrderlineToViewModel,
  mapOrderlineToViewModel,
  type OrderlineViewModel,
} from 'lumtor-store-basket';
import { getOrderArticleQuantity } from 'lumtor-store-core';
import {
  type ArticleFeedbackClassification,
  countedOrderLines,
  type Delivery,
  IssueType,
  recordedIssues,
} from '../repositories';

/** `quantity` is what can be reported: the delivered units less the persisted reports. */
export interface ReportableArticle extends OrderlineViewModel {
  /** `quantity` less the local reports. Like `quantity`, it can be 0 or negative. */
  remainingQuantity: number;
}

export interface ArticleIssueReport {
  /** Local; never sent to the server. */
  id: string;
  /** As it was when the report was made. */
  article: ReportableArticle;
  issueType: IssueType;
  quantity: number;
  classificationIssues: ArticleFeedbackClassification[];
  customIssue: string;
  /** The local URIs of the photos. */
  imageIds: string[];
  /** The server already knows of this issue. Other reports are "local". */
  persisted?: boolean;
}

export enum ArticleIssueSelectionItemType {
  Orderline = 'ORDERLINE',
  IssueReport = 'REPORT',
}

export type ArticleIssueSelectionItem =
  | { type: ArticleIssueSelectionItemType.Orderline; id: string; data: ReportableArticle }
  | { type: ArticleIssueSelectionItemType.IssueReport; id: string; data: ArticleIssueReport };

export const createReport = (
  fields: Pick<ArticleIssueReport, 'article' | 'id' | 'issueType' | 'persisted' | 'quantity'>,
): ArticleIssueReport => ({ classificationIssues: [], customIssue: '', imageIds: [], ...fields });

export const isLocalMissingReport = ({ issueType, persisted }: ArticleIssueReport): boolean =>
  !persisted && issueType === IssueType.Missing;

const add = (quantities: Map<string, number>, articleId: string, quantity: number) =>
  quantities.set(articleId, (quantities.get(articleId) ?? 0) + quantity);

/**
 * By article id. `map` has the reportable quantities, `remainingQuantityMap` the quantities in
 * local reports.
 */
const groupQuantityPerArticleId = (delivery: Delivery, reports: readonly ArticleIssueReport[]) => {
  const map = new Map<string, number>();
  const remainingQuantityMap = new Map<string, number>();
  for (const article of countedOrderLines(delivery).flatMap(({ items }) => items)) {
    add(map, article.id, getOrderArticleQuantity(article));
  }
  for (const { article, persisted, quantity } of reports) {
    if (!persisted) add(remainingQuantityMap, article.articleId, quantity);
    else if (map.has(article.articleId)) add(map, article.articleId, -quantity);
  }
  return { map, remainingQuantityMap };
};

const trimOrderlineViewModel = (
  viewModel: OrderlineViewModel,
  remainingQuantity: number,
  quantity = viewModel.quantity,
): ReportableArticle => ({
  ...viewModel,
  price: undefined,
  originalPrice: undefined,
  promotionLabel: undefined,
  quantity,
  remainingQuantity,
});

/** One per article. An article in several lines is listed at its last position. */
const buildArticles = (delivery: Delivery, reports: readonly ArticleIssueReport[]) => {
  const { map, remainingQuantityMap } = groupQuantityPerArticleId(delivery, reports);
  const viewModels = countedOrderLines(delivery).flatMap((line) =>
    line.items.length === 1
      ? [mapOrderlineToViewModel(line)]
      : mapBundleOrderlineToViewModel(line).orderLineViewModels,
  );
  const articles = new Map<string, ReportableArticle>();
  for (const viewModel of viewModels) {
    const { articleId } = viewModel;
    const reportable = map.get(articleId) ?? 0;
    const remaining = reportable - (remainingQuantityMap.get(articleId) ?? 0);
    articles.delete(articleId);
    articles.set(articleId, trimOrderlineViewModel(viewModel, remaining, reportable));
  }
  return articles;
};

/** Each article's row, followed by a row for each of its reports. */
export const buildViewModels = (
  delivery: Delivery,
  reports: readonly ArticleIssueReport[],
): ArticleIssueSelectionItem[] =>
  [...buildArticles(delivery, reports)].flatMap(([articleId, article]) => [
    { type: ArticleIssueSelectionItemType.Orderline as const, id: articleId, data: article },
    ...reports
      .filter((report) => report.article.articleId === articleId)
      .map((data) => ({
        type: ArticleIssueSelectionItemType.IssueReport as const,
        id: data.id,
        data,
      })),
  ]);

const toIssueType = (reason: string): IssueType | undefined => {
  switch (reason) {
    case ArticleIssueRefundReason.ProductDamaged:
    case ArticleIssueRefundReason.ProductLowQuality:
      return IssueType.BadQuality;
    case ArticleIssueRefundReason.ProductAbsent:
      return IssueType.Missing;
    default:
      return undefined;
  }
};

/** Missing units of one article are merged into one report. */
export const buildPersistedReports = (delivery: Delivery): ArticleIssueReport[] => {
  const articles = buildArticles(delivery, []);
  const reports = new Map<string, ArticleIssueReport>();
  for (const [index, { articleId, quantity, reason }] of (
    recordedIssues(delivery) ?? []
  ).entries()) {
    const article = articles.get(articleId);
    const issueType = toIssueType(reason.type);
    if (!article || !issueType) continue;
    const id = `${articleId}-${issueType === IssueType.Missing ? issueType : index}`;
    const total = (reports.get(id)?.quantity ?? 0) + quantity;
    reports.set(id, createReport({ article, id, issueType, persisted: true, quantity: total }));
  }
  return [...reports.values()];
};

/**
 * The reports after a reload of the delivery. Issues that the server has recorded since are taken
 * off the local reports.
 */
export const updateReports = (
  reports: readonly ArticleIssueReport[],
  delivery: Delivery,
): { local: ArticleIssueReport[]; persisted: ArticleIssueReport[] } => {
  const keyOf = ({ article, issueType }: ArticleIssueReport) => `${issueType} ${article.articleId}`;
  const persisted = buildPersistedReports(delivery);
  const newlyRecorded = new Map<string, number>();
  for (const report of persisted) add(newlyRecorded, keyOf(report), report.quantity);
  for (const report of reports) {
    if (report.persisted) add(newlyRecorded, keyOf(report), -report.quantity);
  }

  const local = reports.flatMap((report) => {
    if (report.persisted) return [];
    const recorded = newlyRecorded.get(keyOf(report)) ?? 0;
    if (recorded <= 0) return [report];
    add(newlyRecorded, keyOf(report), -report.quantity);
    return report.quantity > recorded ? [{ ...report, quantity: report.quantity - recorded }] : [];
  });
  return { local, persisted };
};

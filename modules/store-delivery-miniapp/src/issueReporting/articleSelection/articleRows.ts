/*
 * Turns the selection items and the drafts into the rows of the list. `buildArticleRows` picks the
 * rule by issue type, and each item yields one row or none, in the order of the items. The
 * functions change nothing they are given; the drafts belong to the calling hook.
 */
import { IssueType } from '../../repositories';
import {
  type ArticleIssueSelectionItem,
  ArticleIssueSelectionItemType,
  isLocalMissingReport,
  type ReportableArticle,
} from '../viewModels';

/** Marked as missing on one screen, and not yet a report. */
interface MissingDraft {
  article: ReportableArticle;
  quantity: number;
}

/** By article id. */
export type MissingDrafts = Readonly<Record<string, MissingDraft>>;

export interface ArticleRow {
  id: string;
  item: ArticleIssueSelectionItem;
  /** The draft's quantity, or else that of the article's local missing reports. */
  missingQuantity: number;
  counterQuantity: number;
}

export const localMissingReports = (
  items: readonly ArticleIssueSelectionItem[],
  articleId: string,
) =>
  items.flatMap(({ data, type }) =>
    type === ArticleIssueSelectionItemType.IssueReport &&
    data.article.articleId === articleId &&
    isLocalMissingReport(data)
      ? [data]
      : [],
  );

const badQualityRows = (item: ArticleIssueSelectionItem): ArticleRow[] =>
  item.type === ArticleIssueSelectionItemType.Orderline && item.data.remainingQuantity > 0
    ? [{ id: item.id, item, missingQuantity: 0, counterQuantity: item.data.remainingQuantity }]
    : [];

/** Local missing reports show on their article's row; all other reports get a row of their own. */
const missingRows = (
  item: ArticleIssueSelectionItem,
  items: readonly ArticleIssueSelectionItem[],
  drafts: MissingDrafts,
): ArticleRow[] => {
  const { id } = item;
  if (item.type === ArticleIssueSelectionItemType.IssueReport) {
    if (isLocalMissingReport(item.data)) return [];
    return [{ id, item, missingQuantity: 0, counterQuantity: item.data.quantity }];
  }
  const { remainingQuantity } = item.data;
  // For order lines the item id is also the article id that keys the drafts. `Object.hasOwn` keeps
  // an id such as "constructor" from finding an inherited property.
  const draft = Object.hasOwn(drafts, id) ? drafts[id] : undefined;
  const reported = localMissingReports(items, id).reduce((sum, { quantity }) => sum + quantity, 0);
  const missingQuantity = draft?.quantity ?? reported;
  // An article whose units are all reported stays listed, so that its report can still be undone
  // from the row.
  if (remainingQuantity <= 0 && missingQuantity <= 0) return [];
  // Units in local reports are added back to the remaining ones. With 1 unit remaining and 2
  // reported, the row shows 2 missing and a counter of 3. Once the last unit is drafted, it shows
  // 1 missing and a counter of 1.
  const counterQuantity = remainingQuantity + (draft ? 0 : reported);
  return [{ id, item, missingQuantity, counterQuantity }];
};

export const buildArticleRows = (
  items: readonly ArticleIssueSelectionItem[],
  issueType: IssueType,
  drafts: MissingDrafts,
): ArticleRow[] =>
  items.flatMap((item) =>
    issueType === IssueType.Missing ? missingRows(item, items, drafts) : badQualityRows(item),
  );

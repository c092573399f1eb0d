import { useState } from 'react';
import { IssueType } from '../../repositories';
import type { ReportPayload } from '../issueReportingSlice';
import type { ArticleIssueSelectionItem, ReportableArticle } from '../viewModels';
import { buildArticleRows, localMissingReports, type MissingDrafts } from './articleRows';

/** Holds the articles that are marked as missing on one screen, and derives the rows from them. */
export const useArticleSelectionState = (
  items: readonly ArticleIssueSelectionItem[],
  issueType: IssueType,
  removeArticleIssueReport: (payload: ReportPayload) => void,
) => {
  const [drafts, setDrafts] = useState<MissingDrafts>({});
  const isMissingIssueTypeScreen = issueType === IssueType.Missing;

  const addMissingArticle = (article: ReportableArticle, quantity: number) =>
    setDrafts((current) => ({ ...current, [article.articleId]: { article, quantity } }));

  const removeMissingArticle = (articleId: string) =>
    setDrafts(({ [articleId]: _dropped, ...others }) => others);

  /** Also withdraws the article's local missing reports. */
  const undoMissingArticle = (articleId: string) => {
    // The bad-quality screen does not show missing reports, so it must not delete them.
    if (!isMissingIssueTypeScreen) return;
    removeMissingArticle(articleId);
    for (const report of localMissingReports(items, articleId)) {
      removeArticleIssueReport({ report });
    }
  };

  return {
    addMissingArticle,
    getCurrentMissingReports: () => Object.entries(drafts),
    isMissingIssueTypeScreen,
    removeMissingArticle,
    renderingItems: buildArticleRows(items, issueType, drafts),
    undoMissingArticle,
  };
};

/*
 * Builds the subtitles and accessibility props for rows that show articles and issue reports. Two
 * kinds of string pass through here, plain text and rich text with markup. Report texts start out
 * plain and are escaped by `inRed` before display, and the accessibility label turns rich text
 * back into plain.
 */
import type { OrderlineViewModel } from 'lumtor-store-basket';
import { type Translate, TranslationProviderImpl } from 'lumtor-store-core';
import { escapeMarkup, markupToPlainText, removeMarkdownTags } from 'lumtor-store-design-system';
import type { AccessibilityActionInfo, AccessibilityProps } from 'react-native';
import { IssueType } from '../repositories';
import {
  type ArticleIssueReport,
  type ArticleIssueSelectionItem,
  ArticleIssueSelectionItemType,
} from './viewModels';

/**
 * These functions run outside React and cannot use the localization hook. The provider is looked
 * up on each call, so it need not exist when the module is loaded.
 */
const translate: Translate = (...args) => TranslationProviderImpl.getInstance().translate(...args);

/** `text` may be the customer's own, and must not be parsed as markup. */
export const inRed = (text: string) => `#(RED1)${escapeMarkup(text)}#(RED1)`;

/** Plain text. */
export const getArticleIssueReportOverviewSubtitle = ({
  classificationIssues,
  customIssue,
  issueType,
}: ArticleIssueReport): string =>
  [customIssue, ...classificationIssues.map(({ label }) => label)].filter(Boolean).join(', ') ||
  translate(
    issueType === IssueType.Missing
      ? 'IssueReporting.IssuesOverview.AllMissing.COPY'
      : 'IssueReporting.IssuesOverview.BadQuality.COPY',
  );

/** Rich text. */
export const getArticleSelectionItemSubtitle = (
  item: ArticleIssueSelectionItem,
  missingQuantity: number,
): string => {
  // A report describes itself, so `missingQuantity` plays no part in its subtitle.
  if (item.type === ArticleIssueSelectionItemType.IssueReport) {
    return inRed(getArticleIssueReportOverviewSubtitle(item.data));
  }
  const { quantity, subtitle } = item.data;
  // With nothing missing, the article keeps its own subtitle and is not turned red.
  if (missingQuantity <= 0) return subtitle;
  // With 1 of 3 units missing the text names both numbers; with 3 of 3 it says that all are
  // missing.
  return inRed(
    missingQuantity < quantity
      ? translate('IssueReporting.IssuesOverview.Missing.COPY', `${missingQuantity}`, `${quantity}`)
      : translate('IssueReporting.IssuesOverview.AllMissing.COPY'),
  );
};

/**
 * For rows whose quantity can only be lowered or removed.
 */
export const decrementOnlyComponents: AccessibilityActionInfo[] = [{ name: 'decrement' }];
const stepperActions: AccessibilityActionInfo[] = [{ name: 'increment' }, { name: 'decrement' }];

/** `subtitleOverride` is rich text. */
export const resolveIssueReportingOrderLineAccessibilityProps = (
  { isQuantityMutable, isUnavailable, quantity, subtitle, title }: OrderlineViewModel,
  isAdjustable = true,
  subtitleOverride = '',
): AccessibilityProps => {
  const times = translate('Basket.EditBasket.OrderItemViewQuantity.Title.COPY', `${quantity}`);
  // The two sources need different cleaning: an override holds colour markup and escaped text,
  // whereas the article's own subtitle holds markdown tags.
  const details = subtitleOverride
    ? markupToPlainText(subtitleOverride)
    : removeMarkdownTags(subtitle);
  // An unavailable article gets only the decrement action, whether or not its quantity is mutable.
  // An available one gets both actions or none.
  const availableActions = isQuantityMutable ? stepperActions : [];
  return {
    accessible: true,
    accessibilityLabel: [`${times} ${removeMarkdownTags(title)}`, details]
      .filter(Boolean)
      .join(', '),
    accessibilityActions: isUnavailable ? decrementOnlyComponents : availableActions,
    accessibilityRole: isAdjustable ? 'adjustable' : 'text',
  };
};

/** The props of an `Orderline` that are the same wherever a reportable article is shown. */
export const articleProps = (article: OrderlineViewModel) => ({
  articleId: article.articleId,
  orderLineId: article.orderLineId,
  imageId: article.imageId,
  title: article.title,
  subtitle: article.subtitle,
  hasAlternatives: article.hasAlternatives,
  hasAdditionalInfoView: true,
});

/*
 * Renders one row of the article selection list: the order line with its counter and subtitle, and
 * an undo button beside it while units are marked as missing. Article rows pass presses to the
 * parent; report rows get no press handler. The undo button and the order line's own removal
 * callbacks all end in the same `undo`, which passes the article id up. The row keeps no
 * quantities itself; they arrive computed.
 */
import { Orderline } from 'lumtor-store-basket';
import { useLocalization } from 'lumtor-store-core';
import {
  Color,
  DimmingTouchable,
  Icon,
  useScreenReaderHiddenProps,
} from 'lumtor-store-design-system';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Separator } from '../../components/ListScreen';
import { hitSlopOf } from '../../components/layout';
import {
  articleProps,
  decrementOnlyComponents,
  getArticleSelectionItemSubtitle,
  resolveIssueReportingOrderLineAccessibilityProps,
} from '../rowTexts';
import { ArticleIssueSelectionItemType, type ReportableArticle } from '../viewModels';
import type { ArticleRow } from './articleRows';

interface Props extends Omit<ArticleRow, 'id'> {
  onPress: (article: ReportableArticle) => void;
  onUndo: (articleId: string) => void;
}

/**
 * Memoised, so a row can skip rendering when the list's other state changes. That relies on
 * `onPress` and `onUndo` keeping their identity between renders.
 */
export const OrderlineWithUndo = memo(function OrderlineWithUndo({
  counterQuantity,
  item,
  missingQuantity,
  onPress,
  onUndo,
}: Props) {
  const { l10n } = useLocalization();
  const hiddenProps = useScreenReaderHiddenProps();
  // Decides where the article is found: a report holds it in `data.article`, while for an order
  // line `data` is the article itself.
  const isReport = item.type === ArticleIssueSelectionItemType.IssueReport;
  const article = isReport ? item.data.article : item.data;
  const subtitle = getArticleSelectionItemSubtitle(item, missingQuantity);
  // Report rows and bad-quality rows arrive with a `missingQuantity` of 0 and so have no undo
  // button.
  const hasUndo = missingQuantity > 0;
  // Can also run on rows without the button, for instance through the "decrement" action on a
  // bad-quality row; `undoMissingArticle` ignores calls from that screen.
  const undo = () => onUndo(article.articleId);

  return (
    <>
      <View style={styles.row} testID={`ArticleSelection.Row.${item.id}`}>
        <View style={styles.orderline}>
          <Orderline
            {...articleProps(article)}
            {...resolveIssueReportingOrderLineAccessibilityProps(
              isReport ? { ...article, quantity: counterQuantity } : article,
              true,
              subtitle,
            )}
            accessibilityActions={decrementOnlyComponents}
            accessibilityHint={l10n(
              hasUndo
                ? 'IssueReporting.ArticleSelection.UndoMissingProduct.ACCESSIBILITY.HINT'
                : 'IssueReporting.ArticleSelection.AddMissingProduct.ACCESSIBILITY.HINT',
            )}
            counterColor={isReport || hasUndo ? Color.Red1 : undefined}
            counterIsMutable={article.isQuantityMutable}
            counterQuantity={counterQuantity}
            multilineSubtitle
            onCollapsedToZero={undo}
            onOrderlinePress={isReport ? undefined : () => onPress(article)}
            onRemoveGroup={undo}
            onRemoveQuantityButtonPress={undo}
            subtitle={subtitle}
          />
        </View>
        {/* Screen readers undo through the row's "decrement" action. */}
        {hasUndo && (
          <DimmingTouchable
            {...hiddenProps}
            accessibilityLabel={l10n('Generic.Action.Cancel.Value.COPY')}
            accessible={false}
            activeOpacity={0.5}
            hitSlop={hitSlopOf(8)}
            onPress={undo}
            style={styles.undo}
            testID="ArticleSelection.UndoButton"
          >
            <Icon iconKey="share" style={styles.undoIcon} />
          </DimmingTouchable>
        )}
      </View>
      <Separator />
    </>
  );
});

/**
 * The order line fills the row and gives up width when the undo button appears: 24 for the icon
 * plus margins of 8 and 20, so 52 in all.
 */
const styles = StyleSheet.create({
  orderline: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row' },
  undo: { height: 24, justifyContent: 'center', marginLeft: 8, marginRight: 20 },
  // The asset points forwards.
  undoIcon: { height: 19, tintColor: Color.Grey4, transform: [{ scaleX: -1 }], width: 24 },
});

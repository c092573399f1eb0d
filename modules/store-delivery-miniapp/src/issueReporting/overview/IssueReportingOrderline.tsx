/*
 * Draws one issue report as an order line, with a strip of photos below it when the issue is bad
 * quality. The row keeps no state: each action calls the parent with the report, and the parent
 * removes it, opens the camera or asks before deleting a photo. The line and its strip form one
 * element that is handed to `useSwipeable`, so both move together.
 */
import { Orderline, useSwipeable } from 'lumtor-store-basket';
import { useLocalization } from 'lumtor-store-core';
import {
  Color,
  DimmingTouchable,
  Icon,
  Image,
  useAccessibilitySettings,
} from 'lumtor-store-design-system';
import { memo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { hitSlopOf } from '../../components/layout';
import { IssueType } from '../../repositories';
import {
  articleProps,
  decrementOnlyComponents,
  getArticleIssueReportOverviewSubtitle,
  inRed,
  resolveIssueReportingOrderLineAccessibilityProps,
} from '../rowTexts';
import type { ArticleIssueReport } from '../viewModels';

interface PhotoStripProps {
  /**
   * Each id is the URI of a photo, as stored by the camera screen, and is used directly as the
   * image source.
   */
  imageIds: readonly string[];
  onAdd: () => void;
  onRemove: (imageId: string) => void;
}

/**
 * Shared by the photo tiles and the add tile. The extra touch area of 12 matches the 12 by which a
 * delete badge sticks out of its tile, so a press on the badge still counts.
 */
const tileProps = { activeOpacity: 0.5, hitSlop: hitSlopOf(12) };

/**
 * The whole tile deletes its photo, not just the badge. Without photos only the add tile is left.
 */
const PhotoStrip = ({ imageIds, onAdd, onRemove }: PhotoStripProps) => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.strip}>
      {imageIds.map((uri, index) => (
        <DimmingTouchable
          {...tileProps}
          accessibilityHint={l10n('IssueReporting.IssuesOverview.DeleteImage.ACCESSIBILITY.HINT')}
          accessibilityLabel={l10n('IssueReporting.IssuesOverview.DeleteImage.ACCESSIBILITY.LABEL')}
          // react-native-web maps "imagebutton" to no role at all.
          accessibilityRole={Platform.OS === 'web' ? 'button' : 'imagebutton'}
          // biome-ignore lint/suspicious/noArrayIndexKey: one photo can be attached twice
          key={`${index} ${uri}`}
          onPress={() => onRemove(uri)}
        >
          <Image imageConfiguration={{ source: { uri } }} style={styles.tile} />
          <View style={styles.badge}>
            <Icon iconKey="close" style={styles.badgeIcon} />
          </View>
        </DimmingTouchable>
      ))}
      <DimmingTouchable
        {...tileProps}
        accessibilityHint={l10n('IssueReporting.IssuesOverview.AddAnotherImage.ACCESSIBILITY.HINT')}
        accessibilityLabel={l10n(
          'IssueReporting.IssuesOverview.AddAnotherImage.ACCESSIBILITY.LABEL',
        )}
        onPress={onAdd}
        style={[styles.tile, styles.addTile]}
      >
        <Icon iconKey="addPicture" style={styles.addIcon} />
      </DimmingTouchable>
    </View>
  );
};

/**
 * The callbacks take the report as an argument, so the parent can give the same functions to each
 * row and `memo` can skip the rows whose report is unchanged.
 */
interface Props {
  report: ArticleIssueReport;
  onAddNewImage: (report: ArticleIssueReport) => void;
  onRemove: (report: ArticleIssueReport) => void;
  onRemoveImage: (report: ArticleIssueReport, imageId: string) => void;
}

/** A report and its photos, which are swiped away together. Minus removes the whole report. */
export const IssueReportingOrderline = memo(function IssueReportingOrderline({
  onAddNewImage,
  onRemove,
  onRemoveImage,
  report,
}: Props) {
  const { l10n } = useLocalization();
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  const { article, imageIds, issueType, quantity } = report;
  // Rich text, used twice: as the visible subtitle, and for the accessibility label, where the
  // markup is stripped again.
  const subtitle = inRed(getArticleIssueReportOverviewSubtitle(report));
  // Shared by the counter reaching zero, the group removal, the remove button and the swipe, so
  // they all end in the same call to the parent.
  const remove = () => onRemove(report);

  // The order of the props matters, as later ones win. The report's subtitle replaces that of the
  // article, and the decrement-only actions replace the resolved ones, because a report cannot be
  // raised from here. The report's quantity also overrides the article's, so a report on 1 of 3
  // units is read out as 1.
  const row = (
    <View testID="IssuesOverview.Report">
      <Orderline
        {...articleProps(article)}
        {...resolveIssueReportingOrderLineAccessibilityProps(
          { ...article, quantity },
          true,
          subtitle,
        )}
        accessibilityActions={decrementOnlyComponents}
        accessibilityHint={l10n('IssueReporting.Generic.Action.RemoveSwipe.ACCESSIBILITY.HINT')}
        counterColor={Color.Red1}
        counterIsMutable={article.isQuantityMutable}
        counterQuantity={quantity}
        multilineSubtitle
        onCollapsedToZero={remove}
        onRemoveGroup={remove}
        onRemoveQuantityButtonPress={remove}
        subtitle={subtitle}
      />
      {issueType === IssueType.BadQuality && (
        <PhotoStrip
          imageIds={imageIds}
          onAdd={() => onAddNewImage(report)}
          onRemove={(imageId) => onRemoveImage(report, imageId)}
        />
      )}
    </View>
  );

  // The fifth argument is false while a screen reader is on. The row then still has its decrement
  // accessibility action.
  return useSwipeable(article.orderLineId, false, remove, undefined, !isScreenReaderEnabled, row);
});

/**
 * The badge is 14 plus twice 6, so 26 wide, and its radius of 13 makes it a circle. It overhangs
 * its tile by 12, which leaves 8 of the gap of 20 before the next tile.
 */
const styles = StyleSheet.create({
  addIcon: { height: 32, tintColor: Color.Grey4, width: 32 },
  addTile: { alignItems: 'center', backgroundColor: Color.Grey1, justifyContent: 'center' },
  badge: {
    backgroundColor: Color.Grey1,
    borderRadius: 13,
    padding: 6,
    position: 'absolute',
    right: -12,
    top: -12,
  },
  badgeIcon: { height: 14, width: 14 },
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 20,
    paddingBottom: 16,
    paddingHorizontal: 16,
    paddingTop: 10,
  },
  tile: { borderRadius: 6, height: 56, width: 56 },
});

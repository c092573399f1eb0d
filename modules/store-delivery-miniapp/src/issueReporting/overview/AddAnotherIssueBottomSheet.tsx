/*
 * Renders a bottom sheet with two rows, one for a product of bad quality and one for a missing
 * product. The sheet keeps no state of its own: its owner controls `show` and gets a callback for
 * a dismissal or a chosen row. Choosing a row does not close the sheet from here, so the owner has
 * to lower `show` in that callback as well.
 */
import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Color,
  DimmingTouchable,
  Icon,
  ToggleBottomSheet,
} from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';
import { Separator } from '../../components/ListScreen';
import { hitSlopOf } from '../../components/layout';
import { SheetHeader } from '../../components/SheetHeader';

interface OptionProps {
  iconKey: 'close' | 'warning';
  title: string;
  onPress: () => void;
}

/**
 * The accessibility hint is the same for both rows, so only the title and the icon tell them
 * apart.
 */
const Option = ({ iconKey, onPress, title }: OptionProps) => {
  const { l10n } = useLocalization();
  return (
    <DimmingTouchable
      accessibilityHint={l10n(
        'IssueReporting.IssuesOverview.AnotherIssueBottomSheet.Button.ACCESSIBILITY.HINT',
      )}
      activeOpacity={0.5}
      hitSlop={hitSlopOf(8)}
      onPress={onPress}
      style={styles.option}
    >
      <Icon iconKey={iconKey} style={styles.icon} />
      <Body1 style={styles.title}>{title}</Body1>
      <Icon iconKey="rightChevron" style={styles.chevron} />
    </DimmingTouchable>
  );
};

interface Props {
  show: boolean;
  onBadQualityOptionPress: () => void;
  onDismiss: () => void;
  onMissingOptionPress: () => void;
}

export const AddAnotherIssueBottomSheet = ({
  onBadQualityOptionPress,
  onDismiss,
  onMissingOptionPress,
  show,
}: Props) => {
  const { l10n } = useLocalization();
  // Serves both as the visible header and as the accessibility label of the whole sheet.
  const title = l10n('IssueReporting.IssuesOverview.AnotherIssueBottomSheet.Header.COPY');
  const renderContent = () => (
    <>
      <SheetHeader title={title} />
      <Option
        iconKey="warning"
        onPress={onBadQualityOptionPress}
        title={l10n('IssueReporting.Choices.ProductIssueTitle.COPY')}
      />
      <Separator />
      <Option
        iconKey="close"
        onPress={onMissingOptionPress}
        title={l10n('IssueReporting.Choices.ProductMissingTitle.COPY')}
      />
    </>
  );
  return (
    <ToggleBottomSheet
      accessibilityLabel={title}
      onDismiss={onDismiss}
      renderContent={renderContent}
      show={show}
    />
  );
};

/**
 * `title` takes all the width left over, which pushes the chevron to the right edge.
 */
const styles = StyleSheet.create({
  chevron: { height: 14, width: 14 },
  icon: { height: 24, tintColor: Color.Grey5, width: 24 },
  option: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 10,
    marginHorizontal: 16,
    paddingVertical: 18,
  },
  title: { flex: 1 },
});

/*
 * Draws the headers of the basket list and the line that separates its rows. The components keep
 * no state: texts and press handlers come in as props, and the caller decides where a press leads.
 * The heights of the group rows and of the separator come from `itemHeights`, so they are changed
 * there and not in the styles below.
 */
import {
  Body1,
  Body2,
  Caption1,
  Color,
  DimmingTouchable,
  Header4,
  Headline1,
  Image,
  imageSource,
  Subtitle2,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import type { GroupHeaderViewModel } from '../../viewModel/BasketViewModel';
import { GroupHeaderHeight, SEPARATOR_HEIGHT } from '../itemHeights';

/**
 * Serves as both the requested and the drawn size of the picture. With the title row's padding of
 * 12 and 13, it needs 97 points of height.
 */
const IMAGE_SIZE = 72;
/**
 * Widens the touch area by 10 points on each side, which makes the group button of 23 points 43
 * high to the touch.
 */
const buttonHitSlop = { bottom: 10, left: 10, right: 10, top: 10 };

export const Separator = () => <View style={styles.separator} />;

export const HeaderTitle = ({ title }: { title: string }) => (
  <Header4 accessibilityRole="header" style={styles.headerTitle}>
    {title}
  </Header4>
);

interface HeaderSectionProps {
  title?: string;
  subtitle?: string;
  /** The button's label. */
  button?: string;
  /**
   * Has no effect without a label in `button`, since no button is drawn then.
   */
  onButtonPress?: () => void;
}

/**
 * `!!` turns an empty string into `false`, because React Native can fail on a bare string outside
 * a text component. The separator is drawn in any case.
 */
export const HeaderSection = ({ button, onButtonPress, subtitle, title }: HeaderSectionProps) => (
  <>
    <View style={[styles.row, styles.section]}>
      <View style={styles.sectionTexts}>
        {!!title && (
          <Headline1 accessibilityRole="header" style={styles.sectionTitle}>
            {title}
          </Headline1>
        )}
        {!!subtitle && <Body2>{subtitle}</Body2>}
      </View>
      {!!button && (
        <DimmingTouchable hitSlop={buttonHitSlop} onPress={onButtonPress} style={styles.button}>
          <Caption1>{button}</Caption1>
        </DimmingTouchable>
      )}
    </View>
    <Separator />
  </>
);

/**
 * Draws up to two rows of fixed height, the picture with the title and the subtitle with the
 * button. A `preTitle` opens no row by itself and shows only above a title.
 */
export const GroupHeader = (props: GroupHeaderViewModel & { onButtonPress: () => void }) => {
  const { buttonTitle, imageId, onButtonPress, preTitle, subtitle, title } = props;
  const hasTitleRow = Boolean(imageId || title);
  // A button is enough for this row. The subtitle element is then rendered without text, and its
  // `flex: 1` still pushes the button to the right.
  const hasSubtitleRow = Boolean(subtitle || buttonTitle);
  // Returning here leaves out the separator too, so a header without content takes no space.
  if (!hasTitleRow && !hasSubtitleRow) return null;

  return (
    <>
      {hasTitleRow && (
        <View style={[styles.row, styles.groupTitleRow]}>
          {!!imageId && (
            <Image
              imageConfiguration={{
                resizeMode: 'cover',
                source: imageSource({
                  source: { id: imageId },
                  width: IMAGE_SIZE,
                  height: IMAGE_SIZE,
                }),
              }}
              style={styles.groupImage}
            />
          )}
          {!!title && (
            <View style={styles.groupTexts}>
              {!!preTitle && (
                <Caption1 numberOfLines={1} style={styles.preTitle}>
                  {preTitle}
                </Caption1>
              )}
              <Body1 accessibilityRole="header" numberOfLines={2}>
                {title}
              </Body1>
            </View>
          )}
        </View>
      )}
      {hasSubtitleRow && (
        <View style={[styles.row, styles.groupSubtitleRow]}>
          <Subtitle2 numberOfLines={1} style={styles.groupSubtitle}>
            {subtitle}
          </Subtitle2>
          {!!buttonTitle && (
            <DimmingTouchable
              hitSlop={buttonHitSlop}
              onPress={onButtonPress}
              style={[styles.button, styles.groupButton]}
            >
              <Caption1 style={styles.groupButtonTitle}>{buttonTitle}</Caption1>
            </DimmingTouchable>
          )}
        </View>
      )}
      <Separator />
    </>
  );
};

/**
 * The group rows can't grow with their content, which is why their texts have a limit of one or
 * two lines. `flexShrink` on `groupTexts` makes a long title wrap beside the picture instead of
 * running past the row's edge.
 */
const styles = StyleSheet.create({
  button: {
    backgroundColor: Color.Grey1,
    borderRadius: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  groupButton: {
    backgroundColor: Color.BasicGreen,
    height: 23,
    justifyContent: 'center',
    marginRight: 12,
  },
  groupButtonTitle: { color: Color.White },
  groupImage: { borderRadius: 8, height: IMAGE_SIZE, width: IMAGE_SIZE },
  groupSubtitle: { flex: 1, marginLeft: 16 },
  groupSubtitleRow: {
    gap: 8,
    height: GroupHeaderHeight.Subtitle,
    paddingBottom: 13.5,
    paddingTop: 12.5,
  },
  groupTexts: { flexShrink: 1, marginLeft: 12 },
  groupTitleRow: {
    backgroundColor: Color.Grey1,
    height: GroupHeaderHeight.Title,
    paddingBottom: 13,
    paddingLeft: 16,
    paddingRight: 12,
    paddingTop: 12,
  },
  headerTitle: { paddingBottom: 8, paddingHorizontal: 16, paddingTop: 16 },
  preTitle: { color: Color.Grey4 },
  row: { alignItems: 'center', flexDirection: 'row' },
  section: { gap: 8, marginTop: 10, paddingHorizontal: 16, paddingVertical: 12 },
  sectionTexts: { flex: 1, gap: 2 },
  sectionTitle: { fontSize: 18 },
  separator: { backgroundColor: Color.Grey1, height: SEPARATOR_HEIGHT, marginHorizontal: 8 },
});

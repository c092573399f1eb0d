/*
 * Draws the promotion card: a header with an optional label and a close button, a description, the
 * row of product blocks and the button area. It keeps no state of its own. The promotion data
 * flows down into the parts, and presses go back up through the two callbacks.
 */
import { PromoLabel } from 'lumtor-store-basket';
import { PromoType, useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Color,
  DimmingTouchable,
  draggableRef,
  Icon,
  Pressable,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { type BundleCloudData, isPromotionComplete } from '../bundleCloudData';
import { ButtonArea } from './ButtonArea';
import { KeyVisual } from './KeyVisual';
import { CLOUD_WIDTH } from './layout';

interface CloudCardProps {
  data: BundleCloudData;
  /**
   * Folds the button area away, except when the promotion is complete. The rest of the card stays
   * as it is.
   */
  areDetailsHidden: boolean;
  /**
   * Called without arguments; the press event is not passed on.
   */
  onClose: () => void;
  /**
   * Runs for a press on the card's surface as well as for one on the promotion button.
   */
  onPress: () => void;
}

/**
 * Adds 8 on each side of the 24 by 24 close button, for a touch target of at most 40 by 40.
 */
const closeHitSlop = { bottom: 8, left: 8, right: 8, top: 8 };

/**
 * Only the Bundle type shows its description. The `!!` turns a missing or empty text into false,
 * which React renders as nothing, whereas a bare string directly inside a View is an error in
 * React Native.
 */
export const CloudCard = ({ areDetailsHidden, data, onClose, onPress }: CloudCardProps) => {
  const { l10n } = useLocalization();
  return (
    // Screen readers and keyboards reach the two buttons inside instead.
    <Pressable
      accessible={false}
      onPress={onPress}
      ref={draggableRef}
      style={styles.card}
      tabIndex={-1}
    >
      <View style={styles.header}>
        <View style={styles.label}>
          {!!data.label && <PromoLabel testID="BundleCloud.PromoLabel" text={data.label} />}
        </View>
        <DimmingTouchable
          accessibilityHint={l10n('Generic.Action.CloseScreen.ACCESSIBILITY.HINT')}
          accessibilityLabel={l10n('Generic.Action.CloseScreen.ACCESSIBILITY.LABEL')}
          hitSlop={closeHitSlop}
          onPress={() => onClose()}
          style={styles.closeButton}
          testID="BundleCloud.CloseButton"
        >
          <Icon iconKey="cancel" style={styles.closeIcon} />
        </DimmingTouchable>
      </View>
      {data.type === PromoType.Bundle && !!data.description && (
        <Body1 numberOfLines={1} style={styles.description} testID="BundleCloud.PromoDescription">
          {data.description}
        </Body1>
      )}
      <KeyVisual productBlocks={data.promoProductBlocks} />
      <ButtonArea
        areDetailsHidden={areDetailsHidden}
        buttonTitle={data.button?.text}
        completedSavings={data.completedSavings}
        isPromotionCompleted={isPromotionComplete(data)}
        onPress={onPress}
      />
    </Pressable>
  );
};

/**
 * The card may be narrower than `CLOUD_WIDTH`. In the header, `flexShrink` makes a long label give
 * way to the close button, whose 24 less 2 of padding on each side leaves the icon's 20.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: Color.White,
    borderRadius: 12,
    boxShadow: '0 4px 20px rgba(0, 0, 0, 0.12)',
    maxWidth: CLOUD_WIDTH,
    padding: 8,
  },
  closeButton: { height: 24, padding: 2, width: 24 },
  closeIcon: { height: 20, width: 20 },
  description: { color: Color.Grey3 },
  header: { alignItems: 'center', flexDirection: 'row', gap: 8, justifyContent: 'space-between' },
  label: { flexShrink: 1 },
});

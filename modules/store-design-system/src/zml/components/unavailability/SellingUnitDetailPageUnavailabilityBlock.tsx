/*
 * Tells the user on a product's page that the product is unavailable, with a fixed heading, the
 * explanation from the status, and a button for alternatives if there are any. When the block
 * mounts, it moves screen reader focus to the heading, so the news is read out first.
 */
import { type UnavailableStatus, useLocalization } from 'lumtor-store-core';
import { useEffect } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import { FilledButton } from '../../../buttons';
import { Icon } from '../../../layout';
import { useAccessibilityFocus } from '../../../screenHooks';
import { Body1, Color, Subtitle1 } from '../../../theme';

interface Props {
  /**
   * Colours the heading's text and the background of the badge, whose icon stays white.
   */
  color?: string;
  /**
   * Only `label` and `replacements` are used. If `replacements` is undefined it counts as an empty
   * list, which hides the button.
   */
  unavailabilityStatus: UnavailableStatus;
  onAlternativesPress: () => void;
}

export const SellingUnitDetailPageUnavailabilityBlock = ({
  color,
  onAlternativesPress,
  unavailabilityStatus: { label, replacements = [] },
}: Props) => {
  const { l10n } = useLocalization();
  // Focus the heading: a container that is not `accessible` cannot take screen reader focus.
  const [heading, focusHeading] = useAccessibilityFocus<Text>();
  // Effects run after the heading has mounted, so its ref is set by then. The effect runs again
  // only if `focusHeading` changes identity.
  useEffect(focusHeading, [focusHeading]);

  return (
    <View style={styles.container}>
      <View style={styles.heading}>
        <View style={[styles.badge, { backgroundColor: color }]}>
          <Icon iconKey="info" style={styles.icon} />
        </View>
        <Subtitle1 ref={heading} style={{ color }} testID="PDP.Unavailability.ShortExplanation">
          {l10n('ProductDetailsPage.UnavailabilityInformation.TemporarilyUnavailable.Title.COPY')}
        </Subtitle1>
      </View>
      <Body1 style={styles.description} testID="PDP.Unavailability.LongExplanation">
        {label}
      </Body1>
      {replacements.length > 0 && (
        <FilledButton
          borderRadius={8}
          fillColor={Color.Green1}
          height={30}
          onPress={onAlternativesPress}
          paddingHorizontal={12}
          testID="PDP.Unavailability.AlternativesButton"
          title={l10n(
            'ProductDetailsPage.UnavailabilityInformation.Alternatives.ShowAlternativesButton.Title.COPY',
          )}
        />
      )}
    </View>
  );
};

/**
 * The badge takes its size from its content: a 14 point icon with 1 point of padding on each side
 * makes a 16 point square.
 */
const styles = StyleSheet.create({
  badge: { borderRadius: 6, padding: 1 },
  container: {
    alignItems: 'flex-start',
    borderColor: Color.Grey2,
    borderRadius: 8,
    borderWidth: 1,
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  description: { color: Color.Grey5 },
  heading: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  icon: { height: 14, tintColor: Color.White, width: 14 },
});

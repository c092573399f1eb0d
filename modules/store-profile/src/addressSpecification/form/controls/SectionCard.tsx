import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Color,
  colorWithOpacity,
  DimmingTouchable,
  FilledButtonWithAffixes,
  FontWeight,
  ScreenFooter,
  Subtitle1,
  useAccessibilityFocus,
} from 'lumtor-store-design-system';
import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';

interface SectionCardProps extends PropsWithChildren {
  title?: string;
  subtitle?: string;
  /** Expanded, or collapsed to one line of text. */
  isActive?: boolean;
  /** Replaces `title` while collapsed. */
  inactiveTitle?: string;
  isSubmitting?: boolean;
  isPressable?: boolean;
  isShadowVisible?: boolean;
  testID?: string;
  /** Shows Save. */
  onPrimaryButtonPress?: () => void;
  /** Shows Skip. */
  onSecondaryButtonPress?: () => void;
  /** Only called while collapsed and pressable. */
  onCardPress?: () => void;
}

const Heading = ({ subtitle, title }: Pick<SectionCardProps, 'subtitle' | 'title'>) => {
  // The control that led here has just unmounted, so the focus would otherwise be lost.
  const [heading, focusHeading] = useAccessibilityFocus<View>();
  useEffect(focusHeading, [focusHeading]);

  return (
    <View accessibilityRole="header" accessible ref={heading} style={styles.heading}>
      {!!title && <Subtitle1 testID={TestIDs.SectionCard.Title}>{title}</Subtitle1>}
      {!!subtitle && (
        <Body1 style={styles.muted} testID={TestIDs.SectionCard.Subtitle}>
          {subtitle}
        </Body1>
      )}
    </View>
  );
};

const buttonProps = {
  accessibilityRole: 'button' as const,
  borderRadius: 8,
  height: 40,
  paddingHorizontal: 16,
  textAttributes: { color: Color.Grey5, size: 16, weight: FontWeight.Medium },
};

export const SectionCard = ({
  children,
  inactiveTitle,
  isActive = true,
  isPressable,
  isShadowVisible = true,
  isSubmitting,
  onCardPress,
  onPrimaryButtonPress,
  onSecondaryButtonPress,
  subtitle,
  testID,
  title,
}: SectionCardProps) => {
  const { l10n } = useLocalization();
  const cardStyle = [styles.card, isShadowVisible && styles.shadow];

  if (!isActive) {
    const onPress = isPressable ? onCardPress : undefined;
    const card = (
      <View style={cardStyle} testID={testID}>
        <Body1
          style={onPress ? styles.pressable : styles.muted}
          testID={TestIDs.SectionCard.InactiveTitle}
        >
          {inactiveTitle ?? title}
        </Body1>
      </View>
    );
    return onPress ? <DimmingTouchable onPress={() => onPress()}>{card}</DimmingTouchable> : card;
  }

  return (
    <View style={cardStyle} testID={testID}>
      {!!(title || subtitle) && <Heading subtitle={subtitle} title={title} />}
      {children}
      {(onPrimaryButtonPress || onSecondaryButtonPress) && (
        <ScreenFooter style={styles.buttons}>
          {onSecondaryButtonPress && (
            <FilledButtonWithAffixes
              {...buttonProps}
              fillColor="transparent"
              onPress={() => onSecondaryButtonPress()}
              testID={TestIDs.SectionCard.SkipButton}
              title={l10n('Generic.Action.SkipButton.Value.COPY')}
            />
          )}
          {onPrimaryButtonPress && (
            <FilledButtonWithAffixes
              {...buttonProps}
              accessibilityHint={l10n('Generic.Action.Save.ACCESSIBILITY.HINT')}
              accessibilityLabel={l10n('Generic.Action.SaveButton.Value.COPY')}
              borderColor={Color.Grey2}
              borderWidth={1}
              fillColor={Color.Grey1}
              isLoading={isSubmitting}
              loadingIndicatorColor={Color.Grey5}
              onPress={() => onPrimaryButtonPress()}
              testID={TestIDs.SectionCard.SaveButton}
              title={l10n('Generic.Action.SaveButton.Value.COPY')}
            />
          )}
        </ScreenFooter>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, justifyContent: 'flex-end' },
  card: { backgroundColor: Color.White, borderRadius: 16, gap: 16, padding: 16 },
  heading: { gap: 2 },
  muted: { color: Color.Grey3 },
  pressable: { color: Color.Grey5 },
  shadow: { boxShadow: `0 2px 8px ${colorWithOpacity(Color.Black, 0.1)}` },
});

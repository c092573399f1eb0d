/*
 * Lets the customer pick one of the offered resolutions and confirm it. Pressing an option only
 * marks it in local state; the confirm button passes the marked one to `onSelect`. Options are
 * plain strings, so one without an entry in `looks` can still be shown and chosen. The parent does
 * the sending and reports its progress through `isLoading`.
 */
import { type TextKey, useLocalization } from 'lumtor-store-core';
import {
  BaseText,
  Body1,
  Color,
  colorWithOpacity,
  DimmingTouchable,
  FilledButton,
  Header1,
  Icon,
  pressOnSpace,
  ScreenContentContainer,
  Subtitle2,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { AppIcon, type AppImageKey } from '../../assets';
import { relativeSize } from '../../components/layout';
import { DeliveryFeedbackResolution } from '../../repositories';

const section = 'DeliveryFeedback.FeedbackResolution.ResolutionSection';

/**
 * A title is given either as a key to translate or as fixed text. The key wins if both are set.
 */
interface Look {
  icon: string;
  image: AppImageKey;
  titleKey?: TextKey;
  title?: string;
}

/**
 * Keyed by string because the options arrive as strings. Looking up an unknown one gives
 * undefined, which the button allows for.
 */
const looks = new Map<string, Look>([
  [
    DeliveryFeedbackResolution.FreeInBasket,
    { icon: '🥕', image: 'carrot', titleKey: `${section}.FreeInBasketButton.COPY` },
  ],
  [
    DeliveryFeedbackResolution.Refund,
    { icon: '💰', image: 'moneyBag', titleKey: `${section}.RefundButton.COPY` },
  ],
  [
    DeliveryFeedbackResolution.Report,
    { icon: '💬', image: 'speechBalloon', titleKey: `${section}.ReportButton.COPY` },
  ],
  [
    DeliveryFeedbackResolution.ForcedReport,
    { icon: '💬', image: 'speechBalloon', title: 'FORCE REPORT' },
  ],
]);

/** A desktop may have no emoji font, so the browser gets a drawing. */
const Emoji = ({ icon, image }: Look) =>
  Platform.OS === 'web' ? (
    <AppIcon iconKey={image} style={styles.drawing} />
  ) : (
    <BaseText style={styles.emoji}>{icon}</BaseText>
  );

/**
 * The button does not know the selection itself: the screen compares the options and tells each
 * one whether it is selected.
 */
interface ButtonProps {
  option: string;
  isSelected: boolean;
  onSelect: (option: string) => void;
}

const FeedbackResolutionButton = ({ isSelected, onSelect, option }: ButtonProps) => {
  const { l10n } = useLocalization();
  const look = looks.get(option);
  // Undefined for an option without a look. The circle then stays empty and no title is shown, but
  // a screen reader gets the raw option as its label.
  const title = look?.titleKey ? l10n(look.titleKey) : look?.title;
  // One handler for `onPress` and `pressOnSpace`, so both select in the same way.
  const select = () => onSelect(option);
  const color = isSelected ? Color.Green1 : Color.Grey3;
  // Three long titles have to fit beside each other on a small phone.
  const fontSize = Math.min(relativeSize(14), 14);
  // The font size can shrink but not exceed 14: a relative size of 12 is used as it is, and one of
  // 16 becomes 14.
  return (
    <DimmingTouchable
      {...pressOnSpace(select)}
      accessibilityLabel={title ?? option}
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
      onPress={select}
      style={styles.option}
    >
      <View style={[styles.circle, isSelected && styles.selectedCircle]}>
        {look && <Emoji {...look} />}
      </View>
      <Subtitle2 style={[styles.centered, { color, fontSize }]}>{title}</Subtitle2>
    </DimmingTouchable>
  );
};

interface Props {
  /**
   * Entries have to be unique, since each is the React key of its button and the value compared
   * with `selected`. Two equal ones would both appear checked.
   */
  availableOptions: readonly string[];
  isLoading: boolean;
  /**
   * Called on confirming, not when an option is pressed.
   */
  onSelect: (resolution: string) => void;
}

export const FeedbackResolutionScreen = ({ availableOptions, isLoading, onSelect }: Props) => {
  const { l10n } = useLocalization();
  // Nothing is chosen at first. Pressing another option moves the choice, but it cannot be cleared
  // again.
  const [selected, setSelected] = useState<string>();
  // Shown above the options and also used as the label of the radio group, so a screen reader says
  // what the choice is about.
  const subtitle = l10n('DeliveryFeedback.FeedbackResolution.Header.Subtitle.COPY');

  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          isLoading={isLoading}
          onPress={() => {
            // The confirm button can be pressed before a choice is made, and then does nothing.
            if (selected !== undefined) onSelect(selected);
          }}
          title={l10n(`${section}.ConfirmButton.COPY`)}
        />
      }
      mainContent={
        <>
          <Header1 accessibilityRole="header" style={styles.centered}>
            {l10n('DeliveryFeedback.FeedbackResolution.Header.Title.COPY')}
          </Header1>
          <View style={styles.picture}>
            <Icon iconKey="concernedZinna" style={StyleSheet.absoluteFill} />
          </View>
          <Body1 style={styles.centered}>{subtitle}</Body1>
          <View aria-label={subtitle} role="radiogroup" style={styles.options}>
            {availableOptions.map((option) => (
              <FeedbackResolutionButton
                isSelected={option === selected}
                key={option}
                onSelect={setSelected}
                option={option}
              />
            ))}
          </View>
        </>
      }
    />
  );
};

/**
 * Three options of 96 need a width of 288. The negative margins widen the row by 48 to help them
 * fit beside each other, and options that still do not fit wrap to a new line.
 */
const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  circle: {
    alignItems: 'center',
    backgroundColor: Color.White,
    borderRadius: 28,
    boxShadow: `0 2px 6px ${colorWithOpacity(Color.Black, 0.18)}`,
    height: 56,
    justifyContent: 'center',
    width: 56,
  },
  drawing: { height: 32, width: 32 },
  emoji: { color: Color.Black, fontSize: 30 },
  option: { alignItems: 'center', gap: 6, width: 96 },
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    marginHorizontal: -24,
    marginTop: 24,
    rowGap: 16,
  },
  // Gives way on a small phone, so that the options stay in view.
  picture: { flexGrow: 1, marginVertical: 20, maxHeight: 200, minHeight: 80 },
  selectedCircle: { borderColor: Color.Green1, borderWidth: 3 },
});

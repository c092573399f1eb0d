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
import { StyleSheet, View } from 'react-native';
import { DeliveryFeedbackResolution } from '../../repositories';

const section = 'DeliveryFeedback.FeedbackResolution.ResolutionSection';

const looks = new Map<string, { icon: string; titleKey?: TextKey; title?: string }>([
  [
    DeliveryFeedbackResolution.FreeInBasket,
    { icon: '🥕', titleKey: `${section}.FreeInBasketButton.COPY` },
  ],
  [DeliveryFeedbackResolution.Refund, { icon: '💰', titleKey: `${section}.RefundButton.COPY` }],
  [DeliveryFeedbackResolution.Report, { icon: '💬', titleKey: `${section}.ReportButton.COPY` }],
  [DeliveryFeedbackResolution.ForcedReport, { icon: '💬', title: 'FORCE REPORT' }],
]);

interface ButtonProps {
  option: string;
  isSelected: boolean;
  onSelect: (option: string) => void;
}

const FeedbackResolutionButton = ({ isSelected, onSelect, option }: ButtonProps) => {
  const { l10n } = useLocalization();
  const look = looks.get(option);
  const title = look?.titleKey ? l10n(look.titleKey) : look?.title;
  const select = () => onSelect(option);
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
        <BaseText style={styles.emoji}>{look?.icon}</BaseText>
      </View>
      <Subtitle2 style={[styles.centered, { color: isSelected ? Color.Green1 : Color.Grey3 }]}>
        {title}
      </Subtitle2>
    </DimmingTouchable>
  );
};

interface Props {
  availableOptions: readonly string[];
  isLoading: boolean;
  onSelect: (resolution: string) => void;
}

export const FeedbackResolutionScreen = ({ availableOptions, isLoading, onSelect }: Props) => {
  const { l10n } = useLocalization();
  const [selected, setSelected] = useState<string>();
  const subtitle = l10n('DeliveryFeedback.FeedbackResolution.Header.Subtitle.COPY');

  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          isLoading={isLoading}
          onPress={() => {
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

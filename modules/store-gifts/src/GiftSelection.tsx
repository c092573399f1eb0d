/*
 * Lets the customer pick one gift from a carousel below a title. `GiftSelection` arranges the
 * header and the carousel; `GiftCarousel` remembers which cards were viewed and which gift was
 * picked. A pick goes to the parent, which passes `isLoading` back while it is being sent, and
 * that blocks further picks and puts the spinner on the picked card. With a screen reader, each
 * card is one adjustable element, and its focus moves ahead of the carousel.
 */
import { type Translate, useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Color,
  DeckToCarousel,
  DeckToCarouselConstants,
  type DeckToCarouselHandle,
  Header2,
  useAccessibilitySettings,
} from 'lumtor-store-design-system';
import { useRef, useState } from 'react';
import { AccessibilityInfo, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GiftArticleCard } from './GiftArticleCard';
import { type GiftArticle, type GiftId, getStartIndex } from './gifts';

interface GiftCarouselProps {
  articles: readonly GiftArticle[];
  /** The picked gift is being sent. */
  isLoading?: boolean;
  onGiftSelected: (articleId: GiftId, allGiftsViewed: boolean) => void;
}

interface GiftSelectionProps extends GiftCarouselProps {
  title: string;
  subtitle?: string;
}

/** Below this, the usual spacing would push the carousel's dots out of view. */
const SHORT_WINDOW_HEIGHT = 640;
const INITIAL_FOCUS_DELAY_MS = 500;

/** Lets the screen reader start reading the newly focused card before the carousel moves. */
const SNAP_DELAY_MS = 1500;

const getCardLabel = (
  l10n: Translate,
  { name, unitQuantity }: GiftArticle,
  index: number,
  count: number,
) => {
  // Counted from one for the listener: index 0 of 4 is read as 1 of 4.
  const position = [String(index + 1), String(count)];
  // An empty quantity is treated like a missing one, so the label has no gap.
  return unitQuantity
    ? l10n(
        'Onboarding.WaitSoftenerCardWithUnitQuantity.Title.ACCESSIBILITY.LABEL',
        name,
        unitQuantity,
        ...position,
      )
    : l10n(
        'Onboarding.WaitSoftenerCardWithoutUnitQuantity.Title.ACCESSIBILITY.LABEL',
        name,
        ...position,
      );
};

const GiftCarousel = ({ articles, isLoading = false, onGiftSelected }: GiftCarouselProps) => {
  const { l10n } = useLocalization();
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  const count = articles.length;
  const startIndex = getStartIndex(count);
  // One set for the life of the carousel, changed in place. That causes no render, and none is
  // needed, because the size is read only on a pick. The start card is in it because the carousel
  // opens there.
  const [viewedIndexes] = useState(() => new Set([startIndex]));
  // Stays set after sending has ended, but has an effect only together with `isLoading`.
  const [pickedId, setPickedId] = useState<GiftId>();
  const carousel = useRef<DeckToCarouselHandle>(null);
  const cards = useRef<(View | null)[]>([]);

  // The server would refuse a second pick.
  const select = (articleId: GiftId) => {
    // Takes effect with the render that brings `isLoading`. Presses before that still reach the
    // parent.
    if (isLoading) return;
    setPickedId(articleId);
    onGiftSelected(articleId, viewedIndexes.size === count);
  };

  const focusCard = (index: number) => {
    // The slot is empty while the card is not mounted, and then nothing is focused.
    const card = cards.current[index];
    if (isScreenReaderEnabled && card) AccessibilityInfo.sendAccessibilityEvent(card, 'focus');
  };

  const moveFocus = (step: 1 | -1) => {
    // Wraps around at both ends. Adding `count` keeps the sum from going negative: one step back
    // from 0 of 3 gives (0 - 1 + 3) % 3 = 2.
    focusCard(((carousel.current?.currentIndex ?? 0) + step + count) % count);
    // The handle is read when the timer fires, so after an unmount it is null and nothing snaps.
    setTimeout(
      () => (step > 0 ? carousel.current?.snapToNext() : carousel.current?.snapToPrev()),
      SNAP_DELAY_MS,
    );
  };

  const renderCard = (index: number, mode: 'CAROUSEL' | 'DECK') => {
    const article = articles[index];
    if (!article) return null;
    // React passes null when the card unmounts, which empties its slot. Only cards in carousel
    // mode get this ref, so a deck copy with the same index cannot take the slot.
    const keepRef = (card: View | null) => {
      cards.current[index] = card;
    };
    return (
      <GiftArticleCard
        accessibilityLabel={
          isScreenReaderEnabled ? getCardLabel(l10n, article, index, count) : undefined
        }
        accessible={isScreenReaderEnabled}
        article={article}
        buttonTitle={l10n(
          `Onboarding.WaitSoftenerCardReady.Button.Title.COPY.${count > 1 ? 'OTHER' : 'ONE'}`,
        )}
        imageWidth={DeckToCarouselConstants.dimensions.item.width}
        isLoading={isLoading && article.id === pickedId}
        onAccessibilityActivateAction={() => select(article.id)}
        onAccessibilityDecrementAction={() => moveFocus(-1)}
        onAccessibilityIncrementAction={() => moveFocus(1)}
        onPress={select}
        ref={mode === 'CAROUSEL' ? keepRef : undefined}
      />
    );
  };

  return (
    <DeckToCarousel
      firstItem={startIndex}
      onItemViewed={(index) => viewedIndexes.add(index)}
      onLayout={() => setTimeout(() => focusCard(startIndex), INITIAL_FOCUS_DELAY_MS)}
      ref={carousel}
      renderItem={renderCard}
      size={count}
    />
  );
};

/** As tall as the window, unless its parent has less room. Scrolls when its content does not fit. */
export const GiftSelection = ({ subtitle, title, ...carouselProps }: GiftSelectionProps) => {
  const { height } = useWindowDimensions();
  // At a height of 640 the header keeps its gap of 24 and margin of 48; at 639 both are 8. Without
  // gifts the carousel is left out, as its start index would be -1.
  return (
    <View style={[styles.container, { height }]}>
      <ScrollView alwaysBounceVertical={false}>
        <View style={[styles.header, height < SHORT_WINDOW_HEIGHT && styles.compactHeader]}>
          <Header2
            accessibilityRole={title ? 'header' : undefined}
            style={styles.centered}
            testID="GiftCampaign.Title"
          >
            {title}
          </Header2>
          {!!subtitle && (
            <Body1 numberOfLines={3} style={styles.centered} testID="GiftCampaign.Subtitle">
              {subtitle}
            </Body1>
          )}
        </View>
        {carouselProps.articles.length > 0 && (
          <GiftCarousel
            {...carouselProps}
            // `DeckToCarousel` cannot change its size, so other gifts need a new one.
            key={carouselProps.articles.map(({ id }) => id).join()}
          />
        )}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  compactHeader: { gap: 8, marginBottom: 8 },
  container: { backgroundColor: Color.White, flexShrink: 1 },
  header: { gap: 24, marginBottom: 48, marginHorizontal: 16 },
});

import { isLoading, isSuccess, type NumericAsyncState } from 'lumtor-store-app-kit';
import { type ConsentRequest, useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Color,
  Header4,
  keyboardScrollRef,
  RichText,
  TextType,
  ToggleBottomSheet,
} from 'lumtor-store-design-system';
import { type GiftArticle, GiftArticleCard } from 'lumtor-store-gifts';
import { Fragment, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenTitle } from '../components/ScreenTitle';
import { type Wave, WaveStatus } from '../waitlist/waitlist';
import {
  ConsentCard,
  GiftboxIcon,
  PendingWaitSoftenerExplanation,
  WaitSoftenerCard,
} from './cards';
import { decodeConsentText } from './consentText';
import { hiddenProps } from './hiddenProps';
import { TransitionCardAnimation } from './TransitionCardAnimation';
import { type TopCardPhase, useTopCardAnimations } from './useTopCardAnimations';

export interface WaitSoftenerOverviewProps {
  /** Newest first. */
  waves: readonly Wave[];
  consentRequest?: ConsentRequest;
  submitConsentState: NumericAsyncState;
  /** The gifts of a wave lie over the overview. */
  isCovered?: boolean;
  /** The wave whose gift was just picked. */
  updatedWaveId?: string;
  acceptConsentRequest: () => void;
  onScroll: (offset: number, title?: string) => void;
  onWaveSelected: (wave: Wave) => void;
}

const TITLE = 'Onboarding.WaitSoftenerOverview.Header.Title.COPY';
const CARD_HEIGHT = 304;
const CARD_GAP = 32;
/** The room that the position bar covers. */
const BOTTOM_PADDING = 96;

const isPending = ({ status }: Wave) => status === WaveStatus.Pending;
const findGift = ({ articles }: Wave) => articles.find(({ selected }) => selected);

const Heading = () => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.heading}>
      <ScreenTitle>{l10n(TITLE)}</ScreenTitle>
      <RichText
        markdown={l10n('Onboarding.WaitSoftenerOverview.Header.Subtitle.COPY')}
        textAlignment="CENTER"
        textType={TextType.Body1}
      />
    </View>
  );
};

const EmptyOverview = () => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.empty}>
      <Heading />
      <View style={styles.emptyContent}>
        <GiftboxIcon />
        <Header4 style={styles.emptyTitle}>
          {l10n('Onboarding.WaitSoftenerOverview.Header.EmptyCardTitle.COPY')}
        </Header4>
        <Body1 style={styles.emptySubtitle}>
          {l10n('Onboarding.WaitSoftenerOverview.Header.EmptyCardSubtitle.COPY')}
        </Body1>
      </View>
    </View>
  );
};

const WaveList = ({
  acceptConsentRequest,
  consentRequest,
  isCovered = false,
  onScroll,
  onWaveSelected,
  submitConsentState,
  updatedWaveId,
  waves,
}: WaitSoftenerOverviewProps) => {
  const { l10n } = useLocalization();
  const title = l10n(TITLE);
  const insets = useSafeAreaInsets();
  const scrollOffset = useRef(0);
  const [isExplanationShown, setIsExplanationShown] = useState(false);
  const [topCardHeight, setTopCardHeight] = useState(0);
  const [isGiftShown, setIsGiftShown] = useState(false);

  // Decided once per mount: an accepted card must not return with the overview, and one that a
  // reload drops has to leave through its animation, which keeps the stack in the right place.
  const isConsentSettled = !consentRequest || isSuccess(submitConsentState);
  const [consentText] = useState(() =>
    isConsentSettled ? undefined : decodeConsentText(consentRequest),
  );
  const hasConsentCard = consentText !== undefined;

  const pendingWave = waves.find(isPending);
  const isFirstPick =
    waves.some((wave) => wave.id === updatedWaveId && findGift(wave)) &&
    waves.filter((wave) => !isPending(wave)).length === 1;

  const getTopCardPhase = (): TopCardPhase => {
    if (!hasConsentCard && !(isFirstPick && pendingWave)) return 'absent';
    if (isConsentSettled && !pendingWave) return 'removed';
    if (isFirstPick && !isGiftShown) return 'waitingForGift';
    return topCardHeight > 0 ? 'presented' : 'measuring';
  };
  const topCardPhase = getTopCardPhase();
  const { isTopCardRemoved, stackStyle, topCardStyle } = useTopCardAnimations(
    topCardPhase,
    topCardHeight,
  );

  // The navigation header shows the title only while this list is in front.
  useEffect(() => {
    if (isCovered) return;
    onScroll(scrollOffset.current, title);
    return () => onScroll(0);
  }, [isCovered, onScroll, title]);

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    scrollOffset.current = nativeEvent.contentOffset.y;
    // A fling goes on under the gifts.
    if (!isCovered) onScroll(scrollOffset.current, title);
  };

  const renderReadyCard = (wave: Wave, rotate: string) => (
    <View style={styles.card}>
      <WaitSoftenerCard
        onPress={() => onWaveSelected(wave)}
        rotate={rotate}
        // The wave is already selected while this card shrinks away.
        wave={{ status: WaveStatus.Ready }}
      />
    </View>
  );

  const renderPendingCard = (wave: Wave, rotate: string) => (
    <View style={styles.card}>
      <WaitSoftenerCard onPress={() => setIsExplanationShown(true)} rotate={rotate} wave={wave} />
    </View>
  );

  const renderArticleCard = (article: GiftArticle, rotate: string) => (
    <View style={styles.card}>
      <GiftArticleCard article={article} imageWidth={168} rotate={rotate} />
    </View>
  );

  const renderTopCard = () => {
    const pendingCard = pendingWave && renderPendingCard(pendingWave, '-1deg');
    const consentCard = hasConsentCard && (
      <ConsentCard
        body={consentText}
        isLoading={isLoading(submitConsentState)}
        onPress={acceptConsentRequest}
      />
    );
    const card = consentCard || (isFirstPick && pendingCard);
    if (!card) return null;
    return (
      <Animated.View
        // A hidden browser view measures 0.
        onLayout={({ nativeEvent: { layout } }) => layout.height && setTopCardHeight(layout.height)}
        style={topCardStyle}
        testID="Waitlist.TopCard"
      >
        <View {...hiddenProps(topCardPhase === 'removed')} style={styles.topCard}>
          <TransitionCardAnimation
            currentCard={<View style={styles.topCardContent}>{card}</View>}
            isReplaced={hasConsentCard && isConsentSettled}
            newCard={hasConsentCard && pendingCard}
          />
        </View>
      </Animated.View>
    );
  };

  const renderWave = (wave: Wave, index: number) => {
    if (isPending(wave) && (hasConsentCard || isFirstPick)) return null;
    const rotate = index % 2 === 0 ? '-1deg' : '1deg';
    const article = findGift(wave);

    if (article && wave.id === updatedWaveId) {
      return (
        <TransitionCardAnimation
          currentCard={!isFirstPick && renderReadyCard(wave, rotate)}
          isReplaced
          newCard={renderArticleCard(article, rotate)}
          onReplaced={() => setIsGiftShown(true)}
        />
      );
    }
    if (article) return renderArticleCard(article, rotate);
    if (wave.status === WaveStatus.Ready) return renderReadyCard(wave, rotate);
    return isPending(wave) ? renderPendingCard(wave, rotate) : null;
  };

  return (
    <>
      <ScrollView
        contentContainerStyle={{ flexGrow: 1, paddingBottom: BOTTOM_PADDING + insets.bottom }}
        onScroll={handleScroll}
        ref={keyboardScrollRef}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        testID="Waitlist.WaveList"
      >
        <Heading />
        {renderTopCard()}
        <Animated.View
          style={[styles.stack, isTopCardRemoved && { marginBottom: -topCardHeight }, stackStyle]}
          testID="Waitlist.WaveStack"
        >
          {waves.map((wave, index) => (
            <Fragment key={wave.id}>{renderWave(wave, index)}</Fragment>
          ))}
        </Animated.View>
      </ScrollView>
      <ToggleBottomSheet
        accessibilityLabel={l10n('Onboarding.PendingWaitSoftenerBottomSheet.Header.Title.COPY')}
        onDismiss={() => setIsExplanationShown(false)}
        renderContent={() => <PendingWaitSoftenerExplanation />}
        show={isExplanationShown}
      />
    </>
  );
};

/** One card per wave, below a top card that asks for consent or announces the next wave. */
export const WaitSoftenerOverview = (props: WaitSoftenerOverviewProps) =>
  props.waves.length > 0 ? <WaveList {...props} /> : <EmptyOverview />;

const styles = StyleSheet.create({
  card: { height: CARD_HEIGHT, width: 240 },
  empty: { flex: 1, paddingBottom: BOTTOM_PADDING },
  emptyContent: { alignItems: 'center', flex: 1, justifyContent: 'center', marginHorizontal: 24 },
  emptySubtitle: { color: Color.Grey3, marginTop: 8, textAlign: 'center' },
  emptyTitle: { marginTop: 16, textAlign: 'center' },
  heading: { gap: 8, marginBottom: CARD_GAP, marginHorizontal: 16 },
  stack: { alignItems: 'center', gap: CARD_GAP },
  // The gap is part of the measured height, so the stack can take exactly the top card's place.
  topCard: { paddingBottom: CARD_GAP, paddingHorizontal: 16 },
  topCardContent: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: CARD_HEIGHT,
    width: '100%',
  },
});

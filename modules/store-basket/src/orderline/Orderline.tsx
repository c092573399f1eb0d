import { useOnChange } from 'lumtor-store-app-kit';
import { type SellingUnitContext, useLocalization } from 'lumtor-store-core';
import {
  accessibilityAnnouncement,
  ariaProps,
  Body1,
  Color,
  DimmingTouchable,
  Image,
  ImmutableCounter,
  imageSource,
  isPressTooSoon,
  PriceView,
  RichText,
  TextType,
  toPriceWithSign,
  useScreenReaderHiddenProps,
  VerticalSpacer,
} from 'lumtor-store-design-system';
import { memo, type ReactNode, useRef, useState } from 'react';
import {
  type AccessibilityActionEvent,
  Platform,
  StyleSheet,
  View,
  type ViewProps,
} from 'react-native';
import { MINIMUM_HEIGHT_PER_ITEM } from './heights';
import { AdditionalInfoView, OriginalPriceView, SplitCountInfoView } from './labels';
import { EXPANSION_WIDTH, Stepper } from './Stepper';
import { useSwipeable } from './useSwipeable';

type OnQuantityPress = (
  articleId: string,
  contexts: SellingUnitContext[] | undefined,
  orderLineId: string,
) => void;

export interface OrderlineCallbacks {
  onAddQuantityButtonPress?: OnQuantityPress;
  onRemoveQuantityButtonPress?: OnQuantityPress;
  /** Minus was pressed at a quantity of 1. */
  onCollapsedToZero?: (orderLineId: string) => void;
  onRemoveGroup?: (orderLineId: string) => void;
  onSwipeClose?: (orderLineId: string) => void;
  /** The read-only counter was pressed. */
  onCounterPress?: (orderLineId: string) => void;
  onOrderlinePress?: (articleId: string) => void;
  onShowAlternatives?: (articleId: string, alternativesPageDeeplink?: string) => void;
}

/** Prices are in cents. View props go to the outer view. */
export interface OrderlineProps extends OrderlineCallbacks, Omit<ViewProps, 'children'> {
  articleId?: string;
  orderLineId?: string;
  imageId?: string;
  title?: string;
  titleColor?: string;
  /** Rich text. */
  subtitle?: string;
  multilineSubtitle?: boolean;
  price?: number;
  priceColor?: string;
  originalPrice?: number;
  isPriceNegative?: boolean;
  counterQuantity?: number;
  /** Shows a stepper instead of a read-only counter. */
  counterIsMutable?: boolean;
  counterColor?: string;
  TopCounterAffix?: ReactNode;
  BottomCounterAffix?: ReactNode;
  /** Shows the alternatives button or the promotion label, if there is one. */
  hasAdditionalInfoView?: boolean;
  hasAlternatives?: boolean;
  alternativesPageDeeplink?: string;
  promotionLabel?: string;
  splitCountLabel?: string;
  /** Fades the image, for cancelled, refunded and replaced articles. */
  isImageOpaque?: boolean;
  allowSwipe?: boolean;
  /** Reveals the delete button. */
  swipeIsExpanded?: boolean;
  contexts?: SellingUnitContext[];
}

const IMAGE_SIZE = 56;
/** Of a closed stepper or a read-only counter, with its padding. */
const COUNTER_WIDTH = 64;
/** The margin after a title gives way to keep this width, which a long German word needs. */
const LONG_WORD_WIDTH = 184;
const stepperHitSlop = { bottom: 40, left: 16, right: 16, top: 40 };

/** Browsers have no accessibility actions, so there the row is a group of ordinary controls. */
const isWeb = Platform.OS === 'web';

/** One article of a basket or an order. */
export const Orderline = memo(function Orderline({
  allowSwipe = false,
  alternativesPageDeeplink,
  articleId = '',
  BottomCounterAffix,
  contexts,
  counterColor,
  counterIsMutable = false,
  counterQuantity = 0,
  hasAdditionalInfoView = false,
  hasAlternatives = false,
  imageId,
  isImageOpaque = false,
  isPriceNegative = false,
  multilineSubtitle = false,
  onAddQuantityButtonPress,
  onCollapsedToZero,
  onCounterPress,
  onOrderlinePress,
  onRemoveGroup,
  onRemoveQuantityButtonPress,
  onShowAlternatives,
  onSwipeClose,
  orderLineId = '',
  originalPrice,
  price,
  priceColor,
  promotionLabel,
  splitCountLabel,
  subtitle,
  swipeIsExpanded = false,
  TopCounterAffix,
  title,
  titleColor = Color.Grey5,
  ...viewProps
}: OrderlineProps) {
  const { l10n } = useLocalization();
  const contentA11yProps = useScreenReaderHiddenProps();
  const [isStepperExpanded, setIsStepperExpanded] = useState(false);
  const stepperCollapsedAt = useRef(Number.NEGATIVE_INFINITY);
  const onStepperExpanded = (isExpanded: boolean) => {
    if (isStepperExpanded && !isExpanded) stepperCollapsedAt.current = performance.now();
    setIsStepperExpanded(isExpanded);
  };
  const [pricesWidth, setPricesWidth] = useState(0);

  const openArticle = () => {
    // A stray press was meant for the plus or minus button that has just moved away.
    if (!isPressTooSoon(stepperCollapsedAt.current)) onOrderlinePress?.(articleId);
  };
  const add = () => onAddQuantityButtonPress?.(articleId, contexts, orderLineId);
  const remove = () => onRemoveQuantityButtonPress?.(articleId, contexts, orderLineId);

  // The caller offers what the stepper and the swipe do, the row what its other parts do.
  const accessibilityActions = [
    ...(viewProps.accessibilityActions ?? []),
    ...(onOrderlinePress
      ? [
          {
            // The hint already says what it does.
            label: viewProps.accessibilityHint
              ? undefined
              : l10n('Generic.Other.MoreInformation.COPY'),
            name: 'activate',
          },
        ]
      : []),
    ...(hasAdditionalInfoView && hasAlternatives && onShowAlternatives
      ? [
          {
            label: l10n('Lister.ProductTile.PickAlternativeButton.Title.COPY'),
            name: 'alternatives',
          },
        ]
      : []),
  ];
  // Screen readers don't read a label again that changes under their focus.
  const hasAdjusted = useRef(false);
  useOnChange(counterQuantity, () => {
    if (hasAdjusted.current) accessibilityAnnouncement(viewProps.accessibilityLabel ?? '', false);
    hasAdjusted.current = false;
  });

  const onAccessibilityAction = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    hasAdjusted.current = actionName === 'increment' || actionName === 'decrement';
    if (actionName === 'activate') onOrderlinePress?.(articleId);
    if (actionName === 'alternatives') onShowAlternatives?.(articleId, alternativesPageDeeplink);
    if (actionName === 'increment') add();
    if (actionName !== 'decrement') return;
    if (counterQuantity === 1) onRemoveGroup?.(orderLineId);
    else remove();
  };

  const counter = (
    <View style={styles.counterColumn} testID="Orderline.CounterContainer">
      <View style={styles.affix}>{TopCounterAffix}</View>
      {counterIsMutable ? (
        <Stepper
          collapseOnZero
          count={counterQuantity}
          hitSlop={stepperHitSlop}
          onCollapsedToZero={() => onCollapsedToZero?.(orderLineId)}
          onDecreasePress={remove}
          onExpanded={onStepperExpanded}
          onIncreasePress={add}
        />
      ) : (
        <ImmutableCounter
          color={counterColor}
          onPress={onCounterPress && (() => onCounterPress(orderLineId))}
          quantity={counterQuantity}
        />
      )}
      <View style={styles.affix}>{BottomCounterAffix}</View>
    </View>
  );

  // An open stepper pushes the texts to the right, so they end earlier.
  const isPushed = isStepperExpanded && counterIsMutable;

  // The prices float over the bottom right corner. A subtitle ends before them; a label would
  // not fit beside them on a small phone, so it stays above them.
  const hasPrices = price !== undefined || originalPrice !== undefined;
  const isAbovePrices =
    hasPrices && hasAdditionalInfoView && (hasAlternatives || Boolean(promotionLabel));
  const isBesidePrices = hasPrices && !isAbovePrices;

  const info = (
    <View
      style={[
        styles.info,
        isAbovePrices && styles.infoAbovePrices,
        isPushed && { paddingRight: EXPANSION_WIDTH },
      ]}
      testID="Orderline.ArticleInfoContainer"
    >
      {!!splitCountLabel && <SplitCountInfoView countLabel={splitCountLabel} />}
      <View style={styles.titleRow}>
        <Body1
          numberOfLines={splitCountLabel ? 1 : 2}
          style={[styles.title, { color: titleColor }]}
          testID="Orderline.ArticleName"
        >
          {title}
        </Body1>
        {!isPushed && <View style={[styles.titleMargin, isBesidePrices && styles.fixed]} />}
      </View>
      <View style={[styles.details, isBesidePrices && !isPushed && { paddingRight: pricesWidth }]}>
        {!!subtitle && (
          <RichText
            ellipsizeMode="tail"
            markdown={subtitle}
            numberOfLines={multilineSubtitle ? 5 : 1}
            testID="Orderline.Subtitle"
            textType={TextType.Body2}
          />
        )}
        {!!subtitle && hasAdditionalInfoView && <VerticalSpacer size={2} />}
        {hasAdditionalInfoView && (
          <AdditionalInfoView
            alternativesPageDeeplink={alternativesPageDeeplink}
            hasAlternatives={hasAlternatives}
            id={articleId}
            onPress={onShowAlternatives}
            promotionLabel={promotionLabel}
          />
        )}
      </View>
    </View>
  );

  const prices = hasPrices && !isPushed && (
    <View
      onLayout={({ nativeEvent }) => setPricesWidth(nativeEvent.layout.width)}
      style={styles.prices}
    >
      {originalPrice !== undefined && <OriginalPriceView originalPrice={originalPrice} />}
      {price !== undefined && (
        <PriceView
          {...toPriceWithSign(price)}
          color={originalPrice ? Color.Red2 : priceColor}
          isNegative={isPriceNegative || price < 0}
          testID={originalPrice ? 'Orderline.PromoPrice' : 'Orderline.OriginalPrice'}
        />
      )}
    </View>
  );

  const source = imageSource({ source: { id: imageId }, width: IMAGE_SIZE, height: IMAGE_SIZE });
  const content = (
    <>
      {counter}
      <View style={styles.article} testID="Orderline.ArticleContainer">
        <Image
          imageConfiguration={{ resizeMode: 'contain', source }}
          style={[styles.image, isImageOpaque && styles.faded]}
        />
        {info}
      </View>
      {prices}
    </>
  );

  const row = (
    <View
      {...ariaProps({ ...viewProps, accessibilityActions, onAccessibilityAction })}
      {...(isWeb && { accessibilityRole: undefined, role: 'group' })}
      testID="Orderline"
    >
      {onOrderlinePress ? (
        <DimmingTouchable
          {...(viewProps.accessible && contentA11yProps)}
          accessibilityRole="link"
          accessible={false}
          activeOpacity={1}
          needsPause
          onPress={openArticle}
          style={styles.content}
        >
          {content}
        </DimmingTouchable>
      ) : (
        <View {...(viewProps.accessible && contentA11yProps)} style={styles.content}>
          {content}
        </View>
      )}
    </View>
  );

  return useSwipeable(orderLineId, swipeIsExpanded, onRemoveGroup, onSwipeClose, allowSwipe, row);
});

const styles = StyleSheet.create({
  affix: { alignItems: 'center', flex: 1, pointerEvents: 'none' },
  // As wide as beside a closed stepper. An opening one pushes it without resizing the texts.
  article: { alignItems: 'center', flexDirection: 'row', overflow: 'hidden', width: '100%' },
  content: {
    flexDirection: 'row',
    flexGrow: 1,
    minHeight: MINIMUM_HEIGHT_PER_ITEM,
    paddingLeft: COUNTER_WIDTH,
  },
  counterColumn: {
    alignItems: 'center',
    marginLeft: -COUNTER_WIDTH,
    paddingLeft: 16,
    paddingRight: 8,
  },
  details: { alignItems: 'flex-start', paddingRight: 8 },
  faded: { opacity: 0.5 },
  fixed: { flexShrink: 0 },
  image: { height: IMAGE_SIZE, marginRight: 8, marginVertical: 8, width: IMAGE_SIZE },
  info: { flex: 1, paddingBottom: 8, paddingTop: 8 },
  infoAbovePrices: { paddingBottom: 32 },
  prices: {
    alignItems: 'flex-end',
    bottom: 0,
    flexDirection: 'row',
    paddingBottom: 8,
    paddingHorizontal: 8,
    position: 'absolute',
    right: 0,
  },
  title: { flexBasis: LONG_WORD_WIDTH, flexGrow: 1, flexShrink: 1 },
  // Gives way before the title does.
  titleMargin: { flexShrink: 1000, width: 36 },
  titleRow: { flexDirection: 'row', paddingRight: 8 },
});

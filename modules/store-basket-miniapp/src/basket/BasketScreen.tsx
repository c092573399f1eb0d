/*
 * Shows the basket as a virtualised list, with the checkout button and the minimum order message
 * floating over its end. Order lines, the total section and the footer page are all items of that
 * list, and presses leave through the callbacks in the props. Much of the code keeps the list at
 * its end while sizes change: scrolling to the last item sets `fades.isPinnedToEnd`, a touch
 * clears it, and later layouts scroll again only while it is set. Losing focus swaps the footer
 * page for an empty view of fixed height.
 */
import {
  isFeatureEnabled,
  type TextKey,
  useLocalization,
  ViewTransactionTracking,
} from 'lumtor-store-core';
import {
  accessibilityAnnouncement,
  announceError,
  Color,
  colorWithOpacity,
  markupToPlainText,
  ScreenFooter,
  useAccessibilitySettings,
  useLatestCallback,
} from 'lumtor-store-design-system';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import {
  type FlatList,
  type LayoutChangeEvent,
  type ListRenderItemInfo,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import type { BasketCallbacks } from '../hostCallbacks';
import {
  type BasketItem,
  BasketItemType,
  type BasketViewModel,
  type CheckoutViewModel,
} from '../viewModel/BasketViewModel';
import { BasketFooter } from './components/BasketFooter';
import { BasketRow, type RowCallbacks } from './components/BasketRow';
import { CheckoutButton } from './components/CheckoutButton';
import { MinimumOrderValueError } from './components/MinimumOrderValueError';
import { TotalSection } from './components/TotalSection';
import { BasketFooterHeight, createGetItemLayout, FOOTER_MARGIN } from './itemHeights';
import {
  useBasketToPageLifeCycleProxy,
  useBatchSize,
  useExpandedState,
  useNewlyVisibleItems,
} from './screenHooks';
import { useScrollFades } from './useScrollFades';

interface BasketScreenProps extends BasketCallbacks {
  basketViewModel: BasketViewModel;
  featureFlags: readonly { name: string }[];
  viewId: string;
  onItemsSeen: (items: BasketItem[]) => void;
}

/**
 * The button is positioned over the list, so this much padding keeps the last item from ending up
 * behind it.
 */
const CHECKOUT_BUTTON_AREA = 64;
/** Enough for a message of two lines. */
const MIN_MOV_ERROR_AREA = 76;

/**
 * With a footer and a message 100 high, the padding is 64 + 0 + 100 = 164. Without a footer,
 * `FOOTER_MARGIN` takes the place of the 0.
 */
const scrollViewContentContainerStyle = (movErrorArea: number, hasFooter: boolean): ViewStyle => ({
  flexGrow: 1,
  paddingBottom: CHECKOUT_BUTTON_AREA + (hasFooter ? 0 : FOOTER_MARGIN) + movErrorArea,
});

const getCheckoutTitle = ({ isAddToDelivery, isSlotSelected }: CheckoutViewModel): TextKey => {
  // Adding to an existing delivery decides the title first, whether or not a slot is selected.
  if (isAddToDelivery) return 'Basket.ContinueButton.AddToDelivery.Title.COPY';
  return isSlotSelected
    ? 'Basket.EditBasket.ContinueButton.CheckoutTitle.COPY'
    : 'Basket.EditBasket.ContinueButton.SelectSlotTitle.COPY';
};

/**
 * Gives undefined for items that are not order lines, which therefore cannot have an open delete
 * button.
 */
const getOrderLineId = (item: BasketItem): string | undefined => {
  if (item.type === BasketItemType.Orderline) return item.data.orderLineId;
  return item.type === BasketItemType.BundleOrderline ? item.data.bundleOrderlineId : undefined;
};

const keyExtractor = ({ id }: BasketItem) => id;

export const BasketScreen = (props: BasketScreenProps) => {
  const { basketViewModel, featureFlags, viewId } = props;
  const { checkoutViewModel, items, minimumOrderValueError } = basketViewModel;
  const { l10n } = useLocalization();
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  const list = useRef<FlatList<BasketItem>>(null);

  // The initialiser runs once per mount, so the mount, focus and unmount calls all reach the same
  // tracker.
  const [transaction] = useState(() => new ViewTransactionTracking('BasketScreen'));
  useEffect(() => {
    transaction.onViewMount();
    return transaction.onViewUnmount;
  }, [transaction]);

  const [isFocused, setIsFocused] = useState(true);
  useBasketToPageLifeCycleProxy(viewId, {
    emitOnPageAppear: () => {
      setIsFocused(true);
      transaction.onViewFocus();
    },
    emitOnPageDisappear: () => {
      setIsFocused(false);
      transaction.onViewUnfocus();
    },
  });

  // Nothing sets this back to true, so after a failed load the footer stays away until the screen
  // mounts again. The list then gets the margin the footer would have given.
  const [hasFooter, setHasFooter] = useState(true);
  const onFooterLoadError = useCallback(() => setHasFooter(false), []);

  const { addExpandedItem, expandedItems, removeExpandedItem } = useExpandedState();
  const onRemoveGroup = useLatestCallback((orderLineId: string) => {
    // Otherwise a later line with the same id would appear with its delete button open.
    removeExpandedItem(orderLineId);
    props.onRemoveGroup(orderLineId);
    // The row leaves before it could announce its new quantity.
    accessibilityAnnouncement(
      l10n('ProductTile.PurchasedQuantitySection.ACCESSIBILITY.LABEL', '0'),
      false,
    );
  });
  // Reaching zero with the stepper just expands the row, which shows its delete button. The host
  // hears of a removal through `onRemoveGroup`.
  const rowCallbacks: RowCallbacks = {
    onAddQuantityButtonPress: props.onAddArticle,
    onCollapsedToZero: addExpandedItem,
    onCounterPress: addExpandedItem,
    onGroupButtonPress: props.onGroupButtonPress,
    onOpenDeliveryDetailPage: props.onOpenDeliveryDetailPage,
    onOrderlinePress: props.onShowPdp,
    onRemoveGroup,
    onRemoveQuantityButtonPress: props.onRemoveArticle,
    onShowAlternatives: props.onShowAlternatives,
    onSwipeClose: removeExpandedItem,
  };

  const fades = useScrollFades(items.length, minimumOrderValueError, transaction);
  // Known heights let the list scroll to a row that has not been rendered yet, which
  // `scrollToLastItem` relies on for long baskets.
  const getItemLayout = useMemo(() => createGetItemLayout(items), [items]);
  const batchSize = useBatchSize(items.length);
  const onViewableItemsChanged = useNewlyVisibleItems(props.onItemsSeen);

  // Not `scrollToEnd`, which stops short by the content's bottom padding.
  const scrollToLastItem = useLatestCallback(() => {
    // Without items too: the first cart then scrolls there.
    fades.isPinnedToEnd.set(true);
    // `scrollToIndex` throws on a negative index, and an empty basket would give 0 - 1 = -1.
    if (items.length === 0) return;
    list.current?.scrollToIndex({ animated: true, index: items.length - 1 });
  });
  // Rendered rows can be taller than their computed height, which moves the end during the scroll.
  const stayAtEnd = useLatestCallback(() => {
    // Once the user has touched the list, size changes leave their scroll position alone.
    if (fades.isPinnedToEnd.get()) scrollToLastItem();
  });
  const unpin = () => fades.isPinnedToEnd.set(false);
  const hasLaidOutList = useRef(false);
  const onListLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    fades.onListHeight(nativeEvent.layout.height);
    // The basket opens at its end. Later layouts come from a turned phone or a keyboard.
    requestAnimationFrame(hasLaidOutList.current ? stayAtEnd : scrollToLastItem);
    // Set after the line above has chosen its callback, so the first layout scrolls to the end in
    // any case and later ones only while pinned.
    hasLaidOutList.current = true;
  };

  // Starts at the minimum so that the list already has room for the message before its first
  // layout is measured.
  const [movErrorArea, setMovErrorArea] = useState(MIN_MOV_ERROR_AREA);
  const onMovErrorLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    // A message 100 high gives 100, and one of 40 still gives 76.
    setMovErrorArea(Math.max(nativeEvent.layout.height, MIN_MOV_ERROR_AREA));
    stayAtEnd();
  };
  useEffect(() => {
    // Scrolls even if the user has moved away from the end, unlike `stayAtEnd`, because a new
    // message belongs to that end. Clearing the message does not scroll.
    if (minimumOrderValueError) scrollToLastItem();
  }, [minimumOrderValueError, scrollToLastItem]);
  // On web, a change of the list's padding does not call `onContentSizeChange`.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the padding changes
  useEffect(stayAtEnd, [movErrorArea]);

  const startCheckout = () => {
    // The host will refuse again with this message, which is at the list's end.
    if (minimumOrderValueError) {
      announceError(markupToPlainText(minimumOrderValueError));
      scrollToLastItem();
    }
    // The request goes out even while a message shows: the host decides whether the minimum is
    // reached, not this screen.
    props.onStartCheckout();
  };

  const renderItem = ({ item }: ListRenderItemInfo<BasketItem>) => {
    if (item.type === BasketItemType.BasketFooter) {
      // After a failed load the item stays in `items` but renders nothing.
      if (!hasFooter) return null;
      // Without its height, a basket at its end would have moved up when it is in sight again.
      if (!isFocused) return <View style={styles.footerPlaceholder} />;
      // Mounted only while the basket has focus, so the page closes when the basket goes out of
      // sight and mounts anew when it returns.
      return (
        <BasketFooter
          basketMts={item.basketMts}
          basketTotal={item.basketTotal}
          featureFlags={featureFlags}
          onLoadError={onFooterLoadError}
          pageId={item.pageId}
          viewId={viewId}
        />
      );
    }
    // `isMinimumOrderValueReached` may be unknown, and then the deposit section shows. Only an
    // explicit false hides it.
    if (item.type === BasketItemType.TotalSection) {
      return (
        <TotalSection
          isPaperBoxCopyEnabled={isFeatureEnabled(featureFlags, 'BASKET_DEPOSIT_COPY_LASTMILE_2_0')}
          item={item.data}
          // A mouse or a screen reader opens it without a touch.
          onDepositExpand={unpin}
          onFeeInfoPress={props.onFeeInfoPress}
          showDepositSection={basketViewModel.isMinimumOrderValueReached ?? true}
        />
      );
    }
    const orderLineId = getOrderLineId(item);
    // Swiping is off while a screen reader runs. The row's accessibility actions take its place.
    return (
      <BasketRow
        {...rowCallbacks}
        allowSwipe={!isScreenReaderEnabled}
        item={item}
        swipeIsExpanded={orderLineId !== undefined && expandedItems.includes(orderLineId)}
      />
    );
  };

  return (
    <View style={styles.screen}>
      <Animated.FlatList
        bounces={false}
        contentContainerStyle={scrollViewContentContainerStyle(
          minimumOrderValueError ? movErrorArea : 0,
          hasFooter,
        )}
        data={items}
        getItemLayout={getItemLayout}
        keyExtractor={keyExtractor}
        maxToRenderPerBatch={batchSize}
        onContentSizeChange={(_width, height) => {
          // Rows that render taller than computed change the content height, so the list follows
          // its end here, as long as it is pinned.
          fades.onContentHeight(height);
          stayAtEnd();
        }}
        onLayout={onListLayout}
        onScroll={fades.onScroll}
        onTouchStart={unpin}
        onViewableItemsChanged={onViewableItemsChanged}
        overScrollMode="never"
        ref={list}
        renderItem={renderItem}
        showsVerticalScrollIndicator={false}
        testID="Basket.List"
      />
      <ScreenFooter style={styles.checkout}>
        {!!minimumOrderValueError && (
          <MinimumOrderValueError
            message={minimumOrderValueError}
            onLayout={onMovErrorLayout}
            opacity={fades.movErrorOpacity}
          />
        )}
        <View style={styles.buttonFrame}>
          <View style={styles.safeAreaCover} />
          <View style={styles.buttonBackground}>
            <CheckoutButton
              checkoutTotal={checkoutViewModel.checkoutTotalPrice}
              onSubmit={checkoutViewModel.isSlotSelected ? startCheckout : props.onOpenSlotSelector}
              opacity={fades.checkoutButtonOpacity}
              title={l10n(getCheckoutTitle(checkoutViewModel))}
            />
          </View>
        </View>
      </ScreenFooter>
    </View>
  );
};

/**
 * `box-none` lets touches beside the button and the message through to the list underneath.
 * `safeAreaCover` reaches from 1 point below the button's frame to 50 above that edge (51 - 1),
 * and is drawn before the button's background, so it lies behind it.
 */
const styles = StyleSheet.create({
  buttonBackground: { backgroundColor: Color.White, borderRadius: 4 },
  buttonFrame: { backgroundColor: colorWithOpacity(Color.White, 0.8), padding: 8 },
  checkout: { bottom: 0, left: 0, pointerEvents: 'box-none', position: 'absolute', right: 0 },
  footerPlaceholder: { height: BasketFooterHeight.Section },
  // One point longer, or the list shows through below it where points are not whole pixels.
  safeAreaCover: {
    backgroundColor: Color.White,
    bottom: -1,
    height: 51,
    left: 0,
    position: 'absolute',
    right: 0,
  },
  screen: { backgroundColor: Color.White, flex: 1 },
});

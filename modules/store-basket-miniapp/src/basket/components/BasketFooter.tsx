import { ShoppingApi } from 'lumtor-store-basket';
import { Color } from 'lumtor-store-design-system';
import { LumtorPageApp, useShoppingHost } from 'lumtor-store-page-platform';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasketFooterHeight } from '../itemHeights';
import { useBasketToPageLifeCycleProxy } from '../screenHooks';

interface BasketFooterProps {
  pageId: string;
  viewId: string;
  featureFlags: readonly { name: string }[];
  basketMts: number;
  basketTotal: number;
  onLoadError: () => void;
}

/**
 * A server page below the totals. It is fetched again whenever the cart changes. While it is out of
 * sight, it is unmounted, but its state stays in the store, so that it does not come back blank.
 */
export const BasketFooter = memo(function BasketFooter(props: BasketFooterProps) {
  const { basketMts, basketTotal, featureFlags, onLoadError, pageId, viewId } = props;
  const hostProps = useShoppingHost(viewId);
  const requestParams = useMemo(() => ({ basketMts, basketTotal }), [basketMts, basketTotal]);
  useBasketToPageLifeCycleProxy(viewId, ShoppingApi.events());

  return (
    <View style={styles.container} testID="Basket.Footer">
      <LumtorPageApp
        {...hostProps}
        featureFlags={featureFlags}
        // The page of an empty basket says so, which can be wrong by its next mount.
        keepsState={basketTotal > 0}
        onPageLoadError={onLoadError}
        pageId={pageId}
        presentationMode="EMBEDDED"
        requestParams={requestParams}
        showLoadingIndicator={false}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  container: { backgroundColor: Color.White, height: BasketFooterHeight.Section },
});

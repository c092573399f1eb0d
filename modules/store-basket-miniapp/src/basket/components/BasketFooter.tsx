import { ShoppingApi, ShoppingBridge } from 'lumtor-store-basket';
import { Color } from 'lumtor-store-design-system';
import { LumtorPageApp, useZMLActions } from 'lumtor-store-page-platform';
import { memo, useMemo, useState } from 'react';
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

/** A server page below the totals. It is fetched again whenever the cart changes. */
export const BasketFooter = memo(function BasketFooter(props: BasketFooterProps) {
  const { basketMts, basketTotal, featureFlags, onLoadError, pageId, viewId } = props;
  const events = ShoppingApi.events();
  const [bridge] = useState(() => new ShoppingBridge());
  const zmlActionDependencies = useZMLActions(bridge);
  const requestParams = useMemo(() => ({ basketMts, basketTotal }), [basketMts, basketTotal]);
  useBasketToPageLifeCycleProxy(viewId, events);

  return (
    <View style={styles.container} testID="Basket.Footer">
      <LumtorPageApp
        featureFlags={featureFlags}
        onPageDismiss={() => events.emitOnPageDismiss(viewId)}
        onPageLoadError={onLoadError}
        onScrollDirectionChange={(direction) =>
          events.emitOnPageScrollDirectionChange(viewId, direction)
        }
        pageId={pageId}
        presentationMode="EMBEDDED"
        requestParams={requestParams}
        showLoadingIndicator={false}
        usePageIsFocusedDependencies={events}
        viewId={viewId}
        zmlActionDependencies={zmlActionDependencies}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  container: { backgroundColor: Color.White, height: BasketFooterHeight.Section },
});

import { FlyToBasketProvider } from 'lumtor-store-basket';
import { CartRepository } from 'lumtor-store-core';
import { memo, useEffect } from 'react';
import { PageAnalyticsHelper } from '../analytics';
import { usePageIsFocused } from '../hooks';
import { GlobalPageStateRepository } from '../stores';
import { LumtorPageContainer } from './LumtorPageContainer';
import type { LumtorPageAppProps } from './types';

/** Fetches and shows one server page. It needs the provider of a store that hosts pages. */
export const LumtorPageApp = memo(function LumtorPageApp({
  basketPosition,
  usePageIsFocusedDependencies,
  ...props
}: LumtorPageAppProps) {
  const pageIsFocused = usePageIsFocused(props.viewId, usePageIsFocusedDependencies);

  useEffect(() => {
    if (basketPosition) FlyToBasketProvider.getInstance().setBasketPosition(basketPosition);
  });

  return (
    <LumtorPageContainer
      {...props}
      analyticsHelper={PageAnalyticsHelper.getInstance()}
      globalPageStateRepository={GlobalPageStateRepository.getInstance(
        CartRepository.getInstance().cartObservable,
      )}
      pageIsFocused={pageIsFocused}
    />
  );
});

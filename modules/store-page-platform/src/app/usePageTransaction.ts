import { StateType } from 'lumtor-store-app-kit';
import { ViewTransactionTracking } from 'lumtor-store-core';
import { useEffect, useState } from 'react';
import type { Observable } from 'rxjs';
import type { PageScreenState } from '../state';

/** The performance transaction of a page view. It keeps the name of the first page shown. */
export const usePageTransaction = (
  pageId: string,
  state: PageScreenState,
  pageIsFocused: Observable<boolean>,
): ViewTransactionTracking => {
  const [transaction] = useState(() => new ViewTransactionTracking(`ZPP-${pageId}`));
  const isSettled = state.type !== StateType.Loading;
  const featureFlags = state.type === StateType.Success ? state.data.page.featureFlags : undefined;

  useEffect(() => {
    transaction.onViewMount();
    return () => transaction.onViewUnmount();
  }, [transaction]);

  useEffect(() => {
    if (featureFlags) transaction.addFeatureFlag(featureFlags);
  }, [transaction, featureFlags]);

  useEffect(() => {
    if (!isSettled) return;
    transaction.onPageProcessed();
    const subscription = pageIsFocused.subscribe((isFocused) =>
      isFocused ? transaction.onViewFocus() : transaction.onViewUnfocus(),
    );
    return () => subscription.unsubscribe();
  }, [transaction, isSettled, pageIsFocused]);

  return transaction;
};

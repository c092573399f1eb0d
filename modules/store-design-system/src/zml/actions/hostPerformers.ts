/*
 * Turns single actions into calls of the host's callbacks. Opening and closing check their link
 * with isSafeLink first and differ in what a refusal does: opening throws, while closing only
 * reports it. The other functions pass their fields on unchanged.
 */
import {
  isSafeLink,
  reportError,
  type ZMLActionClose,
  type ZMLActionCopy,
  type ZMLActionHapticFeedback,
  type ZMLActionModifyCart,
  type ZMLActionOpen,
  ZMLActionOpenMethod,
  type ZMLActionSetCart,
} from 'lumtor-store-core';
import type { ZMLActionDependencies } from './types';

/**
 * The error is thrown before the host is called, and in createZMLActionHandler it also keeps the
 * action's `onNext` from running.
 */
export const performZMLOpenAction = (
  { target, method }: ZMLActionOpen,
  viewId: string,
  dependencies: ZMLActionDependencies,
): void => {
  // A missing target is the bridge API's to refuse.
  if (target && !isSafeLink(target))
    throw new Error('Refused to open a link with an unsafe scheme');
  dependencies.onOpenDeeplink(viewId, target, method ?? ZMLActionOpenMethod.Navigate);
};

export const performZMLCloseAction = (
  { target, intention, popCount, popToId }: ZMLActionClose,
  viewId: string,
  dependencies: ZMLActionDependencies,
): void => {
  // `String` lets the check handle a target that is not text. An empty or missing target skips the
  // check.
  const isRefused = target && !isSafeLink(String(target));
  if (isRefused) reportError(new Error('Refused to open a link with an unsafe scheme'));
  // Only the link is dropped, so the page still closes with its `popCount` and `popToId`.
  const link = isRefused ? undefined : target;
  dependencies.onPageDismiss(viewId, { link, intention, popCount, popToId });
};

export const performZMLCopyAction = (
  { text }: ZMLActionCopy,
  dependencies: ZMLActionDependencies,
): void => dependencies.onCopy(text);

export const performZMLHapticFeedbackAction = (
  { hapticActions }: ZMLActionHapticFeedback,
  dependencies: ZMLActionDependencies,
): void => {
  // Keeps the order of the list. An empty list calls nothing.
  for (const { method } of hapticActions) dependencies.onHapticFeedback(method);
};

export const handleModifyCartAction = (
  { operations, operationId }: ZMLActionModifyCart,
  dependencies: ZMLActionDependencies,
): void => dependencies.onModifyCart(operations, operationId);

export const handleSetCartAction = (
  { cart, operationId }: ZMLActionSetCart,
  dependencies: ZMLActionDependencies,
): void => dependencies.onSetCart(cart, operationId);

export const performZMLClearSearchAction = (
  viewId: string,
  dependencies: ZMLActionDependencies,
): void => dependencies.onClearSearch(viewId);

import type { AnalyticsHelper } from 'lumtor-store-app-kit';
import { TranslationProviderImpl } from 'lumtor-store-core';
import type { DialogDescriptor } from 'lumtor-store-design-system';
import { confirmLogout, showLogoutDialog } from '.';

// The index is the button's position in the dialog model, so swapping cancel and confirm breaks
// these cases.
it.each([
  [0, ['tap negative', 'cancel']],
  [1, ['tap positive', 'confirm']],
])('button %i tracks the press, then calls back', (index, expected) => {
  // Tracking and callbacks write to one array, which makes their order part of the expectation.
  const calls: string[] = [];
  showLogoutDialog(
    { show: ({ dialogModel }: DialogDescriptor) => dialogModel.buttons[index]?.onPress?.() },
    TranslationProviderImpl.getInstance(),
    { trackGenericAction: (action, target) => calls.push(`${action} ${target}`) },
    () => calls.push('confirm'),
    () => calls.push('cancel'),
  );
  expect(calls).toEqual(expected);
});

// Covers the three ways to close the dialog, since an `exhaustMap` around it would ignore later
// taps if one of them did not complete.
it.each([
  ['the cancel button', ({ dialogModel }: DialogDescriptor) => dialogModel.buttons[0]?.onPress?.()],
  [
    'the confirm button',
    ({ dialogModel }: DialogDescriptor) => dialogModel.buttons[1]?.onPress?.(),
  ],
  ['a dismissal', ({ onDismiss }: DialogDescriptor) => onDismiss?.()],
])('`confirmLogout` completes after %s', (name, close) => {
  const onConfirm = jest.fn();
  const complete = jest.fn();
  confirmLogout(
    {
      analyticsHelper: { trackGenericAction: jest.fn() } as unknown as AnalyticsHelper,
      dialogProvider: { show: close },
      translationProvider: TranslationProviderImpl.getInstance(),
    },
    onConfirm,
  ).subscribe({ complete });
  expect(complete).toHaveBeenCalled();
  expect(onConfirm).toHaveBeenCalledTimes(name === 'the confirm button' ? 1 : 0);
});

import { TranslationProviderImpl } from 'lumtor-store-core';
import type { DialogDescriptor } from 'lumtor-store-design-system';
import { showLogoutDialog } from './showLogoutDialog';

it.each([
  [0, ['tap negative', 'cancel']],
  [1, ['tap positive', 'confirm']],
])('button %i tracks the press, then calls back', (index, expected) => {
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

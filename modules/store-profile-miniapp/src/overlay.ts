// The profile can be a tab, whose root does not cover the host's tab bar. So the epics' dialogs and
// the calling code sheet are shown in the "FullScreenOverlay" root, which the host mounts on request.
import { EnNavigationApi, reportError } from 'lumtor-store-core';
import {
  type DialogDescriptor,
  DialogProviderImpl,
  FullScreenComponentProviderImpl,
} from 'lumtor-store-design-system';
import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';

const openOverlay = () => {
  Keyboard.dismiss();
  EnNavigationApi.requests()
    .navigate({ path: 'FullScreenOverlay' })
    .catch((error: unknown) => reportError(error, 'The host did not open the overlay'));
};

export const overlayDialogProvider = {
  show(dialog: DialogDescriptor): void {
    DialogProviderImpl.getInstance().addDialog(dialog);
    openOverlay();
  },
};

export const overlayFullScreenComponentProvider = {
  show(render: () => ReactNode): void {
    FullScreenComponentProviderImpl.getInstance().show(render);
    openOverlay();
  },
  hide: (): void => FullScreenComponentProviderImpl.getInstance().hide(),
};

export type FullScreenComponentProvider = typeof overlayFullScreenComponentProvider;

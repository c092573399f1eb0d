import type { Store } from '@reduxjs/toolkit';
import {
  DialogProviderImpl,
  FullScreenComponentProviderImpl,
  ModalHost,
  RootOrderProvider,
  ToastProvider,
} from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { AppProvider } from './AppProvider';
import { RootErrorBoundary, type RootErrorBoundaryProps } from './RootErrorBoundary';

interface MiniAppRootProps extends RootErrorBoundaryProps {
  store: Store;
  /** Renders the process-wide toasts in this root. */
  withToasts?: boolean;
  /** Renders the process-wide dialog queue in this root. */
  withDialogs?: boolean;
  /** Renders the process-wide full-screen component in this root. */
  withFullScreenComponents?: boolean;
}

/** The outermost component of a mini-app: error boundary, providers and the requested hosts. */
export const MiniAppRoot = ({
  children,
  store,
  withDialogs = false,
  withFullScreenComponents = false,
  withToasts = false,
  ...boundaryProps
}: PropsWithChildren<MiniAppRootProps>) => (
  <RootOrderProvider>
    <RootErrorBoundary {...boundaryProps}>
      <AppProvider store={store}>
        {withToasts && <ToastProvider />}
        {withFullScreenComponents ? (
          <ModalHost content={children}>
            <FullScreenComponentProviderImpl
              ref={FullScreenComponentProviderImpl.getInstance().ref}
            />
          </ModalHost>
        ) : (
          children
        )}
        {withDialogs && <DialogProviderImpl />}
      </AppProvider>
    </RootErrorBoundary>
  </RootOrderProvider>
);

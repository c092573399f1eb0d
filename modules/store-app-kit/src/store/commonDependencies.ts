/*
 * Collects the shared services when called, not on import, so that a store can pass them to its
 * epics.
 */
import { LumtorError, TranslationProviderImpl } from 'lumtor-store-core';
import { DialogProviderImpl, ToastProvider } from 'lumtor-store-design-system';
import { AnalyticsHelper } from '../analytics';

/** The singletons that the epics of most mini-apps depend on. */
export const commonDependencies = () => ({
  analyticsHelper: AnalyticsHelper.getInstance(),
  dialogProvider: DialogProviderImpl.getInstance(),
  toastProvider: ToastProvider.getInstance(),
  translationProvider: TranslationProviderImpl.getInstance(),
});

export type CommonDependencies = ReturnType<typeof commonDependencies>;

/**
 * Asks only for `show`, so any object with that method will do. It fits `onEpicError` of
 * `createAppStore` when the dependencies include a toast provider.
 */
export const showGenericErrorToast = ({
  toastProvider,
}: {
  toastProvider: Pick<ToastProvider, 'show'>;
}): void => {
  toastProvider.show(LumtorError.generic.getMessage());
};

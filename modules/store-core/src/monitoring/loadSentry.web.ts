import type { loadSentry as nativeLoadSentry } from './loadSentry';

export const loadSentry: typeof nativeLoadSentry = () => import('@sentry/browser');

import type { loadSentry as OnPhones } from './loadSentry';

export const loadSentry: typeof OnPhones = () => import('@sentry/browser');

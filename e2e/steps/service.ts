import { expect, type Page } from '@playwright/test';
import { getLedger, type RunningService } from 'lumtor-service';

/** Posts to the service's test API. */
export const control = async (page: Page, path: string, data: object) =>
  expect(await page.request.post(`/_control/${path}`, { data })).toBeOK();

/** The bodies of the requests that the service has received at a path. */
export const bodies = (service: RunningService, path: string) =>
  service
    .received()
    .filter((request) => request.path === path && request.method !== 'OPTIONS')
    .map(({ body }) => JSON.parse(JSON.stringify(body ?? null)));

/** Every charge and cancel, such as "charge ORDER 3878 CARD". A debt has no payment method. */
export const ledger = (service: RunningService) =>
  getLedger(service).map(({ amount, kind, option, type }) =>
    [type, kind, amount, option?.paymentMethod].filter(Boolean).join(' '),
  );

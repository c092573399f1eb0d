import { arrayOrEmpty, isRecord, maybe } from 'lumtor-store-core';
import { AnalyticsContextsSchema } from 'lumtor-store-page-platform';
import * as v from 'valibot';

export const LaunchProperties = v.object({
  viewId: v.string(),
  pageId: v.string(),
  requestParams: maybe(v.union([v.string(), v.custom<Record<string, unknown>>(isRecord)])),
  presentationMode: maybe(v.string()),
  basketPosition: maybe(v.object({ x: v.number(), y: v.number() })),
  featureFlags: arrayOrEmpty(v.looseObject({ name: v.string() })),
  errorStyle: maybe(v.string()),
  showLoadingIndicator: maybe(v.boolean()),
  analyticsContexts: AnalyticsContextsSchema,
});

import { arrayOrEmpty, isRecord, maybe, maybeString } from 'lumtor-store-core';
import * as v from 'valibot';
import type { PageComponent } from './PageComponent';
import type { PageDocument, PageHeader, PagePresentation } from './PageDocument';

// These check the envelope only. A tree can hold thousands of nodes, so it is not copied here:
// processing checks its structure, and the renderer the documents in its leaves.
const anyObject = <Type>() => v.custom<Type>(isRecord);

export const PageComponentSchema = v.custom<PageComponent>(
  (value) => isRecord(value) && typeof value.type === 'string',
);

export const AnalyticsContextsSchema = arrayOrEmpty(
  v.looseObject({ schema: v.string(), data: anyObject<Record<string, unknown>>() }),
);

/** Its trees are checked like the body's. */
const PageHeaderSchema = v.pipe(
  v.looseObject({ title: maybeString }),
  v.transform((header) => header as unknown as PageHeader<PageComponent>),
);

export const PageDocumentSchema: v.GenericSchema<unknown, PageDocument> = v.looseObject({
  id: v.fallback(v.string(), ''),
  header: maybe(PageHeaderSchema),
  body: PageComponentSchema,
  presentation: maybe(anyObject<PagePresentation>()),
  analytics: maybe(v.looseObject({ contexts: AnalyticsContextsSchema })),
  featureFlags: maybe(v.array(v.unknown())),
});

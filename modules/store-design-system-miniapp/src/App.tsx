import { RootErrorBoundary } from 'lumtor-store-app-kit';
import { isRecord, maybe, parseOrThrow } from 'lumtor-store-core';
import type { ComponentType } from 'react';
import * as v from 'valibot';
import { Snackbar } from './snackbar/Snackbar';
import { AsyncZMLView } from './zmlView/AsyncZMLView';
import { ZMLView } from './zmlView/ZMLView';

const finiteNumber = v.pipe(v.number(), v.finite());

/** A root still renders without its ids. The bridge API refuses the events that need them. */
const eventId = maybe(v.string()) as unknown as v.GenericSchema<unknown, string>;

const ZMLViewProperties = v.object({
  sizeFlexibility: maybe(finiteNumber),
  viewId: eventId,
  zml: v.optional(v.unknown()),
});

const AsyncZMLViewProperties = v.object({
  sizeFlexibility: maybe(finiteNumber),
  urlPath: v.string(),
  viewId: eventId,
});

const SnackbarProperties = v.object({
  dismissTimeout: maybe(finiteNumber),
  isVisible: maybe(v.boolean()),
  message: v.fallback(v.string(), ''),
  pageId: eventId,
  pageParams: maybe(v.custom<Record<string, unknown>>(isRecord)),
  timestamp: v.optional(v.unknown()),
  viewId: eventId,
});

interface RootProps<Schema extends v.GenericSchema> {
  component: ComponentType<v.InferOutput<Schema>>;
  properties: object;
  schema: Schema;
}

/** A component of its own, so that invalid launch properties throw inside the error boundary. */
const ParsedRoot = <Schema extends v.GenericSchema<unknown, object>>({
  component: Component,
  properties,
  schema,
}: RootProps<Schema>) => <Component {...parseOrThrow(schema, properties, 'launch properties')} />;

/** These roots are embedded in the host's screens, so they render nothing after an error. */
const Root = <Schema extends v.GenericSchema<unknown, object>>(props: RootProps<Schema>) => (
  <RootErrorBoundary isScreen={false} resetKey={props.properties}>
    <ParsedRoot {...props} />
  </RootErrorBoundary>
);

export const ZMLViewRoot = (properties: object) => (
  <Root component={ZMLView} properties={properties} schema={ZMLViewProperties} />
);

export const AsyncZMLViewRoot = (properties: object) => (
  <Root component={AsyncZMLView} properties={properties} schema={AsyncZMLViewProperties} />
);

export const SnackbarRoot = (properties: object) => (
  <Root component={Snackbar} properties={properties} schema={SnackbarProperties} />
);

/*
 * Fetches an API path for a page, checks the body against a schema, and gives back the result with
 * ways to reload or replace it.
 */
import { useCallback, useEffect, useState } from 'react';
import * as v from 'valibot';
import type { Host } from '../host';
import { focusedViewId } from '../navigation';
import { useStore } from '../useStore';

export interface PageProps {
  host: Host;
  viewId: string;
}

/** Reloads whenever the page comes back to the top, since a mini-app may have sent a rating. */
export const useResponse = <T>(
  { host, viewId }: PageProps,
  path: string,
  schema: v.GenericSchema<unknown, T>,
) => {
  const isFocused = focusedViewId(useStore(host.shown)) === viewId;
  const [response, setResponse] = useState<T | 'failed'>();
  // The schema has to keep its identity between renders, since a new one changes reload and makes
  // a focused page fetch again.
  const reload = useCallback(() => {
    // A failed request or parse shows as 'failed' only while nothing has loaded; after that the
    // old response stays.
    host.service
      .request('GET', path)
      .then((body) => setResponse(v.parse(schema, body)))
      .catch(() => setResponse((current) => current ?? 'failed'));
  }, [host, path, schema]);
  useEffect(() => {
    if (isFocused) reload();
  }, [isFocused, reload]);
  return [response, reload, setResponse] as const;
};

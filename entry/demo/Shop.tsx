/*
 * Fetches the tile wall, checks its outer shape and renders it with handlers for its actions.
 * `Shop` moves from loading to either the wall or an error with a retry, while `Wall` passes each
 * action through `debounceCartAction` before the design system handles it.
 */
import { isNetworkError, isRecord, RepositoryProviderImpl, type ZMLRoot } from 'lumtor-store-core';
import {
  Color,
  ErrorView,
  ErrorViewKind,
  FullScreenLoading,
  useZMLActionHandler,
  ZML,
  ZMLSizeFlexibility,
} from 'lumtor-store-design-system';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { map, type Observable } from 'rxjs';
import { debounceCartAction, shopActions } from './shopActions';

/**
 * Checks only the version and the root component; what is nested deeper is left unchecked.
 */
const isDocument = (response: unknown): response is ZMLRoot =>
  isRecord(response) && typeof response.zmlVersion === 'string' && isRecord(response.component);

const fetchWall = (): Observable<ZMLRoot> =>
  RepositoryProviderImpl.getInstance()
    .asyncZMLRepository.fetchZML('documents/tile-wall')
    .pipe(
      map((response) => {
        if (isDocument(response)) return response;
        // An error thrown inside `map` reaches the subscriber's `error`, so a malformed document
        // ends up in the error view like a failed request.
        throw new Error('Invalid response from GET documents/tile-wall');
      }),
    );

const ignoreReload = () => {};

const Wall = ({ viewId, wall }: { viewId: string; wall: ZMLRoot }) => {
  const handleAction = useZMLActionHandler(viewId, shopActions, ignoreReload);
  // The action is rewritten before it is handled, because the rewrite adds the change to the
  // quantity that the cart holds before this press.
  const onAction = useCallback<typeof handleAction>(
    (action) => handleAction(debounceCartAction(action)),
    [handleAction],
  );
  return (
    <ScrollView style={{ backgroundColor: Color.White }}>
      <ZML onAction={onAction} sizeFlexibility={ZMLSizeFlexibility.Height} zml={wall} />
    </ScrollView>
  );
};

/** Renders the service's tile wall. */
export const Shop = ({ viewId }: { viewId: string }) => {
  const [wall, setWall] = useState<ZMLRoot>();
  const [failure, setFailure] = useState<unknown>();
  // Only its change matters: it is the effect's dependency, so raising it from 0 to 1 runs the
  // fetch again.
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a retry must fetch again
  useEffect(() => {
    // Clearing the old failure brings the loading screen back during a retry.
    setFailure(undefined);
    const request = fetchWall().subscribe({ next: setWall, error: setFailure });
    return () => request.unsubscribe();
  }, [attempt]);

  if (wall) return <Wall viewId={viewId} wall={wall} />;
  if (!failure) return <FullScreenLoading />;
  return (
    <ErrorView
      kind={isNetworkError(failure) ? ErrorViewKind.Network : ErrorViewKind.Standard}
      onButtonPress={() => setAttempt(attempt + 1)}
    />
  );
};

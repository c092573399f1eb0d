import { isNetworkError, type ZMLRoot } from 'lumtor-store-core';
import {
  attemptAction,
  Color,
  createZMLActionHandler,
  ErrorView,
  ErrorViewKind,
  FullScreenLoading,
  ZML,
  ZMLSizeFlexibility,
} from 'lumtor-store-design-system';
import { useEffect, useMemo, useState } from 'react';
import { ScrollView } from 'react-native';
import { fetchWall } from './fetchWall';
import { pressOfPage } from './pressOfPage';
import { shopActions } from './shopActions';

const Wall = ({ viewId, wall }: { viewId: string; wall: ZMLRoot }) => {
  const onAction = useMemo(() => {
    const handle = createZMLActionHandler(viewId, shopActions, () => undefined);
    return (action: Parameters<typeof handle>[0]) =>
      attemptAction(() => handle(pressOfPage(action)));
  }, [viewId]);
  return (
    <ScrollView style={{ backgroundColor: Color.White }}>
      <ZML onAction={onAction} sizeFlexibility={ZMLSizeFlexibility.Height} zml={wall} />
    </ScrollView>
  );
};

/** The service's products, in its own markup. */
export const Shop = ({ viewId }: { viewId: string }) => {
  const [wall, setWall] = useState<ZMLRoot>();
  const [failure, setFailure] = useState<unknown>();
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt asks anew
  useEffect(() => {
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

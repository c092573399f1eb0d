import { isNetworkError, type ZMLRoot } from 'lumtor-store-core';
import {
  AccessibilitySettingsProvider,
  attemptAction,
  Color,
  createZMLActionHandler,
  ErrorView,
  ErrorViewKind,
  FullScreenLoading,
  Theme,
  ZML,
  ZMLSizeFlexibility,
} from 'lumtor-store-design-system';
import { useEffect, useMemo, useState } from 'react';
import { ScrollView } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { fetchWall } from './fetchWall';
import { pressOfItsOwn } from './pressOfItsOwn';
import { shopActions } from './shopActions';

const Wall = ({ viewId, wall }: { viewId: string; wall: ZMLRoot }) => {
  const onAction = useMemo(() => {
    const handle = createZMLActionHandler(viewId, shopActions, () => undefined);
    return (action: Parameters<typeof handle>[0]) =>
      attemptAction(() => handle(pressOfItsOwn(action)));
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

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <AccessibilitySettingsProvider>
        <Theme>
          {wall ? (
            <Wall viewId={viewId} wall={wall} />
          ) : failure ? (
            <ErrorView
              kind={isNetworkError(failure) ? ErrorViewKind.Network : ErrorViewKind.Standard}
              onButtonPress={() => setAttempt(attempt + 1)}
            />
          ) : (
            <FullScreenLoading />
          )}
        </Theme>
      </AccessibilitySettingsProvider>
    </GestureHandlerRootView>
  );
};

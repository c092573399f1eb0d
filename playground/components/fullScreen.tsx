/*
 * Shows error and loading views that normally take up a whole screen, confined to frames of fixed
 * height so that several fit on one page. The last state opens a bottom sheet through a presenter
 * object, which is linked by its ref to the provider rendered in that frame.
 */
import {
  Body1,
  BottomSheet,
  ErrorView,
  ErrorViewKind,
  FilledButton,
  FullScreenComponentProviderImpl,
  FullScreenLoading,
  FullScreenLoadingOverlay,
  Stack,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ScreenFrame } from './ScreenFrame';
import { State } from './State';

/**
 * `show`, `hide` and the ref given to the rendered provider all belong to this one object.
 */
const presenter = FullScreenComponentProviderImpl.getInstance();

/**
 * Passed to `presenter.show` as a function, not as an element. The gesture root fills its parent,
 * and closing the sheet calls `hide` on the same presenter that showed it.
 */
const sheet = () => (
  <GestureHandlerRootView style={StyleSheet.absoluteFill}>
    <BottomSheet
      onClose={() => presenter.hide()}
      renderContent={() => (
        <Stack paddingHorizontal={16} paddingVertical={16}>
          <Body1>{'+49 Deutschland'}</Body1>
        </Stack>
      )}
    />
  </GestureHandlerRootView>
);

export default () => {
  const [retries, setRetries] = useState(0);
  // Shared by both error views, so a press in the second also raises the number printed under the
  // first.
  const retry = () => setRetries((count) => count + 1);
  return (
    <>
      <State name="ErrorView: network">
        <ScreenFrame height={560}>
          <ErrorView kind={ErrorViewKind.Network} onButtonPress={retry} />
        </ScreenFrame>
        <Body1 testID="Retries">{retries}</Body1>
      </State>
      <State name="ErrorView: standard, elevated footer">
        <ScreenFrame height={560}>
          <ErrorView kind={ErrorViewKind.Standard} onButtonPress={retry} renderElevatedFooter />
        </ScreenFrame>
      </State>
      <State name="FullScreenLoading">
        <ScreenFrame height={200}>
          <FullScreenLoading backgroundColor="WHITE" />
        </ScreenFrame>
      </State>
      <State name="FullScreenLoadingOverlay">
        <ScreenFrame height={200}>
          <Body1>{'Wird abgeschickt'}</Body1>
          <FullScreenLoadingOverlay />
        </ScreenFrame>
      </State>
      <State name="FullScreenComponentProviderImpl">
        <ScreenFrame height={400}>
          <FilledButton onPress={() => presenter.show(sheet)} title="Ländervorwahl wählen" />
          <FullScreenComponentProviderImpl ref={presenter.ref} />
        </ScreenFrame>
      </State>
    </>
  );
};

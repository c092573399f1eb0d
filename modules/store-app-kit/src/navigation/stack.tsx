import { CommonActions, type NavigationAction, type ParamListBase } from '@react-navigation/native';
import {
  createStackNavigator,
  type StackNavigationOptions,
  TransitionPresets,
} from '@react-navigation/stack';
import type { LocalizationProps } from 'lumtor-store-core';
import { BackButton, CloseButton, Color } from 'lumtor-store-design-system';
import type { ComponentProps, ReactNode } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { InertWhileCovered } from './InertWhileCovered';

const webScreenLayout = ({ children, route }: { children: ReactNode; route: { key: string } }) => (
  <>
    <InertWhileCovered routeKey={route.key} />
    {children}
  </>
);

/**
 * A stack navigator whose screens are plain views that stay attached below the top one. Pass
 * `detachInactiveScreens` to its `Navigator` for native screen containers. Never call
 * `enableScreens`: it is process-wide and would affect the other mounted roots.
 */
export const createAppStack = <Routes extends ParamListBase>() => {
  const { Group, Navigator: StackNavigator, Screen } = createStackNavigator<Routes>();
  // biome-ignore lint/correctness/noComponentHookFactories: called once, at module level
  const Navigator = ({
    detachInactiveScreens = false,
    screenOptions,
    ...props
  }: ComponentProps<typeof StackNavigator>) => (
    <StackNavigator
      screenLayout={Platform.OS === 'web' ? webScreenLayout : undefined}
      {...props}
      // On the web, react-native-screens 4.28 drops the style of a disabled `Screen`, which then has
      // no height. So it stays enabled there, and `detachPreviousScreen` keeps the screens attached.
      detachInactiveScreens={detachInactiveScreens || Platform.OS === 'web'}
      screenOptions={(context) => ({
        ...(!detachInactiveScreens && { detachPreviousScreen: false }),
        ...(typeof screenOptions === 'function' ? screenOptions(context) : screenOptions),
      })}
    />
  );
  return { Group, Navigator, Screen };
};

/** A header without shadow or title, with the design system's back button where one can go back. */
export const flatHeaderOptions: StackNavigationOptions = {
  headerBackButtonDisplayMode: 'minimal',
  headerLeft: ({ canGoBack, onPress }) =>
    canGoBack && onPress ? <BackButton onPress={onPress} /> : null,
  headerShadowVisible: false,
  // An empty title would still be a heading for screen readers.
  headerTitle: () => null,
  // On the web a card grows with its content, and scroll views inside it would not scroll.
  cardStyle: { flex: 1 },
};

/** For a screen with a map under its header: the button has a white circle to stand out. */
export const mapHeaderOptions: StackNavigationOptions = {
  headerLeft: ({ canGoBack, onPress }) =>
    canGoBack && onPress ? <BackButton onPress={onPress} style={styles.mapButton} /> : null,
  headerTransparent: true,
};

/** The flat header, with transitions on iOS only. */
export const getDefaultScreenOptions = ({
  l10n,
}: Pick<LocalizationProps, 'l10n'>): StackNavigationOptions => ({
  ...flatHeaderOptions,
  animation: Platform.OS === 'ios' ? 'default' : 'none',
  headerBackAccessibilityLabel: l10n('Generic.Action.Back.ACCESSIBILITY.LABEL'),
});

/** Slides up from the bottom on every platform. */
export const modalScreenOptions: StackNavigationOptions = {
  ...TransitionPresets.ModalSlideFromBottomIOS,
  animation: 'slide_from_bottom',
  presentation: 'modal',
};

export const transparentCardOptions: StackNavigationOptions = {
  cardStyle: { backgroundColor: 'transparent', flex: 1 },
};

export const headerCloseButton = (onPress: () => void): StackNavigationOptions => ({
  headerLeft: () => <CloseButton onPress={() => onPress()} />,
});

export const headerBackButton = (onPress: () => void): StackNavigationOptions => ({
  headerLeft: () => <BackButton onPress={() => onPress()} />,
});

/**
 * Goes back to the route if it is in the stack, and pushes it otherwise. Since React Navigation 7,
 * a plain `navigate` would push a second copy.
 */
export const navigateOrPop = (
  navigation: { dispatch(action: NavigationAction): void } | null | undefined,
  route: string,
  params?: object,
): void => {
  // A nested navigator reads `pop` from the params that name its screen.
  const nested = params && 'screen' in params ? { pop: true, ...params } : params;
  navigation?.dispatch(CommonActions.navigate(route, nested, { pop: true }));
};

const styles = StyleSheet.create({
  mapButton: { backgroundColor: Color.White, borderRadius: 20, height: 40, width: 40 },
});

import {
  BaseNavigationContainer,
  DefaultTheme,
  type InitialState,
  LinkingContext,
  LocaleDirContext,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import { Color, textInputFonts, useBackButton, useRootOrder } from 'lumtor-store-design-system';
import {
  type PropsWithChildren,
  type RefObject,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { I18nManager } from 'react-native';
import type { AnalyticsHelper } from '../analytics';
import { savedState } from './savedState';

export interface NavigatorContainerProps<Routes extends object> {
  analyticsHelper: Pick<AnalyticsHelper, 'trackScreen'>;
  /** Analytics screen names by route name. Routes without one are not tracked. */
  analyticsScreenNameList?: Partial<Record<string, string>>;
  backgroundColor?: string;
  navigationRef: RefObject<NavigationContainerRef<Routes> | null>;
  /** Starts from the saved navigation state, if there is one. */
  restoreNavigationState?: boolean;
  /** The navigation state is saved on the device while one of these routes is current. */
  saveStateWhiteList?: readonly string[];
}

/** React Navigation uses these for string header titles. */
const { medium, regular } = textInputFonts;

/** The host opens the links. */
const linking = {};

/** A mini-app's `NavigationContainer`, with screen tracking and saved navigation state. */
export const NavigatorContainer = <Routes extends object>({
  analyticsHelper,
  analyticsScreenNameList,
  backgroundColor = Color.White,
  children,
  navigationRef,
  restoreNavigationState = false,
  saveStateWhiteList,
}: PropsWithChildren<NavigatorContainerProps<Routes>>) => {
  const [initial, setInitial] = useState<{ state?: InitialState }>();
  const lastRoute = useRef<string>(undefined);
  const { disappear } = useRootOrder();
  const theme = useMemo(
    () => ({
      ...DefaultTheme,
      colors: { ...DefaultTheme.colors, background: backgroundColor },
      fonts: { regular, medium, bold: medium, heavy: medium },
    }),
    [backgroundColor],
  );

  useEffect(() => {
    if (restoreNavigationState) {
      savedState.read().then((state) => setInitial((current) => current ?? { state }));
    } else {
      savedState.remove();
      setInitial((current) => current ?? {});
    }
  }, [restoreNavigationState]);

  const currentRoute = (): string | undefined => navigationRef.current?.getCurrentRoute()?.name;

  const trackScreen = () => {
    const route = currentRoute();
    const screen = route && route !== lastRoute.current && analyticsScreenNameList?.[route];
    if (screen) analyticsHelper.trackScreen(screen);
    lastRoute.current = route;
  };

  const onStateChange = (state?: NavigationState) => {
    const route = currentRoute();
    if (route && saveStateWhiteList) {
      if (state && saveStateWhiteList.includes(route)) savedState.write(state);
      else savedState.remove();
    }
    trackScreen();
  };

  // The screens mount after this has subscribed, so their own handlers are called first. The Escape
  // key closes dialogs and sheets only.
  useBackButton((isEscapeKey) => {
    if (isEscapeKey) return false;
    if (navigationRef.current?.canGoBack()) {
      navigationRef.current.goBack();
      return true;
    }
    // The host closes the root now, but Android can unmount it after the next press.
    disappear();
    return false;
  });

  if (!initial) return null;
  // Not `NavigationContainer`, which takes the back press even if another root is in front.
  return (
    <LocaleDirContext value={I18nManager.getConstants().isRTL ? 'rtl' : 'ltr'}>
      <LinkingContext value={linking}>
        <BaseNavigationContainer
          initialState={initial.state}
          onReady={trackScreen}
          onStateChange={onStateChange}
          ref={navigationRef as RefObject<NavigationContainerRef<ParamListBase> | null>}
          theme={theme}
        >
          {children}
        </BaseNavigationContainer>
      </LinkingContext>
    </LocaleDirContext>
  );
};

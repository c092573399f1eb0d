import {
  DefaultTheme,
  type InitialState,
  NavigationContainer,
  type NavigationContainerRef,
  type NavigationState,
} from '@react-navigation/native';
import { Color, textInputFonts } from 'lumtor-store-design-system';
import {
  type PropsWithChildren,
  type RefObject,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { AnalyticsHelper } from '../analytics';
import { savedState } from './savedState';

export interface NavigatorContainerProps<Routes extends object> {
  analyticsHelper: Pick<AnalyticsHelper, 'trackScreen'>;
  /** The screen names by route; a route without one is not reported. */
  analyticsScreenNameList?: Partial<Record<string, string>>;
  /** Behind the screens. */
  backgroundColor?: string;
  /** The mini-app navigates through it, and finds the current route there. */
  navigationRef: RefObject<NavigationContainerRef<Routes> | null>;
  /** Begins where the customer was when the app ended on one of the listed routes. */
  restoreNavigationState?: boolean;
  /** The routes on which the way to the current screen is kept on the device. */
  saveStateWhiteList?: readonly string[];
}

/** For headers that get a plain text as their title. */
const { medium, regular } = textInputFonts;

/** Stands once in each mini-app, around its navigators. */
export const NavigatorContainer = <Routes extends object>({
  analyticsHelper,
  analyticsScreenNameList,
  backgroundColor = Color.White,
  children,
  navigationRef,
  restoreNavigationState = false,
  saveStateWhiteList,
}: PropsWithChildren<NavigatorContainerProps<Routes>>) => {
  const [start, setStart] = useState<{ state?: InitialState }>();
  const lastRoute = useRef<string>(undefined);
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
      savedState.read().then((state) => setStart((earlier) => earlier ?? { state }));
    } else {
      savedState.remove();
      setStart((earlier) => earlier ?? {});
    }
  }, [restoreNavigationState]);

  const currentRoute = (): string | undefined => navigationRef.current?.getCurrentRoute()?.name;

  const reportScreen = () => {
    const route = currentRoute();
    const screen = route && route !== lastRoute.current && analyticsScreenNameList?.[route];
    if (screen) analyticsHelper.trackScreen(screen);
    lastRoute.current = route;
  };

  const followState = (state?: NavigationState) => {
    const route = currentRoute();
    if (route && saveStateWhiteList) {
      if (state && saveStateWhiteList.includes(route)) savedState.write(state);
      else savedState.remove();
    }
    reportScreen();
  };

  if (!start) return null;
  return (
    <NavigationContainer
      // The page belongs to the host.
      documentTitle={{ enabled: false }}
      initialState={start.state}
      onReady={reportScreen}
      onStateChange={followState}
      ref={navigationRef}
      theme={theme}
    >
      {children}
    </NavigationContainer>
  );
};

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

  if (!initial) return null;
  return (
    <NavigationContainer
      // On the web, the host owns the document title.
      documentTitle={{ enabled: false }}
      initialState={initial.state}
      onReady={trackScreen}
      onStateChange={onStateChange}
      ref={navigationRef}
      theme={theme}
    >
      {children}
    </NavigationContainer>
  );
};

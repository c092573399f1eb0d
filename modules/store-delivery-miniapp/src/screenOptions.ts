import { useNavigation } from '@react-navigation/native';
import type { StackNavigationOptions, StackNavigationProp } from '@react-navigation/stack';
import {
  flatHeaderOptions,
  headerBackButton,
  headerCloseButton,
  modalScreenOptions,
} from 'lumtor-store-app-kit';
import { useLayoutEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HEADER_HEIGHT } from './components/layout';
import type { OnClose } from './DeliveryApi';
import type { DeliveryInitData } from './launchProperties';
import type { FeedbackRoutes } from './routes';

/** As high as the small header behind it. The default height differs per platform. */
export const useTransparentHeader = (): StackNavigationOptions => {
  const { top } = useSafeAreaInsets();
  return {
    ...flatHeaderOptions,
    headerStatusBarHeight: top,
    headerStyle: { height: top + HEADER_HEIGHT },
    headerTransparent: true,
  };
};

/** For sheets that can grow tall: the header's button would lie on top of their title. */
export const useHiddenHeader = () => {
  const navigation = useNavigation<StackNavigationProp<FeedbackRoutes>>();
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: false });
    return () => navigation.setOptions({ headerShown: true });
  }, [navigation]);
};

/** Without this, a screen that is pushed over a modal becomes a modal too. */
export const card: StackNavigationOptions = { presentation: 'card' };

export const modal: StackNavigationOptions = { ...modalScreenOptions, gestureEnabled: false };

export const opaqueHeaderWithoutButton: StackNavigationOptions = {
  headerLeft: () => null,
  headerTransparent: false,
};

/** Closes the mini-app. It is a back button if the host pushed the root onto its own stack. */
export const firstScreenButton = ({ presentationMode }: DeliveryInitData, onClose: OnClose) =>
  (presentationMode === 'NAVIGATION_STACK' ? headerBackButton : headerCloseButton)(onClose);

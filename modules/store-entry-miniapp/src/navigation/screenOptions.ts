import type { StackNavigationOptions } from '@react-navigation/stack';
import { modalScreenOptions } from 'lumtor-store-app-kit';

export const noHeader: StackNavigationOptions = { headerShown: false };

export const transparentHeader: StackNavigationOptions = { headerTransparent: true };

/** A flow that the customer leaves only through its own buttons. */
export const modalFlowOptions: StackNavigationOptions = {
  ...modalScreenOptions,
  gestureEnabled: false,
  headerShown: false,
};

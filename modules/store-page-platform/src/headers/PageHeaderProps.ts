import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import type { EdgeInsets } from 'react-native-safe-area-context';
import type { PresentationMode } from '../context';
import type { PageHeader, PresentationalComponent } from '../document';

export interface PageHeaderProps<Header = PageHeader> {
  header: Header;
  presentationMode?: PresentationMode;
  safeAreaInsets: EdgeInsets;
  statusBarSafeAreaCoverBackgroundColor: string;
  /** Of the page's body. */
  contentOffsetY: SharedValue<number>;
  onLayoutWithHeight: (height: number) => void;
  onHeaderBackButtonPress: () => void;
  /** Without it, a header leaves out its page components. */
  renderPageComponent?: (component: PresentationalComponent) => ReactNode;
}

export const headerStyles = StyleSheet.create({
  /** Lies over the body, which is inset by the header's height. */
  container: { left: 0, position: 'absolute', right: 0, top: 0, zIndex: 1 },
});

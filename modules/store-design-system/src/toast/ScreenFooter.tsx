import { type PropsWithChildren, useEffect, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { isInFront, useLatestCallback, useRootOrder } from '../screenHooks';
import { ToastProvider } from './ToastProvider';

/** Holds the buttons 16 points above the bottom of a screen. Toasts appear above them. */
export const ScreenFooter = ({
  children,
  style,
}: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => {
  const root = useRootOrder();
  const isRootInFront = useLatestCallback(() => isInFront(root));
  const [footer] = useState({ isRootInFront });
  useEffect(() => () => ToastProvider.getInstance().setFooterHeight(footer, 0), [footer]);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    ToastProvider.getInstance().setFooterHeight(footer, nativeEvent.layout.height);
  return (
    <View onLayout={onLayout} style={style}>
      {children}
    </View>
  );
};

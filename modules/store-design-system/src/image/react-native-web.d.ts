declare module 'react-native-web' {
  import type { ImgHTMLAttributes, Key, ReactElement } from 'react';
  import type { ImageStyle, StyleProp } from 'react-native';

  /** An element of the browser that takes the styles of React Native. */
  export function unstable_createElement(
    type: 'img',
    props: Omit<ImgHTMLAttributes<HTMLImageElement>, 'style'> & {
      key?: Key;
      style?: StyleProp<ImageStyle>;
    },
  ): ReactElement;
}

declare module 'react-native-web' {
  import type { ImgHTMLAttributes, Key, ReactElement } from 'react';
  import type { StyleProp } from 'react-native';

  /** An element of the browser that takes the styles of React Native beside those of CSS. */
  export function unstable_createElement(
    type: 'div' | 'img',
    props: Omit<ImgHTMLAttributes<HTMLImageElement>, 'style'> & {
      key?: Key;
      style?: StyleProp<object>;
    },
  ): ReactElement;
}

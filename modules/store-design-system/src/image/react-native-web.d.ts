declare module 'react-native-web' {
  import type { ImgHTMLAttributes, Key, ReactElement } from 'react';
  import type { StyleProp } from 'react-native';

  /** Creates a DOM element that accepts both React Native and CSS styles. */
  export function unstable_createElement(
    type: 'div' | 'img',
    props: Omit<ImgHTMLAttributes<HTMLImageElement>, 'style'> & {
      key?: Key;
      style?: StyleProp<object>;
    },
  ): ReactElement;
}

import type { TextStyle } from 'react-native';

/** Nothing of the field can be seen, but iOS gives touches only to what is drawn at all. */
export const unseenField: TextStyle = { opacity: 0.02 };

/** Within bottom sheets, Android's own touchables miss presses; those of the gesture system don't. */
export { TouchableHighlight, TouchableOpacity } from 'react-native-gesture-handler';

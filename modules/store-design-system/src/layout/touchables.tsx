export { TouchableHighlight, TouchableOpacity } from 'react-native';

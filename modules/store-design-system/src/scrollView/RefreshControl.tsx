/** On Android, a `GestureScrollView` only yields to gesture-handler's own refresh control. */
export { RefreshControl } from 'react-native-gesture-handler';

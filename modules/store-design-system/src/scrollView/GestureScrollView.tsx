/** The scroll view of lists. It cooperates with the pan gestures around and inside it. */
export { ScrollView as GestureScrollView } from 'react-native-gesture-handler';

/*
 * Everything tappable uses React Native's responder system, where the innermost view wins. Do not
 * switch to gesture-handler's touchables: on Android an active one cancels the responder touches
 * inside it, so a button in a product tile would open the product. gesture-handler's pans and
 * scroll views (sheets, the pager) cancel a press only once they activate, which is what we want.
 */
export { TouchableHighlight, TouchableOpacity } from 'react-native';

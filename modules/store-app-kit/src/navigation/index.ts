export { NavigatorContainer } from './NavigatorContainer';
export { NavigatorKeyboardAvoiding } from './NavigatorKeyboardAvoiding';
export { type DeeplinkSegment, parseDeeplink } from './parseDeeplink';
export {
  useCloseButton,
  useFocusedBackButton,
  useInitialA11yFocus,
  useStayWhile,
} from './screenHooks';
export {
  createAppStack,
  flatHeaderOptions,
  getDefaultScreenOptions,
  headerBackButton,
  headerCloseButton,
  mapHeaderOptions,
  modalScreenOptions,
  navigateOrPop,
  transparentCardOptions,
} from './stack';

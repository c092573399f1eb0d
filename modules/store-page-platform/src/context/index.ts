export {
  type OnZMLAction,
  type PageContext,
  PageContextProvider,
  type PageErrorStyle,
  type PresentationMode,
  type ScrollDirection,
  usePageContext,
} from './PageContext';

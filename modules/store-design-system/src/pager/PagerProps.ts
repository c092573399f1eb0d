import type { ReactNode, Ref } from 'react';
import type { SharedValue } from 'react-native-reanimated';

export interface PagerProps {
  /** One view for each page. */
  children: ReactNode[];
  ref?: Ref<PagerHandle>;
  width: number;
  /** Pages narrower than the pager stand in its middle, with their neighbours at their sides. */
  pageWidth?: number;
  /** The page that it starts with. */
  initialPage?: number;
  scrollEnabled?: boolean;
  /** Receives how far the pages have been moved, also while they move. */
  offset?: SharedValue<number>;
  /** Called with the page on which the pager has come to rest, which may be the same as before. */
  onRest?: (page: number) => void;
}

export interface PagerHandle {
  /** Where it rests, or where it was sent; nothing while the customer moves the pages. */
  readonly page?: number;
  scrollToPage: (page: number) => void;
}

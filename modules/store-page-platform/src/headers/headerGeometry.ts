import type { PresentationMode } from '../context';
import type { PageHeader, PageHeaderImage } from '../document';

export const BAR_HEIGHT = 48;
const MIN_IMAGE_HEIGHT = 120;
const DEFAULT_IMAGE_HEIGHT = 250;

/** These modes have a back or a close button. */
export const hasNavigationButton = (mode: PresentationMode | undefined): boolean =>
  mode === 'NAVIGATION_STACK' || mode === 'MODAL_FULL_SCREEN';

export const getImageHeight = (image: PageHeaderImage | undefined, windowWidth: number): number => {
  if (!image) return 0;
  if (typeof image.height === 'number') return Math.max(image.height, MIN_IMAGE_HEIGHT);
  if (!image.aspectRatio) return DEFAULT_IMAGE_HEIGHT;
  const [width = Number.NaN, height = 1] = String(image.aspectRatio).split('/').map(Number);
  const imageHeight = (windowWidth * height) / width;
  return Number.isFinite(imageHeight)
    ? Math.max(imageHeight, MIN_IMAGE_HEIGHT)
    : DEFAULT_IMAGE_HEIGHT;
};

/** The scroll offset beyond which the default header is collapsed. */
export const getCollapseOffset = (imageHeight: number, topInset: number): number =>
  imageHeight > 0 ? imageHeight - BAR_HEIGHT - topInset : 10;

/** How much of the page's top a header still covers when the body is scrolled. */
export const getCollapsedHeaderHeight = (
  header: PageHeader,
  mode: PresentationMode | undefined,
  topInset: number,
  headerHeight: number,
): number => {
  if (header.type === 'ZML' || header.type === 'STATIC') return headerHeight;
  return topInset + (hasNavigationButton(mode) ? BAR_HEIGHT : 0);
};

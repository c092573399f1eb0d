import { Image, imageSource, RichText, TextType } from 'lumtor-store-design-system';
import { createContext, use, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { DefaultPageHeader, PageHeaderImage } from '../document';
import { toNumber } from '../flow';
import { getCollapseOffset, getImageHeight, hasNavigationButton } from './headerGeometry';
import type { PageHeaderProps } from './PageHeaderProps';
import { useHeaderContentStyles } from './useCollapsingHeader';

/** The props of the page's header, for `pageHeaderContent`. */
export const PageHeaderContext = createContext<PageHeaderProps | undefined>(undefined);

const PageHeaderContent = () => {
  const props = use(PageHeaderContext);
  if (!props || props.header.type === 'STATIC' || props.header.type === 'ZML') return null;
  return <DefaultHeaderContent {...props} header={props.header} />;
};

/**
 * The image and the large title of the default header. The page's body renders them in its top inset,
 * because only the content of a scroll view moves in the same frame as that content.
 */
export const pageHeaderContent = <PageHeaderContent />;

const DefaultHeaderContent = ({
  contentOffsetY,
  header,
  presentationMode,
  renderPageComponent,
  safeAreaInsets,
}: PageHeaderProps<DefaultPageHeader>) => {
  const { image, isCollapsed } = header;
  const { width } = useWindowDimensions();
  const imageHeight = getImageHeight(image, width);
  const { imageStyle, largeTitleStyle } = useHeaderContentStyles({
    collapseOffset: getCollapseOffset(imageHeight, safeAreaInsets.top),
    contentOffsetY,
    hasStickyBar: hasNavigationButton(presentationMode),
    imageHeight,
  });

  return (
    <View style={styles.content}>
      {image && (
        <Animated.View style={[styles.image, { height: imageHeight }, imageStyle]}>
          <HeaderImage
            height={imageHeight}
            image={image}
            renderPageComponent={renderPageComponent}
            width={width}
          />
        </Animated.View>
      )}
      {!isCollapsed && (
        <Animated.View style={largeTitleStyle}>
          <LargeTitle header={header} />
        </Animated.View>
      )}
    </View>
  );
};

export const LargeTitle = ({ header: { padding, title } }: { header: DefaultPageHeader }) => (
  <View
    accessible={Boolean(title)}
    role={title ? 'heading' : undefined}
    style={{
      paddingBottom: toNumber(padding?.bottom) ?? 12,
      paddingLeft: toNumber(padding?.left) ?? 16,
      paddingRight: toNumber(padding?.right) ?? 16,
    }}
  >
    <RichText markdown={title} numberOfLines={3} textType={TextType.Header1} />
  </View>
);

interface HeaderImageProps extends Pick<PageHeaderProps, 'renderPageComponent'> {
  image: PageHeaderImage;
  height: number;
  width: number;
}

const HeaderImage = ({
  height,
  image: { imageId, overlay },
  renderPageComponent,
  width,
}: HeaderImageProps) => {
  const configuration = useMemo(
    () =>
      ({
        resizeMode: 'cover',
        source: imageSource({ height, source: { id: imageId }, width }),
      }) as const,
    [height, imageId, width],
  );
  const margin = toNumber(overlay?.margin) ?? 0;
  const position =
    overlay?.position === 'BOTTOM'
      ? { bottom: margin }
      : { top: overlay?.position === 'TOP' ? margin : 0 };

  return (
    <>
      <Image imageConfiguration={configuration} style={styles.picture} />
      {overlay?.pageComponent && renderPageComponent && (
        <View style={[styles.overlay, position]}>{renderPageComponent(overlay.pageComponent)}</View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'none' },
  image: { left: 0, overflow: 'hidden', position: 'absolute', right: 0, top: 0 },
  overlay: { left: 0, position: 'absolute', right: 0 },
  picture: { height: '100%', width: '100%' },
});

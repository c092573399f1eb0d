/*
 * Covers a regular or mini tile whose product is unavailable. The upper part is a tinted square
 * holding the reason and a link; the lower part is a translucent veil that carries a white panel
 * when there are replacements to show. The link and the panel both call the one
 * `onAlternativesPress` callback, so the parent decides what opens. The container and its two
 * halves are `box-none`: they take no touches themselves, and a press beside the link or panel
 * falls through to whatever lies beneath.
 */
import {
  type UnavailableStatus,
  useLocalization,
  ZMLUnavailabilityPresentationStyle,
} from 'lumtor-store-core';
import { Platform, StyleSheet, View } from 'react-native';
import { ariaProps } from '../../../accessibility';
import { DimmingTouchable } from '../../../buttons';
import { Image, imageSource } from '../../../image';
import { Icon } from '../../../layout';
import { Caption1, Color, colorWithOpacity, Subtitle2 } from '../../../theme';

interface Props {
  /**
   * Reaches the screen only as the fallback for `secondaryColor`, which tints the upper square and
   * the boxes behind the pictures. With neither given, both are white.
   */
  color?: string;
  secondaryColor?: string;
  presentationStyle?: string;
  unavailabilityStatus: UnavailableStatus;
  onAlternativesPress: () => void;
}

/**
 * On phones the tile's accessibility container announces the status and offers the alternatives.
 * On web, the overlay's own link and button do.
 */
const overlayA11yProps =
  Platform.OS === 'web' ? {} : ariaProps({ accessibilityElementsHidden: true, accessible: true });

const maxReplacements = 3;
/**
 * Sets the requested image size, the picture boxes and the row height together. Three pictures
 * need 3 × 48 + 2 × 9 = 162 points of width; on a narrower tile the third wraps and is clipped.
 */
const replacementSize = 48;
/**
 * Both rows of the panel cancel this sideways with a negative margin, so for them it only acts
 * above and below.
 */
const panelPadding = 12;
/** More lines would push the link out of a mini tile. */
const maxMiniTileLines = 3;

/** Shows the reason over the product image, and the replacements below it. */
export const SellingUnitRegularTileUnavailabilityOverlay = ({
  color = Color.White,
  onAlternativesPress,
  presentationStyle,
  secondaryColor = color,
  unavailabilityStatus: { label, replacements = [] },
}: Props) => {
  const { l10n } = useLocalization();
  const isMini = presentationStyle === ZMLUnavailabilityPresentationStyle.SellingUnitMiniTile;
  // `slice` also accepts shorter lists. An empty result drops the panel but keeps the veil. The
  // ids become React keys, so they must be unique within a status.
  const shown = replacements.slice(0, maxReplacements);

  // The upper half is as tall as the tile is wide. On a tile of 160 × 260 points the lower half
  // starts at 160 and is 260 tall, of which the container leaves 100 visible.
  return (
    <View {...overlayA11yProps} style={[StyleSheet.absoluteFill, styles.container]}>
      <View
        style={[
          styles.topHalf,
          isMini && styles.mini,
          { backgroundColor: colorWithOpacity(secondaryColor, 0.85) },
        ]}
      >
        <Subtitle2 numberOfLines={isMini ? maxMiniTileLines : undefined} style={styles.label}>
          {label}
        </Subtitle2>
        <DimmingTouchable
          accessibilityRole="link"
          hitSlop={linkHitSlop}
          onPress={onAlternativesPress}
        >
          <Caption1 style={styles.link}>
            {l10n('ProductTile.UnavailableProductMoreInfoHyperlink.Title.COPY')}
          </Caption1>
        </DimmingTouchable>
      </View>
      <View style={styles.bottomHalf}>
        {shown.length > 0 && (
          <DimmingTouchable activeOpacity={1} onPress={onAlternativesPress} style={styles.panel}>
            <View style={styles.images}>
              {shown.map(({ imageId, sellingUnitId }) => (
                <View
                  key={sellingUnitId}
                  style={[styles.background, { backgroundColor: secondaryColor }]}
                >
                  <Image
                    imageConfiguration={{
                      resizeMode: 'contain',
                      source: imageSource({
                        height: replacementSize,
                        source: { id: imageId },
                        width: replacementSize,
                      }),
                    }}
                    style={styles.image}
                  />
                </View>
              ))}
            </View>
            <View style={styles.action}>
              <Caption1>{l10n('Lister.ProductTile.PickAlternativeButton.Title.COPY')}</Caption1>
              <Icon iconKey="rightChevron" style={styles.chevron} />
            </View>
          </DimmingTouchable>
        )}
      </View>
    </View>
  );
};

/**
 * The top value stays below the gap of 6 between label and link, so the touch area does not reach
 * the label. Being declared after the component is fine, because it is read only at render.
 */
const linkHitSlop = { bottom: 8, left: 8, right: 8, top: 4 };

const styles = StyleSheet.create({
  /** Spans the tile, because a narrow one has no room for a second line. */
  action: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 4,
    justifyContent: 'center',
    marginHorizontal: -panelPadding,
  },
  background: { borderRadius: 8, height: replacementSize, width: replacementSize },
  /** Taller than the remaining space; the container clips it. */
  bottomHalf: {
    backgroundColor: 'rgba(255,255,255, 0.40)',
    height: '100%',
    pointerEvents: 'box-none',
  },
  chevron: { height: 9, tintColor: Color.Black, width: 9 },
  container: { overflow: 'hidden', pointerEvents: 'box-none' },
  image: { aspectRatio: 1, height: replacementSize },
  /** Spans the tile. Images that don't fit wrap onto a clipped second row. */
  images: {
    alignItems: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 9,
    height: replacementSize,
    justifyContent: 'center',
    marginHorizontal: -panelPadding,
    overflow: 'hidden',
  },
  label: { color: Color.Grey4, textAlign: 'center' },
  link: { color: Color.Grey4, textDecorationLine: 'underline' },
  mini: { justifyContent: 'flex-start' },
  panel: { backgroundColor: Color.White, gap: 10, height: '100%', padding: panelPadding },
  topHalf: {
    alignItems: 'center',
    aspectRatio: 1,
    borderRadius: 10,
    gap: 6,
    justifyContent: 'center',
    padding: 12,
    pointerEvents: 'box-none',
    width: '100%',
  },
});

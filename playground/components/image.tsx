/*
 * Lays out images in rows that cover resize modes, loading, failure, sizing and tinting, mostly
 * for comparison by eye. Helpers build the image configurations, and the rows combine them with
 * placeholder and error configurations and styles. One example holds state, to change the source
 * of an image that is already on the page.
 */
import {
  Asset,
  Color,
  defaultPlaceholderConfiguration,
  Image,
  type ImageProps,
  imageSource,
  Subtitle1,
  Touchable,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { State } from './State';

/**
 * Asks for 140 × 96, which is wider than the 88 × 96 `picture` box, so the two modes can be told
 * apart. For an image of that shape, "contain" scales it to about 88 × 60 and leaves bands, while
 * "cover" keeps 140 × 96 and crops 52 from the width.
 */
const product = (id: string, resizeMode: 'contain' | 'cover' = 'contain') => ({
  resizeMode,
  source: imageSource({ source: { id }, width: 140, height: 96 }),
});

const placeholder = defaultPlaceholderConfiguration;
const failure = { source: Asset('error') };
/**
 * The failure examples depend on this id failing to load; if an image were ever served under it,
 * they would show that image instead.
 */
const missing = product('a-picture-that-nobody-has');

/**
 * Ids could not serve as keys, since a row may repeat an image: `missing` appears three times in
 * one of them.
 */
const Row = ({ images }: { images: ImageProps[] }) => (
  <View style={styles.row}>
    {images.map((props, position) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the images are never reordered
      <Image key={position} {...props} />
    ))}
  </View>
);

/**
 * The `Image` has no key, so it stays mounted when `id` changes and must recover from the failure
 * by itself. Adding `key={id}` would mount a fresh image and defeat the example. Further presses
 * set "milk" again and change nothing.
 */
const NextSource = () => {
  const [id, setId] = useState('a-picture-that-nobody-has');
  return (
    <View style={styles.row}>
      <Image
        errorConfiguration={failure}
        imageConfiguration={product(id)}
        placeholderConfiguration={placeholder}
        style={styles.picture}
      />
      <Touchable onPress={() => setId('milk')}>
        <Subtitle1>Nächstes Bild</Subtitle1>
      </Touchable>
    </View>
  );
};

/**
 * The loading examples use an empty `source`, which names nothing to fetch, so they don't depend
 * on network timing. The loaded example reuses the `waiting` placeholder style, whose green
 * background and round corners would be noticeable if they outlasted loading. Among the sizes, a
 * height of 64 with a ratio of 1.5 gives a width of 96.
 */
export default () => (
  <>
    <State name="Resize mode: contain, cover">
      <Row
        images={[
          { imageConfiguration: product('apples'), style: styles.picture },
          { imageConfiguration: product('apples', 'cover'), style: styles.picture },
        ]}
      />
    </State>
    <State name="Loading: with a placeholder, with a styled one, without">
      <Row
        images={[
          {
            imageConfiguration: { source: {} },
            placeholderConfiguration: placeholder,
            style: styles.picture,
          },
          {
            imageConfiguration: { source: {} },
            placeholderConfiguration: { ...placeholder, style: styles.waiting },
            style: styles.picture,
          },
          { imageConfiguration: { source: {} }, style: styles.picture },
        ]}
      />
    </State>
    <State name="Loaded: the placeholder and its style are gone">
      <Row
        images={[
          {
            imageConfiguration: product('milk'),
            placeholderConfiguration: { ...placeholder, style: styles.waiting },
            style: styles.picture,
          },
        ]}
      />
    </State>
    <State name="Failed: with an error image, with a placeholder, with neither">
      <Row
        images={[
          {
            errorConfiguration: failure,
            imageConfiguration: missing,
            placeholderConfiguration: placeholder,
            style: styles.picture,
          },
          {
            imageConfiguration: missing,
            placeholderConfiguration: placeholder,
            style: styles.picture,
          },
          { imageConfiguration: missing, style: styles.picture },
        ]}
      />
    </State>
    <State name="A new source after a failure">
      <NextSource />
    </State>
    <State name="Size: one side, one side and ratio, percentage width">
      <Row
        images={[
          { imageConfiguration: product('bread'), style: [styles.edge, { width: 64 }] },
          {
            imageConfiguration: product('bread'),
            style: [styles.edge, { aspectRatio: 1.5, height: 64 }],
          },
          {
            imageConfiguration: product('bread'),
            style: [styles.edge, { height: 64, width: '30%' }],
          },
        ]}
      />
    </State>
    <State name="Size: flex, absolute fill">
      <View style={styles.row}>
        <Image imageConfiguration={product('cheese')} style={[styles.edge, styles.rest]} />
        <View style={styles.picture}>
          <Image
            imageConfiguration={product('cheese')}
            style={[styles.edge, StyleSheet.absoluteFill]}
          />
        </View>
      </View>
    </State>
    <State name="Tinted, rounded, rotated">
      <Row
        images={[
          { imageConfiguration: { source: Asset('truck') }, style: [styles.icon, styles.red] },
          { imageConfiguration: { source: Asset('truck') }, style: [styles.icon, styles.faint] },
          { imageConfiguration: product('oranges', 'cover'), style: styles.round },
          {
            imageConfiguration: { source: Asset('chevron') },
            style: [styles.icon, { transform: [{ rotate: '90deg' }] }],
          },
        ]}
      />
    </State>
  </>
);

/**
 * `edge` draws a border so that the layout box is visible even where the picture doesn't fill it.
 * `rest` takes the width left in its row: 400 minus the 88 of `picture` and the gap of 12 leaves
 * 300. A radius of 24 is half of 48, which makes `round` a circle.
 */
const styles = StyleSheet.create({
  edge: { borderColor: Color.Grey2, borderWidth: 1 },
  faint: { tintColor: 'rgba(75, 133, 5, 0.4)' },
  icon: { height: 48, width: 48 },
  picture: { backgroundColor: Color.Grey0, height: 96, width: 88 },
  red: { tintColor: Color.Red1 },
  rest: { flex: 1, height: 96 },
  round: { borderRadius: 24, height: 48, width: 48 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  waiting: { backgroundColor: Color.Green5, borderRadius: 24 },
});

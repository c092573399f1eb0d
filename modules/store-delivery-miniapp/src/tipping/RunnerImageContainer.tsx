/*
 * Stacks two layers in one block: the photo sits centred at the bottom, and the animation, which
 * comes later and fills the block absolutely, is painted above it. Block, photo and bottom padding
 * are all scaled by `relativeSize` along the height.
 */
import {
  Color,
  Image,
  VectorAnimation,
  type VectorAnimationProps,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { relativeSize } from '../components/layout';

interface Props {
  animation: VectorAnimationProps['source'];
  imageUrl?: string;
}

/** The runner's photo with an animation over it, drawn for a block of 375 × 206. */
export const RunnerImageContainer = ({ animation, imageUrl }: Props) => {
  // One value gives width, height and, halved, the radius, so the photo stays round.
  const size = relativeSize(145, 'height');
  return (
    <View
      style={[
        styles.block,
        { height: relativeSize(206, 'height'), paddingBottom: relativeSize(22, 'height') },
      ]}
    >
      <Image
        imageConfiguration={{ source: { uri: imageUrl } }}
        style={{ backgroundColor: Color.Grey1, borderRadius: size / 2, height: size, width: size }}
      />
      <VectorAnimation source={animation} style={StyleSheet.absoluteFill} />
    </View>
  );
};

const styles = StyleSheet.create({ block: { alignItems: 'center', justifyContent: 'flex-end' } });

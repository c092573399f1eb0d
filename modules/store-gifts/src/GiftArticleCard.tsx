/*
 * Lays out one gift as an image above its name, its quantity and a pick button. It keeps no state:
 * the parent says whether a pick is loading and learns the picked id through `onPress`. The
 * remaining props go to `Card`, and that is how the accessibility label and actions get there.
 */
import {
  Body2,
  Card,
  type CardProps,
  Color,
  defaultPlaceholderConfiguration,
  FilledButton,
  Image,
  imageSource,
  Subtitle1,
  useAccessibilitySettings,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import type { GiftArticle, GiftId } from './gifts';

/**
 * `onPress` is left out to be declared anew with the article's id, and the role because the card
 * derives it from `accessible`.
 */
interface GiftArticleCardProps
  extends Omit<CardProps, 'accessibilityRole' | 'children' | 'onPress'> {
  article: GiftArticle;
  /** The size at which the image is requested. It shrinks or grows to fill the card. */
  imageWidth: number;
  imageHeight?: number;
  buttonTitle?: string;
  /** The button shows a spinner. */
  isLoading?: boolean;
  /**
   * Reached only through the button, so never for a selected article or while a screen reader is
   * on.
   */
  onPress?: (articleId: GiftId) => void;
}

const constants = { articleNameMaxLines: 2 };

/** Fills its parent. With a screen reader, the card's activate action replaces the button. */
export const GiftArticleCard = ({
  article,
  buttonTitle,
  imageWidth,
  imageHeight = imageWidth,
  isLoading,
  onPress,
  ...cardProps
}: GiftArticleCardProps) => {
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  // Always asks for a square image: a width of 168 means 168 by 168, whatever `imageHeight` says.
  // That prop only sets the height from which the layout grows or shrinks.
  const source = imageSource({
    source: { id: article.imageId },
    width: imageWidth,
    aspectRatio: 1,
  });

  // The adjustable role lets a screen reader offer increment and decrement, which makes sense only
  // if the card is a single element.
  return (
    <Card {...cardProps} accessibilityRole={cardProps.accessible ? 'adjustable' : undefined}>
      <View style={styles.card}>
        <Image
          imageConfiguration={{ source, resizeMode: 'contain' }}
          placeholderConfiguration={defaultPlaceholderConfiguration}
          style={[styles.image, { flexBasis: imageHeight }]}
        />
        <View style={article.selected ? styles.selectedContent : styles.content}>
          <View style={styles.texts}>
            <Subtitle1
              numberOfLines={constants.articleNameMaxLines}
              style={styles.name}
              testID="GiftArticleCard.ArticleName"
            >
              {article.name}
            </Subtitle1>
            <Body2
              numberOfLines={1}
              style={styles.unitQuantity}
              testID="GiftArticleCard.UnitQuantity"
            >
              {article.unitQuantity}
            </Body2>
          </View>
          {!article.selected && !isScreenReaderEnabled && (
            <FilledButton
              fillColor={Color.Green1}
              height={36}
              isLoading={isLoading}
              onPress={() => onPress?.(article.id)}
              testID="GiftArticleCard.SelectButton"
              title={buttonTitle}
            />
          )}
        </View>
      </View>
    </Card>
  );
};

/**
 * In the fixed 120, a button of 36 leaves 84 for the texts. A selected card has no button, so its
 * text area takes its natural height plus 22 below.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: Color.White, flexGrow: 1, flexShrink: 1 },
  // A fixed height lines up the images and buttons of all cards in a carousel.
  content: { height: 120 },
  image: { flexGrow: 1, flexShrink: 1 },
  name: { textAlign: 'center' },
  selectedContent: { paddingBottom: 22 },
  texts: { flexGrow: 1, flexShrink: 1, gap: 2, justifyContent: 'center', paddingVertical: 8 },
  unitQuantity: { color: Color.Grey3, textAlign: 'center' },
});

/*
 * Shows a card carousel with three, one and five gifts, driven by swipes or by the buttons below
 * it. The buttons call the carousel through its ref, and the carousel reports viewed cards back.
 * The reports and the chosen gift are printed as text below.
 */
import {
  Body2,
  Caption1,
  Card,
  Color,
  DeckToCarousel,
  DeckToCarouselConstants,
  type DeckToCarouselHandle,
  FilledButton,
  Headline1,
  Image,
  imageSource,
  Stack,
  TextButton,
} from 'lumtor-store-design-system';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { State } from './State';

/**
 * The carousel's own card width, so that the picture source is made for the size of a card.
 */
const { width } = DeckToCarouselConstants.dimensions.item;
const gifts = ['oranges', 'bread', 'cheese', 'milk', 'apples'];

const Gifts = ({ name, size }: { name: string; size: number }) => {
  const carousel = useRef<DeckToCarouselHandle>(null);
  // Every report is appended, so a card that is viewed again appears again, and the text shows the
  // order.
  const [seen, setSeen] = useState<number[]>([]);
  const [chosen, setChosen] = useState('');
  const [runCount, setRunCount] = useState(0);

  // The index counts from 0 and the caption from 1: index 0 of 3 reads "Geschenk 1 von 3".
  const renderGift = (index: number) => {
    const id = gifts[index] ?? '';
    const source = imageSource({ aspectRatio: 1, source: { id }, width });
    return (
      <Card>
        <View style={styles.gift}>
          <Image imageConfiguration={{ resizeMode: 'contain', source }} style={styles.picture} />
          <Headline1>{id}</Headline1>
          <Caption1>{`Geschenk ${index + 1} von ${size}`}</Caption1>
          <View style={styles.button}>
            <FilledButton onPress={() => setChosen(id)} title="Auswählen" />
          </View>
        </View>
      </Card>
    );
  };

  // Starts at the middle card: index 1 of 3, 0 of 1, 2 of 5. A new key makes React mount a fresh
  // carousel that starts there again, while the seen and chosen texts stay because they live
  // outside it.
  return (
    <State name={name}>
      <View style={styles.screen}>
        <DeckToCarousel
          firstItem={Math.floor((size - 1) / 2)}
          key={runCount}
          onItemViewed={(index) => setSeen((before) => [...before, index])}
          ref={carousel}
          renderItem={renderGift}
          size={size}
        />
      </View>
      <Stack axis="HORIZONTAL" spacing={16}>
        <TextButton onPress={() => carousel.current?.snapToPrev()} title="Zurück" />
        <TextButton onPress={() => carousel.current?.snapToNext()} title="Weiter" />
        <TextButton onPress={() => setRunCount(runCount + 1)} title="Noch einmal" />
      </Stack>
      <Body2 testID={`${name}: seen`}>{seen.join(' ')}</Body2>
      <Body2 testID={`${name}: chosen`}>{chosen}</Body2>
    </State>
  );
};

export default () => (
  <>
    <Gifts name="DeckToCarousel" size={3} />
    <Gifts name="DeckToCarousel: one card" size={1} />
    <Gifts name="DeckToCarousel: five cards" size={5} />
  </>
);

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', marginTop: 8 },
  gift: { alignItems: 'center', backgroundColor: Color.White, flex: 1, gap: 4 },
  picture: { flex: 1, width: '100%' },
  // Cancels the page's padding: the carousel is as wide as the window.
  screen: { marginHorizontal: -16 },
});

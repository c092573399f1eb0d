/*
 * Exercises the design system's screen-level hooks, each in a small component of its own because
 * hooks belong to the component that calls them. Back presses are counted, a button moves
 * accessibility focus to a title, and a scrolled area drives a header title through a shared
 * offset. In the last case the scroll view writes the offset, the title reads it, and the content
 * inside asks the scroll view to bring a question into view.
 */
import {
  ActivityIndicator,
  AnimatedHeaderTitle,
  Body2,
  Color,
  Header3,
  OffsetAwareScrollView,
  Stack,
  Subtitle1,
  Touchable,
  useAccessibilityFocus,
  useBackButton,
  useOffsetAwareContext,
} from 'lumtor-store-design-system';
import { useRef, useState } from 'react';
import { type LayoutRectangle, StyleSheet, type Text, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { State } from './State';

const BackPresses = () => {
  const [presses, setPresses] = useState(0);
  // By React Native's convention for back handlers, returning true marks the press as handled, so
  // it doesn't go on to leave the app.
  useBackButton(() => {
    setPresses((count) => count + 1);
    return true;
  });
  return <Body2>{`${presses}-mal zurück`}</Body2>;
};

const FocusedTitle = () => {
  // The ref must be attached to the title, as it is what gives `focusTitle` its target.
  const [title, focusTitle] = useAccessibilityFocus<Text>();
  return (
    <Stack spacing={8}>
      <Header3 ref={title}>{'Lieferung'}</Header3>
      <Touchable onPress={focusTitle}>
        <Subtitle1>{'Titel vorlesen'}</Subtitle1>
      </Touchable>
    </Stack>
  );
};

/**
 * Has to be rendered inside `OffsetAwareScrollView` to find it through the context; the optional
 * call turns the press into a no-op elsewhere.
 */
const Answers = () => {
  const scrollView = useOffsetAwareContext();
  // Kept in a ref because only the press handler reads it, so a layout needs no re-render. React
  // Native measures a layout relative to the parent view, so wrapping this fragment in another
  // view would change the rectangle.
  const last = useRef<LayoutRectangle>(undefined);
  return (
    <>
      <Touchable onPress={() => last.current && scrollView?.requestAttention(last.current)}>
        <Subtitle1>{'Zur letzten Frage'}</Subtitle1>
      </Touchable>
      <View style={styles.gap} />
      <View
        onLayout={({ nativeEvent }) => {
          last.current = nativeEvent.layout;
        }}
      >
        <Body2>{'Wann kommt meine Bestellung?'}</Body2>
      </View>
    </>
  );
};

const FadingTitle = () => {
  // A Reanimated shared value, so scrolling updates the title without re-rendering this component
  // for each offset.
  const scrollOffset = useSharedValue(0);
  return (
    <View style={styles.frame}>
      <AnimatedHeaderTitle scrollOffset={scrollOffset} text="Häufige Fragen" textType="HEADLINE1" />
      <OffsetAwareScrollView onOffsetChange={(offset) => scrollOffset.set(offset)}>
        <Answers />
      </OffsetAwareScrollView>
    </View>
  );
};

export default () => (
  <>
    <State name="ActivityIndicator">
      <ActivityIndicator color={Color.Green1} size="large" />
    </State>
    <State name="Back button">
      <BackPresses />
    </State>
    <State name="Focus">
      <FocusedTitle />
    </State>
    <State name="Title over scrolled content">
      <FadingTitle />
    </State>
  </>
);

/**
 * The 400-high gap is taller than the 160-high frame, which guarantees that there is something to
 * scroll.
 */
const styles = StyleSheet.create({
  frame: { backgroundColor: Color.Grey1, height: 160, padding: 12 },
  gap: { height: 400 },
});

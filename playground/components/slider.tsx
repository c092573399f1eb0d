/*
 * Shows sliders with default settings, a narrow range, a custom thumb and track, and a disabled
 * state. A wrapper keeps each slider's value in state and prints it underneath, so a drag can be
 * read as a number.
 */
import { Body2, Color, Icon, Slider, type SliderProps } from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { State } from './State';

/**
 * The radius of 18 is half of the 36-point side, which makes the thumb a circle; change them
 * together.
 */
const styles = StyleSheet.create({
  picture: { height: 20, width: 20 },
  thumb: {
    alignItems: 'center',
    backgroundColor: Color.White,
    borderColor: Color.Green1,
    borderRadius: 18,
    borderWidth: 2,
    height: 36,
    justifyContent: 'center',
    width: 36,
  },
});

/**
 * `value` is only the starting value. It is taken out of `props`, so the later spread can't
 * overwrite the state; an `onChange` passed in would, however, replace `setValue`.
 */
const Amount = ({ name, value: first, ...props }: Partial<SliderProps> & { name: string }) => {
  const [value, setValue] = useState(first);
  return (
    <State name={name}>
      <Slider
        accessibilityLabel={name}
        onChange={setValue}
        trackActiveColor={Color.Green1}
        value={value}
        width={280}
        {...props}
      />
      <Body2 testID={`${name}: value`}>{value}</Body2>
    </State>
  );
};

const thumb = (
  <View style={styles.thumb}>
    <Icon iconKey="apple" style={styles.picture} />
  </View>
);

export default () => (
  <>
    <Amount name="Slider" value={50} />
    <Amount max={5} min={1} name="Slider: five steps" value={3} />
    <Amount
      max={10}
      name="Slider: custom thumb and track"
      step={0.5}
      thumbComponent={thumb}
      trackBorderRadius={4}
      trackHeight={8}
      value={2.5}
    />
    <Amount disabled name="Slider: disabled" value={20} />
  </>
);

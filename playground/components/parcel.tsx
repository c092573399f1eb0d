/*
 * Shows carrier icons and a container that shakes its content. The shake can be started in two
 * ways, by setting the `animate` prop or by calling `shake()` on the ref, and the number in the
 * shaken text counts how often the container has reported an end.
 */
import {
  Body1,
  FilledButton,
  ParcelIcon,
  ShakingContainer,
  type ShakingContainerHandle,
} from 'lumtor-store-design-system';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { State } from './State';

const Shaken = () => {
  const [animate, setAnimate] = useState(false);
  const [ends, setEnds] = useState(0);
  const container = useRef<ShakingContainerHandle>(null);
  // Puts `animate` back to false, so that the next press is a change from false to true again;
  // left at true, setting it once more would change nothing.
  const end = () => {
    setAnimate(false);
    setEnds((count) => count + 1);
  };
  return (
    <View style={styles.column}>
      <View style={styles.shaken}>
        <ShakingContainer animate={animate} onAnimationEnded={end} ref={container}>
          <Body1 testID="shaken">{`Bitte ausfüllen (${ends})`}</Body1>
        </ShakingContainer>
      </View>
      <FilledButton onPress={() => setAnimate(true)} title="Durch eine Eigenschaft" />
      <FilledButton onPress={() => container.current?.shake()} title="Durch die Referenz" />
    </View>
  );
};

/**
 * `String(carrier)` gives the entry without a carrier the key "undefined", so it has a key like
 * the others.
 */
export default () => (
  <>
    <State name="ParcelIcon: known carriers, an unknown one, none">
      <View style={styles.row}>
        {['dhl', 'Zalando', 'sparrow', undefined].map((carrier) => (
          <ParcelIcon handlerName={carrier} key={String(carrier)} style={styles.picture} />
        ))}
      </View>
    </State>
    <State name="ShakingContainer">
      <Shaken />
    </State>
  </>
);

/**
 * Can stand below the components because they read it only while rendering, after the module has
 * been evaluated.
 */
const styles = StyleSheet.create({
  column: { gap: 12 },
  picture: { height: 48, width: 48 },
  row: { flexDirection: 'row', gap: 16 },
  shaken: { height: 24 },
});

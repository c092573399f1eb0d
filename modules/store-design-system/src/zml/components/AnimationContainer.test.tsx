/*
 * Renders the container inside a product context and reads its animated style at chosen moments of
 * fake time. Some tests name the preset themselves, others let the cart choose it. A value halfway
 * between two presets proves an animation, while the final value right after a change proves that
 * there was none.
 */
import { act, render, screen } from '@testing-library/react-native';
import { CartRepository, type ZMLAnimationPreset } from 'lumtor-store-core';
import { Text } from 'react-native';
import { getAnimatedStyle, setUpTests } from 'react-native-reanimated';
import { ZMLContext } from '../ZMLContext';
import { AnimationContainer } from './AnimationContainer';

setUpTests();

jest.useFakeTimers();

const fade = (toValue: number): ZMLAnimationPreset => ({
  opacity: { type: 'TIMING', toValue, duration: 200 },
});
/**
 * The cart picks between the first two by name. The other two share the translateY path, so a
 * switch between them has a value to start from.
 */
const presets = {
  COLLAPSED_VISIBLE: fade(0.5),
  EXPANDED_VISIBLE: fade(1),
  LEVEL: { 'transform[0].translateY': { type: 'TIMING', toValue: 0 } },
  SHIFTED: {
    'transform[0].translateY': { type: 'TIMING', toValue: 20 },
    opacity: { type: 'SPRING', toValue: 0 },
    // Reanimated would throw on the UI thread for these.
    backgroundColor: { type: 'TIMING', toValue: 'nearly red' },
    filter: { type: 'TIMING', toValue: 'round' },
    width: { type: 'TIMING', toValue: 'wide' },
  },
} satisfies Record<string, ZMLAnimationPreset>;
const defaultStyle = { opacity: 1, transform: [] };

/**
 * The extra props come last, so a test can replace the reference id that ties the container to the
 * cart.
 */
const element = (sellingUnitId?: string, props = {}) => (
  <ZMLContext
    value={{
      SELLING_UNIT: sellingUnitId
        ? { animatedLabelContainerReference: 'label', id: sellingUnitId }
        : undefined,
    }}
  >
    <AnimationContainer presets={presets} referenceId="label" {...props}>
      <Text>{'−25 %'}</Text>
    </AnimationContainer>
  </ZMLContext>
);
/**
 * The animated style is on the view around the text, hence the climb from the text.
 */
const style = () => getAnimatedStyle(screen.getByText('−25 %').parent?.parent as never);
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

const cart = CartRepository.getInstance();
const add = (sellingUnitId: string) =>
  act(() =>
    cart.modifyCart(
      [{ quantity: 1, sellingUnitId, sellingUnitPrice: 1, type: 'ADD' }],
      `add-${sellingUnitId}`,
    ),
  );

// A first render has no previous preset, so the target of 20 applies at once. The opacity stays 1
// because a SPRING entry is dropped.
it('applies the animatable entries of the selected preset', () => {
  render(element('milk', { selectedPreset: 'SHIFTED' }));
  expect(style()).toEqual({ opacity: 1, transform: [{ translateY: 20 }] });
});

// Neither preset gives a duration, so 350 ms outlasts the default of 300. The last preset has no
// transform, and the default empty list clears the old one.
it('animates with the default duration, and resets what the previous preset set', () => {
  const { rerender } = render(element('milk', { selectedPreset: 'LEVEL' }));
  rerender(element('milk', { selectedPreset: 'SHIFTED' }));
  wait(350);
  expect(style().transform).toEqual([{ translateY: 20 }]);
  rerender(element('milk', { selectedPreset: 'EXPANDED_VISIBLE' }));
  wait(250);
  expect(style()).toEqual(defaultStyle);
});

// LEVEL sets no opacity, yet the fade can start from the default of 1. After 100 of its 200 ms it
// is still on the way to 0.5.
it('animates the opacity also after a preset without one', () => {
  const { rerender } = render(element('milk', { selectedPreset: 'LEVEL' }));
  rerender(element('milk', { selectedPreset: 'COLLAPSED_VISIBLE' }));
  wait(100);
  expect(style().opacity).toBeLessThan(1);
  expect(style().opacity).toBeGreaterThan(0.5);
});

it('animates when its product enters the cart, but not when it is recycled', () => {
  const { rerender } = render(element('bread'));
  expect(style().opacity).toBe(1);
  add('bread');
  wait(100);
  expect(style().opacity).toBeLessThan(1);
  expect(style().opacity).toBeGreaterThan(0.5);
  wait(150);
  expect(style().opacity).toBe(0.5);

  // Eggs are not in the cart, so the opacity goes back to 1. A fade of 200 ms could not get there
  // in 20 ms.
  rerender(element('eggs'));
  wait(20);
  expect(style().opacity).toBe(1);
});

// Each case ends in the default preset. The name "constructor" exists on every plain object by
// inheritance, so it must be looked up among own properties.
it.each([
  ['outside a product tile', undefined, {}],
  ['under another id', 'bread', { referenceId: 'price' }],
  ['with a preset that is missing', 'bread', { selectedPreset: 'constructor' }],
])('keeps the default style %s', (_, sellingUnitId, props) => {
  render(element(sellingUnitId, props));
  expect(style()).toEqual(defaultStyle);
});

import type { ZMLAnimationPreset } from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import { type PropsWithChildren, useLayoutEffect, useMemo, useRef } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSellingUnitContext } from '../../../context';
import { zipObjectDeep } from '../../../document';
import { presetOfCart } from './presetOfCart';
import { type Look, readLook } from './readLook';

interface AnimationContainerProps extends PropsWithChildren {
  referenceId?: string;
  presets?: Record<string, ZMLAnimationPreset>;
  selectedPreset?: string;
}

const noLook: Look = {};

/** Of the properties that looks are made of. Left open, they would stay as the look before had them. */
const atRest = { opacity: 1, transform: [] };

/**
 * Moves its content between looks that the document defines. The label container of a product tile
 * follows the product's place in the cart.
 */
export const AnimationContainer = observer(
  ({ children, presets, referenceId, selectedPreset }: AnimationContainerProps) => {
    const sellingUnit = useSellingUnitContext();
    const followsCart =
      sellingUnit !== undefined && sellingUnit.animatedLabelContainerReference === referenceId;
    const preset = selectedPreset || (followsCart ? presetOfCart(sellingUnit.id) : '');
    const look = useMemo(() => readLook(presets, preset), [presets, preset]);

    // What the look before had set moves from there; all else takes its value at once.
    const shown = useSharedValue({ look, before: noLook });
    const last = useRef({ look: noLook, sellingUnitId: sellingUnit?.id });
    useLayoutEffect(() => {
      // A list gives the tile of one product to another, which must not seem to change its place.
      const isSameProduct = last.current.sellingUnitId === sellingUnit?.id;
      shown.set({ look, before: isSameProduct ? last.current.look : noLook });
      last.current = { look, sellingUnitId: sellingUnit?.id };
    }, [look, sellingUnit?.id, shown]);

    const style = useAnimatedStyle(() => {
      const { before, look: current } = shown.value;
      const values = Object.entries(current).map(([path, { duration, toValue }]) =>
        Object.hasOwn(before, path) ? withTiming(toValue, { duration }) : toValue,
      );
      return { ...atRest, ...zipObjectDeep(Object.keys(current), values) };
    });

    return <Animated.View style={style}>{children}</Animated.View>;
  },
);

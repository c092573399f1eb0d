import { CartRepository, isRecord, type ZMLAnimationPreset } from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import { type PropsWithChildren, useLayoutEffect, useMemo, useRef } from 'react';
import { processColor } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { zipObjectDeep } from '../document';
import { useSellingUnitContext } from '../ZMLContext';

/** The target value and duration (ms) of each animated style path. */
type StyleTargets = Record<string, { toValue: number | string; duration: number }>;

const defaultDuration = 300;

const numberWithUnit = /^-?\d*\.?\d+(%|deg|rad)?$/;
/** Style properties whose values are not a single number with a unit. */
const compositeProperty = /^(aspectRatio|boxShadow|filter|fontWeight|transform|transformOrigin)$/;

/** Reanimated throws on the UI thread for a value it cannot animate, which crashes the app. */
const isAnimatable = (path: string, value: unknown): value is number | string => {
  if (/color$/i.test(path)) return typeof value === 'string' && processColor(value) != null;
  if (compositeProperty.test(path)) return false;
  return typeof value === 'string' ? numberWithUnit.test(value) : Number.isFinite(value);
};

/** Copies a preset's valid entries, because Reanimated freezes objects passed to worklets. */
const getStyleTargets = (
  presets: Record<string, ZMLAnimationPreset> | undefined,
  name: string,
): StyleTargets => {
  const targets: StyleTargets = {};
  const preset = isRecord(presets) && Object.hasOwn(presets, name) ? presets[name] : undefined;
  for (const [path, animation] of Object.entries(preset ?? {})) {
    if (animation?.type !== 'TIMING' || !isAnimatable(path, animation.toValue)) continue;
    const duration = Number.isFinite(animation.duration)
      ? Number(animation.duration)
      : defaultDuration;
    targets[path] = { toValue: animation.toValue, duration };
  }
  return targets;
};

/** The preset that a tile's label container shows for the product's cart state. */
const getCartPresetName = (sellingUnitId: string): string => {
  const cart = CartRepository.getInstance();
  const size = cart.getSellingUnitQuantity(sellingUnitId) > 0 ? 'COLLAPSED' : 'EXPANDED';
  return `${size}_${cart.isUnavailable(sellingUnitId) ? 'HIDDEN' : 'VISIBLE'}`;
};

interface AnimationContainerProps extends PropsWithChildren {
  referenceId?: string;
  presets?: Record<string, ZMLAnimationPreset>;
  selectedPreset?: string;
}

const noTargets: StyleTargets = {};

/** Reanimated keeps a property's last value when a style omits it, so these are always set. */
const defaultStyle = { opacity: 1, transform: [] };

/**
 * Animates between the document's style presets. In a product tile, the label container picks its
 * preset from the cart.
 */
export const AnimationContainer = observer(
  ({ children, presets, referenceId, selectedPreset }: AnimationContainerProps) => {
    const sellingUnit = useSellingUnitContext();
    const followsCart =
      sellingUnit !== undefined && sellingUnit.animatedLabelContainerReference === referenceId;
    const preset = selectedPreset || (followsCart ? getCartPresetName(sellingUnit.id) : '');
    const targets = useMemo(() => getStyleTargets(presets, preset), [presets, preset]);

    // Properties that the previous preset also set are animated; the others are applied at once.
    const transition = useSharedValue({ targets, previous: noTargets });
    const last = useRef({ targets, sellingUnitId: sellingUnit?.id });
    useLayoutEffect(() => {
      // Don't animate when a list recycles the tile for another product.
      const isSameProduct = last.current.sellingUnitId === sellingUnit?.id;
      if (isSameProduct && last.current.targets === targets) return;
      transition.set({ targets, previous: isSameProduct ? last.current.targets : noTargets });
      last.current = { targets, sellingUnitId: sellingUnit?.id };
    }, [targets, sellingUnit?.id, transition]);

    const style = useAnimatedStyle(() => {
      const { previous, targets: current } = transition.value;
      const values = Object.entries(current).map(([path, { duration, toValue }]) =>
        Object.hasOwn(previous, path) ? withTiming(toValue, { duration }) : toValue,
      );
      return { ...defaultStyle, ...zipObjectDeep(Object.keys(current), values) };
    });

    return <Animated.View style={style}>{children}</Animated.View>;
  },
);

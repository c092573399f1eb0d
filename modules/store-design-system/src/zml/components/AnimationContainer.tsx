import { CartRepository, isRecord, type ZMLAnimationPreset } from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import { type PropsWithChildren, useLayoutEffect, useMemo, useRef } from 'react';
import { processColor, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { zipObjectDeep } from '../document';
import { useSellingUnitContext } from '../ZMLContext';
import { memoizeStyles } from './memoizeStyles';

/** A document's preset, ready for the UI thread. */
interface StylePreset {
  /** The target value and duration (ms) of each animated style path. */
  targets: Record<string, { toValue: number | string; duration: number }>;
  /** The style once all targets are reached. */
  style: ViewStyle;
}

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

/** Reanimated keeps a property's last value when a style omits it, so these are always set. */
const defaultStyle: ViewStyle = { opacity: 1, transform: [] };
const defaultPreset: StylePreset = { style: defaultStyle, targets: {} };

/** Equal presets give one object: the tiles of a page repeat them, and Reanimated copies it once. */
const parsePreset = memoizeStyles((json: string): StylePreset => {
  const targets: StylePreset['targets'] = {};
  const preset: ZMLAnimationPreset = JSON.parse(json);
  for (const [path, animation] of Object.entries(preset)) {
    if (animation?.type !== 'TIMING' || !isAnimatable(path, animation.toValue)) continue;
    const duration = Number.isFinite(animation.duration)
      ? Number(animation.duration)
      : defaultDuration;
    targets[path] = { toValue: animation.toValue, duration };
  }
  const values = Object.values(targets).map(({ toValue }) => toValue);
  return { style: { ...defaultStyle, ...zipObjectDeep(Object.keys(targets), values) }, targets };
});

const getStylePreset = (
  presets: Record<string, ZMLAnimationPreset> | undefined,
  name: string,
): StylePreset =>
  isRecord(presets) && Object.hasOwn(presets, name) && isRecord(presets[name])
    ? parsePreset(JSON.stringify(presets[name]))
    : defaultPreset;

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

/**
 * Animates between the document's style presets. In a product tile, the label container picks its
 * preset from the cart.
 */
export const AnimationContainer = observer(
  ({ children, presets, referenceId, selectedPreset }: AnimationContainerProps) => {
    const sellingUnit = useSellingUnitContext();
    const followsCart =
      sellingUnit !== undefined && sellingUnit.animatedLabelContainerReference === referenceId;
    const presetName = selectedPreset || (followsCart ? getCartPresetName(sellingUnit.id) : '');
    const preset = useMemo(() => getStylePreset(presets, presetName), [presets, presetName]);

    const transition = useSharedValue<{ preset: StylePreset; previous?: StylePreset }>({ preset });
    const last = useRef({ preset, sellingUnitId: sellingUnit?.id });
    useLayoutEffect(() => {
      // Don't animate when a list recycles the tile for another product.
      const isSameProduct = last.current.sellingUnitId === sellingUnit?.id;
      if (isSameProduct && last.current.preset === preset) return;
      transition.set({ preset, previous: isSameProduct ? last.current.preset : undefined });
      last.current = { preset, sellingUnitId: sellingUnit?.id };
    }, [preset, sellingUnit?.id, transition]);

    const style = useAnimatedStyle(() => {
      const { preset: current, previous } = transition.value;
      if (!previous) return current.style;
      // A property without a current value is applied at once. Only the opacity has a default.
      const values = Object.entries(current.targets).map(([path, { duration, toValue }]) =>
        path === 'opacity' || Object.hasOwn(previous.targets, path)
          ? withTiming(toValue, { duration })
          : toValue,
      );
      return { ...defaultStyle, ...zipObjectDeep(Object.keys(current.targets), values) };
    });

    return <Animated.View style={style}>{children}</Animated.View>;
  },
);

import type { ZMLComponentFields } from 'lumtor-store-core';

export type AnimatedAssetProps = ZMLComponentFields['ANIMATED_ASSET'];

/** A vector animation of the design system, or one by its address. */
export const AnimatedAsset = (_props: AnimatedAssetProps) => null;

import type { ZMLComponentModel, ZMLPresentationBehaviorModel } from 'lumtor-store-core';
import { ZMLComponentType, ZMLPresentationBehaviorType } from 'lumtor-store-core';
import { createLookup } from './createLookup';

const componentTypes = new Set<string | undefined>(Object.values(ZMLComponentType));
const behaviorTypes = new Set<string | undefined>(Object.values(ZMLPresentationBehaviorType));

interface Node {
  type?: string;
}

export const isComponent = (node: Node): node is ZMLComponentModel => componentTypes.has(node.type);

export const isPresentationBehavior = (node: Node): node is ZMLPresentationBehaviorModel =>
  behaviorTypes.has(node.type);

export const isDismissableBehavior = createLookup({
  BOTTOM_SHEET: true,
  FULL_SIZE: false,
} as const);

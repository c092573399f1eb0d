/** Cards deeper than this below the top card shrink no further. */
const MAX_SHRINK_LEVELS = 2;

export interface StackGeometry {
  width: number;
  /** How far each waiting card peeks out from under the one above it. */
  spacingBetweenElements: number;
  /** Per level below the top card. */
  scaleDecrement: number;
  length: number;
}

interface StackPosition extends StackGeometry {
  indexFromZero: number;
  /** The list's horizontal scroll offset. */
  translationX: number;
  /** How many of the waiting cards have a place of their own. */
  stackSize?: number;
}

/** Moves a card from its cell in the list to its place in the stack. */
export const calculate = (position: StackPosition): { scale: number; translateX: number } => {
  'worklet';
  const { indexFromZero: index, spacingBetweenElements: spacing, translationX, width } = position;
  const stackSize = position.stackSize ?? 2;
  if (width <= 0) return { scale: 1, translateX: 0 };

  const swiped = Math.min(Math.max(translationX / width, 0), position.length - 1);
  const depth = index - swiped;
  if (depth <= 0) return { scale: 1, translateX: 0 };

  const topIndex = Math.floor(swiped);
  // Hidden cards stop at the stack's left edge, or they would peek out on that side.
  const steps = index > topIndex + stackSize ? Math.max(stackSize - topIndex, 0) : depth;
  return {
    scale: 1 - Math.min(depth, MAX_SHRINK_LEVELS) * position.scaleDecrement,
    translateX: translationX - index * width + steps * spacing,
  };
};

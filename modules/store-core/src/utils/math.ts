/**
 * Provides a function that limits a number to a range and one that hashes text to a number.
 * Limiting applies the lower bound first, so the upper one wins if they are crossed: clamp(5, 8,
 * 3) gives 3.
 */
export const clamp = (value: number, lower: number, upper: number): number => {
  'worklet';
  return Math.min(Math.max(value, lower), upper);
};

/** The cyrb53 hash: fast and well distributed, but not cryptographic. */
export const hashCode = (text: string, seed = 0): number => {
  let high = 3735928559 ^ seed;
  let low = 1103547991 ^ seed;
  for (let index = 0; index < text.length; index++) {
    // Reads UTF-16 units, so an emoji outside the basic plane counts as two steps.
    const unit = text.charCodeAt(index);
    high = Math.imul(high ^ unit, 2654435761);
    low = Math.imul(low ^ unit, 1597334677);
  }
  // These final steps mix the two halves, and their order affects every result.
  high = Math.imul(high ^ (high >>> 16), 2246822507);
  high ^= Math.imul(low ^ (low >>> 13), 3266489909);
  low = Math.imul(low ^ (low >>> 16), 2246822507);
  low ^= Math.imul(high ^ (high >>> 13), 3266489909);
  // Joins the lowest 21 bits of one half with all 32 bits of the other. The 53 bits fit a number
  // exactly, and the unsigned shift keeps the result from being negative.
  return 4294967296 * (low & 2097151) + (high >>> 0);
};

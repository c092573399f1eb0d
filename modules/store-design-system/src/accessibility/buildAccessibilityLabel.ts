/** Commas make the screen reader pause between the parts. */
export const buildAccessibilityLabel = (parts: readonly (string | null | undefined)[]): string =>
  parts.filter(Boolean).join(', ');

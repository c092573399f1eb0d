/**
 * Accepts only digits, at least one: 12 passes, 12a fails.
 */
export const isValidHouseNumber = (text: string): boolean => /^[0-9]+$/.test(text);

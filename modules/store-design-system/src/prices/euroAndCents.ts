export interface EuroAndCents {
  eurosValue: number;
  centsValue: number;
}

/** Both parts carry the amount's sign: -250 are -2 euros and -50 cents. */
export const extractEuroAndCents = (amount: number): EuroAndCents => ({
  // Adding 0 makes 0 of a -0.
  eurosValue: Math.trunc(amount / 100) + 0,
  centsValue: (amount % 100) + 0,
});

/** Neither part carries the sign. */
export const toPriceWithSign = (amount: number): EuroAndCents & { isNegative: boolean } => ({
  ...extractEuroAndCents(Math.abs(amount)),
  isNegative: amount < 0,
});

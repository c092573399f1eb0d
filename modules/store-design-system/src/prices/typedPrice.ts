/** The number in what a customer typed, written with a point. */
export const getValidNumberFromPriceString = (text: string): string => {
  const [whole = '', ...decimals] = text.replace(/[^\d,.]/g, '').split(/[,.]/);
  return decimals.length > 0 ? `${whole}.${decimals.join('')}` : whole;
};

/** A price as its field shows it while it is being typed. */
export const typingFormatPrice = (value: number | string): string => {
  const typed = getValidNumberFromPriceString(String(value));
  if (typed === '.') return '0,';
  return typed.replace(/^0+(?=\d+$)/, '').replace('.', ',');
};

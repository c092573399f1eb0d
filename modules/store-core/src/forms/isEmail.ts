/** Something, an at sign, something, a full stop and something, without blanks between them. */
export const isEmail = (text: string): boolean => {
  const address = text.trim();
  const at = address.indexOf('@', 1);
  const stop = address.lastIndexOf('.', address.length - 2);
  return at > 0 && stop > at + 1 && !/\s/.test(address);
};

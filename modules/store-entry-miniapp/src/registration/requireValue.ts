/**
 * For what an earlier step must have stored. Call it inside `defer`: a missing value then fails
 * the request like any other error, and the button stops spinning.
 */
export const requireValue = <Value>(value: Value | undefined, name: string): Value => {
  if (value === undefined) throw new Error(`The registration has no ${name}`);
  return value;
};

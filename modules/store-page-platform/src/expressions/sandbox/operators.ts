/*
 * Applies the operators of an expression to operands that are already evaluated. Arithmetic,
 * ordering and loose equality convert objects with `toPrimitive`, so none of their own methods
 * run. Logical operators are kept apart, because their right operand may have to stay unevaluated.
 */
import { checkStringLength, spendOnString } from './limits';
import { isObject, toPrimitive } from './values';

const isReference = (value: unknown) => isObject(value) || typeof value === 'function';

const looselyEqual = (left: unknown, right: unknown): boolean => {
  // Identity has to be settled before converting: as text, `[1] == [1]` would compare "1" with "1"
  // and be true.
  if (isReference(left) && isReference(right)) return left === right;
  // Also comes before converting, because `toPrimitive` throws for a function, while `f == null`
  // has to be false.
  if (left == null || right == null) return left == null && right == null;
  // biome-ignore lint/suspicious/noDoubleEquals: this is the language's own `==`
  return toPrimitive(left) == toPrimitive(right);
};

// Typed for numbers; on other primitives they convert as JavaScript does.
const primitiveOperators: Record<string, (left: number, right: number) => unknown> = {
  '+': (left, right) => left + right,
  '-': (left, right) => left - right,
  '*': (left, right) => left * right,
  '/': (left, right) => left / right,
  '%': (left, right) => left % right,
  '**': (left, right) => left ** right,
  '<': (left, right) => left < right,
  '<=': (left, right) => left <= right,
  '>': (left, right) => left > right,
  '>=': (left, right) => left >= right,
};

const unsupported = (operator: string) => new SyntaxError(`"${operator}" is not supported`);

export const applyBinary = (operator: string, left: unknown, right: unknown): unknown => {
  if (operator === '==' || operator === '!=') {
    return looselyEqual(left, right) === (operator === '==');
  }
  if (operator === '===' || operator === '!==') {
    spendOnString(left);
    return (left === right) === (operator === '===');
  }
  const apply = primitiveOperators[operator];
  if (!apply) throw unsupported(operator);
  const result = apply(toPrimitive(left) as number, toPrimitive(right) as number);
  // Of these operators only `+` can yield a string, as in `[1, 2] + 1`, which is "1,21".
  if (typeof result === 'string') checkStringLength(result.length);
  return result;
};

export const applyUnary = (operator: string, value: unknown): unknown => {
  switch (operator) {
    case '!':
      return !value;
    case '-':
      return -Number(toPrimitive(value));
    case '+':
      return Number(toPrimitive(value));
    case 'typeof':
      return typeof value;
    default:
      throw unsupported(operator);
  }
};

/**
 * Ask this before `applyBinary`, which throws for these three operators.
 */
export const isLogicalOperator = (operator: string): boolean =>
  operator === '&&' || operator === '||' || operator === '??';

/** Whether the left operand alone is the result. */
export const shortCircuits = (operator: string, left: unknown): boolean => {
  // `0 ?? 5` stops at 0, whereas `0 || 5` goes on to 5.
  if (operator === '??') return left !== null && left !== undefined;
  return operator === '&&' ? !left : Boolean(left);
};

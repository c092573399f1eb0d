export const limits = {
  /** Per evaluation, or per call of a callback, with everything that it calls in turn. */
  steps: 200_000,
  /** For all evaluations of a page together, until the app can respond to a touch again. */
  pageSteps: 1_000_000,
  /** Of the syntax tree, of calls, and of the values that leave the sandbox. */
  depth: 300,
  stringLength: 100_000,
  arrayLength: 10_000,
} as const;

const CHARACTERS_PER_STEP = 32;

// One budget for the whole call stack: a callback that comes back in through the app (an action, a
// state updater) must not get a fresh one.
let steps = 0;
let depth = 0;

export const isEvaluating = (): boolean => depth > 0;

export const spendSteps = (count: number): void => {
  steps += count;
  if (steps > limits.steps) throw new RangeError('The expression takes too many steps');
};

/** Work on a string costs in proportion to its length. */
export const spendOnString = (value: unknown, times = 1): void => {
  if (typeof value === 'string') spendSteps(Math.floor(value.length / CHARACTERS_PER_STEP) * times);
};

/** Runs one step, one level deeper. The outermost call starts a new budget. */
export const descend = <Result>(run: () => Result): Result => {
  if (depth === 0) steps = 0;
  if (depth >= limits.depth) throw new RangeError('The expression is nested too deeply');
  spendSteps(1);
  depth++;
  try {
    return run();
  } finally {
    depth--;
  }
};

/** Returns a function that runs the evaluations of one page. A new task renews their budget. */
export const createPageBudget = () => {
  let spent = 0;
  return <Result>(evaluate: () => Result): Result => {
    if (isEvaluating()) return evaluate();
    if (spent > limits.pageSteps) {
      throw new RangeError('The expressions of the page take too many steps');
    }
    if (spent === 0) {
      setTimeout(() => {
        spent = 0;
      });
    }
    try {
      return evaluate();
    } finally {
      spent += steps;
    }
  };
};

export const checkStringLength = (length: number): void => {
  if (length > limits.stringLength) throw new RangeError('The string is too long');
};

export const checkArrayLength = (length: number): void => {
  if (length > limits.arrayLength) throw new RangeError('The array is too long');
};

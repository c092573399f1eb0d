import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

/** Runs in a freshly loaded page, 375 × 812, and returns the lines to print. */
export type Benchmark = (options: { rounds: number }) => Promise<string[]>;

const warmUpRounds = 5;

export const wait = (milliseconds: number) =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

export const median = (numbers: number[]): number =>
  [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? Number.NaN;

/** Pairs the samples of each round, which ran under about the same machine load. */
export const medianRatio = (samples: number[], baseline: number[]): number =>
  median(samples.map((sample, round) => sample / (baseline[round] ?? Number.NaN)));

/** Milliseconds for an update, React's synchronous commit and the browser's layout. */
export const timeUpdate = (update: () => void): number => {
  const start = performance.now();
  flushSync(update);
  document.body.getBoundingClientRect();
  return performance.now() - start;
};

/** Mounts an element at the width of a phone. */
export const mount = (element: ReactNode) => {
  const container = document.body.appendChild(document.createElement('div'));
  container.style.width = '375px';
  const root = createRoot(container);
  const time = timeUpdate(() => root.render(element));
  const unmount = () => {
    root.unmount();
    container.remove();
  };
  return { container, time, unmount };
};

/**
 * Samples every variant once per round, so that a busy machine slows them all alike. The order is
 * shuffled and garbage is collected first, so that no variant pays for another.
 */
export const sampleInterleaved = async <Name extends string, Sample>(
  variants: Record<Name, () => Sample | Promise<Sample>>,
  rounds: number,
): Promise<Record<Name, Sample[]>> => {
  const names = Object.keys(variants) as Name[];
  const samples = {} as Record<Name, Sample[]>;
  for (const name of names) samples[name] = [];
  for (let round = -warmUpRounds; round < rounds; round++) {
    const remaining = [...names];
    while (remaining.length > 0) {
      const [name] = remaining.splice(Math.floor(Math.random() * remaining.length), 1) as [Name];
      globalThis.gc?.();
      const sample = await variants[name]();
      if (round >= 0) samples[name].push(sample);
      await wait(0);
    }
  }
  return samples;
};

/** Maintained by countRenders.js. */
declare const renderCounts: {
  mounted: number;
  outside: number;
  rerendered: number;
  within?: Element;
};

/** Counts the components that render inside and outside an element while `interact` runs. */
export const countRenders = async (within: Element, interact: () => Promise<unknown>) => {
  Object.assign(renderCounts, { mounted: 0, outside: 0, rerendered: 0, within });
  await interact();
  renderCounts.within = undefined;
  const { mounted, outside, rerendered } = renderCounts;
  return { mounted, outside, rerendered };
};

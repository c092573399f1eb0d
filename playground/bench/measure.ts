import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot, type Root } from 'react-dom/client';
import { AppRegistry } from 'react-native';
import type { Row } from './rows';

/** Runs in a freshly loaded page, 375 × 812. */
export type Benchmark = (options: { rounds: number }) => Promise<Row[]>;

const warmUpRounds = 5;

export const wait = (milliseconds: number) =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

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

/** Mounts a registered root at the size of a phone. */
export const mountRoot = (name: string, initialProps: object) => {
  const container = document.body.appendChild(document.createElement('div'));
  container.style.cssText = 'display:flex;flex-direction:column;height:812px;width:375px';
  // react-native-web returns the React root, but React Native's types say void.
  const run: (name: string, parameters: object) => unknown = AppRegistry.runApplication;
  const root = flushSync(() => run(name, { initialProps, rootTag: container })) as Root;
  const unmount = () => {
    root.unmount();
    container.remove();
  };
  return { container, unmount };
};

/** Resolves once the container holds a match, and the browser has laid it out. */
export const untilFound = (container: Element, selector: string) =>
  new Promise<void>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`Timed out waiting for ${selector}`)), 20_000);
    const check = () => {
      if (!container.querySelector(selector)) return;
      observer.disconnect();
      clearTimeout(timer);
      container.getBoundingClientRect();
      resolve();
    };
    const observer = new MutationObserver(check);
    observer.observe(container, { childList: true, subtree: true });
    check();
  });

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

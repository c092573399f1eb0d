import { loadInter } from 'lumtor-host/fonts';
import { SessionManager } from 'lumtor-store-core';
import { basketBenchmark } from './basket';
import type { Benchmark } from './measure';
import { pagesBenchmark } from './pages';
import { timeLaunch } from './roots';
import { tileWallBenchmark } from './tileWall';

/**
 * To add a benchmark, write a file that exports a `Benchmark`, and list it here and in run.ts.
 * The wrappers keep each file, and the views it imports, unevaluated until it runs: a root's cold
 * mount would otherwise find them loaded.
 */
const benchmarks = {
  basket: (options) => basketBenchmark(options),
  pages: (options) => pagesBenchmark(options),
  tileWall: (options) => tileWallBenchmark(options),
} satisfies Record<string, Benchmark>;

const globals = { benchmarks, timeLaunch };
export type BenchWindow = typeof globals;

loadInter();
// Under `npm start` the service, which has the images, runs on another port.
SessionManager.getInstance().setNetworkSession({
  baseUrl: process.env.EXPO_PUBLIC_SERVICE_URL ?? window.location.origin,
});
document.body.style.cssText = 'overflow:auto;height:auto';
Object.assign(window, globals);

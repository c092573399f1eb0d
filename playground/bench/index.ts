import { loadInter } from 'lumtor-host/fonts';
import { SessionManager } from 'lumtor-store-core';
import { basketBenchmark } from './basket';
import type { Benchmark } from './measure';
import { pagesBenchmark } from './pages';
import { tileWallBenchmark } from './tileWall';

/** To add a benchmark, write a file that exports a `Benchmark` and list it here. */
const benchmarks: Record<string, Benchmark> = {
  basket: basketBenchmark,
  pages: pagesBenchmark,
  'tile-wall': tileWallBenchmark,
};

loadInter();
// Under `npm start` the service, which has the images, runs on another port.
SessionManager.getInstance().setNetworkSession({
  baseUrl: process.env.EXPO_PUBLIC_SERVICE_URL ?? window.location.origin,
});
document.body.style.cssText = 'overflow:auto;height:auto';
Object.assign(window, { benchmarks });

import { loadInter } from 'lumtor-host/fonts';
import { document as documentOf, productTiles, tileWall } from 'lumtor-service/samples';
import { SessionManager, type ZMLRoot } from 'lumtor-store-core';
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { DocumentWall } from './DocumentWall';
import { HandWrittenWall } from './HandWrittenWall';
import { TileDocuments } from './TileDocuments';

const tiles = 200;

/** As they come from the network: each drawing gets records that nobody has seen before. */
const wallText = JSON.stringify(tileWall('de', tiles));
const tileTexts = JSON.stringify(
  Object.fromEntries(
    Object.entries(productTiles('de', tiles)).map(([id, tile]) => [id, documentOf(tile)]),
  ),
);

const walls: Record<string, () => ReactNode> = {
  document: () => <DocumentWall zml={JSON.parse(wallText) as ZMLRoot} />,
  tileDocuments: () => <TileDocuments tiles={JSON.parse(tileTexts)} />,
  handWritten: () => <HandWrittenWall count={tiles} />,
};

const place = (): HTMLElement => {
  const element = document.createElement('div');
  element.style.cssText = 'width:375px';
  document.body.append(element);
  return element;
};

/** Milliseconds until the wall stands and the browser knows where, and how many elements it has. */
const draw = (name: string) => {
  const wall = walls[name]?.();
  const element = place();
  const root = createRoot(element);
  const start = performance.now();
  flushSync(() => root.render(wall));
  element.getBoundingClientRect();
  const time = performance.now() - start;
  const elements = element.querySelectorAll('*').length;
  root.unmount();
  element.remove();
  return { elements, time };
};

/** Leaves the wall of the document standing, to be pressed. */
const show = (name = 'document') => createRoot(place()).render(walls[name]?.());

loadInter();
// Under `npm start` the service, which has the images, runs on another port.
SessionManager.getInstance().setNetworkSession({
  baseUrl: process.env.EXPO_PUBLIC_SERVICE_URL ?? window.location.origin,
});
document.body.style.cssText = 'overflow:auto;height:auto';
Object.assign(window, { bench: { draw, show } });

import { expect, type Frame, type Page } from '@playwright/test';
import axe from 'axe-core';

type AxeWindow = { axe: typeof axe };

/** The only text colours that may fail the contrast rule. The design prescribes them. */
export const faintColors = {
  /** Grey2: a former price, or a chargeback that was paid off. */
  crossedOut: '#c9c6c3 on #ffffff',
  /** Grey3 at an opacity of 0.7: the unit on a gift card beside the carousel's centre. */
  inactiveSlide: '#a19e9b on #ffffff',
};

interface Options {
  /** Text colours that are faint by design, as "#foreground on #background". */
  acceptedContrasts?: readonly string[];
}

const colorsOf = ({ any: [check] }: axe.NodeResult) =>
  `${check?.data?.fgColor} on ${check?.data?.bgColor}`;

/** Runs axe-core's WCAG 2.1 A and AA rules on a page or frame, without its child frames. */
const findViolations = async (target: Frame | Page, { acceptedContrasts = [] }: Options) => {
  if (!(await target.evaluate(() => 'axe' in window))) await target.evaluate(axe.source);
  const { violations } = await target.evaluate(() =>
    (window as unknown as AxeWindow).axe.run({
      iframes: false,
      resultTypes: ['violations'],
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
    }),
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter((node) => id !== 'color-contrast' || !acceptedContrasts.includes(colorsOf(node)))
      .map(({ failureSummary, html }) => `${id}: ${failureSummary}\n${html}`),
  );
};

/**
 * Fails if axe-core finds a violation. Wait for the screen's content first: an empty page passes.
 * Retries for a while, since text that is still fading in fails the contrast rule.
 */
export const expectAccessible = (target: Frame | Page, options: Options = {}): Promise<void> =>
  expect.poll(() => findViolations(target, options), { timeout: 15_000 }).toEqual([]);

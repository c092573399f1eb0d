import {
  AnalyticsHelper,
  type AnalyticsRecord,
  type PerformanceSubject,
  type TabContext,
} from 'lumtor-store-app-kit';
import { reportError } from 'lumtor-store-core';
import type { AnalyticsContext } from '../document';
import {
  type ExpressionsParserContext,
  evaluateExpressionsInAnalyticsContexts,
} from '../expressions';

type Contexts = readonly AnalyticsContext[];

/** An event whose contexts cannot be evaluated is dropped and reported. */
const withEvaluated = (
  contexts: Contexts | undefined,
  parserContext: ExpressionsParserContext | undefined,
  send: (contexts: AnalyticsContext[]) => void,
): void => {
  try {
    send(evaluateExpressionsInAnalyticsContexts(contexts, parserContext));
  } catch (error) {
    reportError(error, 'An analytics event of a page was dropped');
  }
};

/** Evaluates the page expressions in an event's contexts, then forwards it to `AnalyticsHelper`. */
export class PageAnalyticsHelper {
  private static instance?: PageAnalyticsHelper;

  static getInstance(): PageAnalyticsHelper {
    PageAnalyticsHelper.instance ??= new PageAnalyticsHelper();
    return PageAnalyticsHelper.instance;
  }

  /** Looked up at each use: stores ask for this helper at start-up, long before any event. */
  private get helper(): AnalyticsHelper {
    return AnalyticsHelper.getInstance();
  }

  setTabContext = (name: TabContext): void => this.helper.setTabContext(name);

  trackScreen = (name: string, contexts?: Contexts, parser?: ExpressionsParserContext): void =>
    withEvaluated(contexts, parser, (evaluated) => this.helper.trackScreen(name, evaluated));

  trackGenericAction = (
    action: string,
    target: string,
    contexts?: Contexts,
    parser?: ExpressionsParserContext,
  ): void =>
    withEvaluated(contexts, parser, (evaluated) =>
      this.helper.trackGenericAction(action, target, evaluated),
    );

  trackAction = (
    event: AnalyticsRecord,
    contexts?: Contexts,
    parser?: ExpressionsParserContext,
  ): void =>
    withEvaluated(contexts, parser, (evaluated) => this.helper.trackAction(event, evaluated));

  trackStructuredEvent = (
    category: string,
    action: string,
    label?: string,
    property?: string,
    value?: number,
    contexts?: Contexts,
    parser?: ExpressionsParserContext,
  ): void =>
    withEvaluated(contexts, parser, (evaluated) =>
      this.helper.trackStructuredEvent(category, action, label, property, value, evaluated),
    );

  startPerformanceTracking = (subject: PerformanceSubject): void =>
    this.helper.startPerformanceTracking(subject);

  resetPerformanceTracking = (subject: PerformanceSubject): void =>
    this.helper.resetPerformanceTracking(subject);

  finishPerformanceTracking = (subject: PerformanceSubject): void =>
    this.helper.finishPerformanceTracking(subject);
}

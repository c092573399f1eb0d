/*
 * Builds the function that evaluates page expressions, in three stages. The first call fixes what
 * one environment shares: screen constants, functions, blocked names and a step budget. The second
 * takes a page's context and picks the grammar and the order in which names are found. The third
 * evaluates single values, and hands back those that are neither strings nor expression objects as
 * they are.
 */
import type { ZMLAction } from 'lumtor-store-core';
import type { EdgeInsets } from 'react-native-safe-area-context';
import type { InternalState } from '../data';
import { isExpression } from '../document';
import type { GlobalPageStateRepository, PersistedPageStateRepository } from '../stores';
import { createBlockedNames, createPageFunctions } from './pageFunctions';
import {
  clientGrammar,
  createInterpreter,
  createPageBudget,
  exposeFunction,
  mathGrammar,
  type ResolveName,
} from './sandbox';
import type { PageExpressionContext, ParsePageExpressionInContext } from './types';

export interface Size {
  width: number;
  height: number;
}

export interface PageExpressionEnvironment {
  screenSize: Size;
  safeAreaInsets: EdgeInsets;
  globalStateRepository: GlobalPageStateRepository;
  persistedStateRepository: PersistedPageStateRepository;
  /** Timers of a closed page may not start others. */
  isPageOpen: () => boolean;
}

export const getPageBodyExpressionContext = (page: {
  containerSize: Size;
  headerHeight?: number;
  internalState: InternalState;
  onZMLAction: (action: ZMLAction) => void;
}): PageExpressionContext => ({
  CONTAINER_HEIGHT: page.containerSize.height,
  CONTAINER_WIDTH: page.containerSize.width,
  HEADER_HEIGHT: page.headerHeight,
  DEFAULT_STICKY_HEADER_HEIGHT: 48,
  onZMLAction: page.onZMLAction,
  internalState: page.internalState,
});

/** The first table that has the name wins. */
const resolveIn =
  (...tables: Record<string, unknown>[]): ResolveName =>
  (name) =>
    tables.find((table) => Object.hasOwn(table, name));

export const createPageExpressionParser = (
  environment: PageExpressionEnvironment,
  clientExpressionsEnabled: boolean,
): ParsePageExpressionInContext => {
  const { screenSize, safeAreaInsets } = environment;
  const constants = {
    SCREEN_HEIGHT: screenSize.height,
    SCREEN_WIDTH: screenSize.width,
    SAFE_AREA_TOP: safeAreaInsets.top,
    SAFE_AREA_RIGHT: safeAreaInsets.right,
    SAFE_AREA_BOTTOM: safeAreaInsets.bottom,
    SAFE_AREA_LEFT: safeAreaInsets.left,
  };
  const functions = createPageFunctions(environment);
  // These come first in the lookup order, so a boundary with the id `fetch` cannot replace the
  // blocked name, whereas one called `min` does hide the function.
  const blockedNames = createBlockedNames();
  // Created once per parser, so all contexts made from it draw on the same budget.
  const withinBudget = createPageBudget();

  return (context) => {
    const names = {
      ...context,
      onZMLAction: exposeFunction((action: ZMLAction) => context.onZMLAction(action)),
    };
    // Boundary ids are looked up at each evaluation: a reloaded slot can bring new ones.
    const interpret = clientExpressionsEnabled
      ? createInterpreter(
          clientGrammar,
          resolveIn(blockedNames, context.internalState, names, functions, constants),
        )
      : createInterpreter(mathGrammar, resolveIn(names, constants));

    return (value) => {
      // Only expression objects need the flag. Plain strings such as "SCREEN_WIDTH / 2" are still
      // evaluated without it, by the math grammar. This error is thrown outside the `try`, so it
      // reaches the caller without the expression's source.
      if (isExpression(value) && !clientExpressionsEnabled) {
        throw new Error("Can't parse expressions without ZPP_CLIENT_EXPRESSION feature-flag");
      }
      const source = isExpression(value) ? value.expression : value;
      if (typeof source !== 'string') return value;
      try {
        return withinBudget(() => interpret(source));
      } catch (error) {
        // The source is put into the message because the inner error, such as "fetch is not
        // available", does not tell which expression failed.
        throw new Error(`Could not evaluate expression:\n${source}\n${error}`);
      }
    };
  };
};

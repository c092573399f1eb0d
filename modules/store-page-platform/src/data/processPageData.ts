import { StateType } from 'lumtor-store-app-kit';
import {
  isExpression,
  type PageComponent,
  type PageDocument,
  type PageHeader,
  type PresentationalComponent,
} from '../document';
import { readOwn } from '../stores';
import type { ComponentExpressionPaths } from './expressionPaths';
import {
  createExtractionContext,
  type Extraction,
  extractPresentationalComponent,
} from './extractPresentationalComponent';
import type {
  InternalState,
  InternalStateUpdate,
  PageData,
  StateBoundaryGroup,
  SuspenseEntries,
  SuspenseEntry,
  SuspensePageState,
  SuspenseUpdateContext,
} from './PageData';

/** A header has one processed tree at most. Its slots get no entries, so they show their `child`. */
const resolveHeader = (
  sent?: PageHeader<PageComponent>,
): { header?: PageHeader; tree?: Extraction } => {
  const header = sent as PageHeader | undefined;
  const resolve = (node: PageComponent) =>
    extractPresentationalComponent(node, createExtractionContext());

  if (header?.type === 'DEFAULT' && header.buttons) {
    const tree = resolve(header.buttons);
    return { header: { ...header, buttons: tree.component }, tree };
  }
  if (header?.type === 'DEFAULT' && header.image?.overlay?.pageComponent) {
    const tree = resolve(header.image.overlay.pageComponent);
    const overlay = { ...header.image.overlay, pageComponent: tree.component };
    return { header: { ...header, image: { ...header.image, overlay } }, tree };
  }
  if (header?.type === 'ZML' && header.component) {
    const tree = resolve(header.component);
    return { header: { ...header, component: tree.component }, tree };
  }
  return { header };
};

/** A boundary is stale once its own slot has been reloaded, unless it retains its state. */
export const extractStateUpdateFromStateBoundary = (
  group: StateBoundaryGroup,
  groupKey: string,
  updatedSuspenseId: string | undefined,
  hasSucceeded: boolean,
): InternalStateUpdate => {
  const isReloaded = hasSucceeded && groupKey === updatedSuspenseId;
  return Object.fromEntries(
    Object.entries(group).map(([id, { refreshBehavior }]) => [
      id,
      { isStale: isReloaded && refreshBehavior !== 'RETAIN' },
    ]),
  );
};

/**
 * Turns a page document into what the views render, and refills the two path maps. The last three
 * arguments are given when the page is processed again because one of its slots changed.
 */
export const processPageData = (
  page: PageDocument,
  headerComponentExpressionPaths: ComponentExpressionPaths,
  componentExpressionPaths: ComponentExpressionPaths,
  suspenseComponents: SuspenseEntries,
  update?: SuspenseUpdateContext,
  previousBody?: PresentationalComponent,
  previousSuspensePageState?: SuspensePageState,
): PageData => {
  const { header, tree: headerTree } = resolveHeader(page.header);
  const context = createExtractionContext(suspenseComponents, headerTree?.state);
  const body = extractPresentationalComponent(page.body, context, update, previousBody);
  if (isExpression(body.component.isHidden)) {
    throw new TypeError('The root of a page cannot have an expression in isHidden');
  }

  // The page on screen reads these maps, so they change only once nothing else can fail.
  componentExpressionPaths.updateExpressionTree(body.component);
  if (headerTree) headerComponentExpressionPaths.updateExpressionTree(headerTree.component);

  const suspensePageState = { ...previousSuspensePageState, ...body.state };
  const updatedSlot = update && readOwn(suspenseComponents, update.suspenseId);
  const hasSucceeded = updatedSlot?.state === StateType.Success;
  const internalState: InternalState = {};
  const internalStateUpdate: InternalStateUpdate = {};
  for (const [groupKey, group] of Object.entries(suspensePageState)) {
    for (const [id, { state }] of Object.entries(group)) internalState[id] = state;
    Object.assign(
      internalStateUpdate,
      extractStateUpdateFromStateBoundary(group, groupKey, update?.suspenseId, hasSucceeded),
    );
  }

  return {
    page: { ...page, header },
    processedBodyWithExpression: body.component,
    processedHeaderComponentWithExpression: headerTree?.component,
    componentExpressionPaths,
    headerComponentExpressionPaths,
    internalState,
    internalStateUpdate,
    suspenseData: body.suspenseData,
    suspensePageState,
  };
};

/** Whether the latest step of a slot's fetch changes what the slot shows in this page view. */
export const shouldUpdatePageComponentTree = (
  pageViewID: string,
  entry: SuspenseEntry,
  hasContentChanged: boolean,
): boolean => {
  if (entry.prevState === StateType.Error) return true;
  const presentation = entry.pageIds[pageViewID]?.loadingPresentation;
  if (presentation === 'ALWAYS') return true;
  if (entry.state === StateType.Loading) {
    return presentation !== undefined && !hasContentChanged && !entry.component;
  }
  return entry.state !== StateType.Success || hasContentChanged;
};

import { StateType } from 'lumtor-store-app-kit';
import { isUnsafeKey } from 'lumtor-store-core';
import {
  emptyPageComponent,
  type PageBlockComponent,
  type PageComponent,
  type PageSuspense,
  type PresentationalComponent,
} from '../document';
import { readOwn } from '../stores';
import type {
  SuspenseData,
  SuspenseEntries,
  SuspensePageState,
  SuspenseUpdateContext,
} from './PageData';

export interface ExtractionContext {
  state: SuspensePageState;
  suspenseData: SuspenseData;
  suspenseComponents: SuspenseEntries;
  /** The ids of the enclosing blocks, root first. */
  currentComponentPath: readonly string[];
  currentSuspenseId?: string;
}

export interface Extraction {
  component: PresentationalComponent;
  state: SuspensePageState;
  suspenseData: SuspenseData;
}

/** A node's position in the tree. */
interface Place {
  path: readonly string[];
  /** The group for the boundaries here. Absent in a slot whose boundaries are already recorded. */
  group?: string;
  update?: SuspenseUpdateContext;
  /** The enclosing slots. */
  slots: readonly string[];
}

export const createExtractionContext = (
  suspenseComponents: SuspenseEntries = {},
  state: SuspensePageState = {},
): ExtractionContext => ({ state, suspenseData: {}, suspenseComponents, currentComponentPath: [] });

const asKey = (id: string): string => {
  if (isUnsafeKey(id)) throw new TypeError(`"${id}" cannot be an id in a page`);
  return id;
};

/**
 * Resolves the state boundaries and suspense slots of a tree. With `update` and the previous
 * result, only the blocks on the path to that slot are rebuilt; all others keep their identity.
 */
export const extractPresentationalComponent = (
  root: PageComponent,
  context: ExtractionContext,
  update?: SuspenseUpdateContext,
  previousRoot?: PresentationalComponent,
): Extraction => {
  const state = { ...context.state };
  const suspenseData = { ...context.suspenseData };

  const resolveBlock = (
    block: PageBlockComponent<PageComponent>,
    place: Place,
    previous?: PresentationalComponent,
  ): PresentationalComponent => {
    const [nextOnPath, ...restOfPath] = place.update?.pathToSuspense ?? [];
    const previousBlock = previous?.type === 'BLOCK' ? previous : undefined;
    if (previousBlock && previousBlock.id === block.id && nextOnPath !== block.id) {
      return previousBlock;
    }
    const inside: Place = {
      ...place,
      path: [...place.path, block.id],
      update: place.update && { ...place.update, pathToSuspense: restOfPath },
    };
    const children = (block.children ?? []).map((child, index) =>
      resolve(child, inside, previousBlock?.children[index]),
    );
    return { ...block, layout: block.layout ?? emptyPageComponent.layout, children };
  };

  const resolveSuspense = (
    slot: PageSuspense,
    place: Place,
    previous?: PresentationalComponent,
  ): PresentationalComponent => {
    const { suspenseId, pageConfig, loadingConfig, errorConfig } = slot;
    const entry = readOwn(context.suspenseComponents, asKey(suspenseId));
    // "Load more" content ends with its own slot. Resolving the content there too would never end.
    const isInsideItself = place.slots.includes(suspenseId);
    const fetched = isInsideItself ? undefined : entry?.component;
    // A slot that was recorded but never reloaded is Loading too, with no fetch to end that.
    const isFetching = entry?.state === StateType.Loading && entry.prevState !== undefined;
    const hidesContent = isFetching && loadingConfig?.presentation === 'ALWAYS';
    const content = hidesContent ? undefined : (fetched ?? slot.child);

    const slots = [...place.slots, suspenseId];
    if (previous && suspenseId !== place.update?.suspenseId) {
      return content ? resolve(content, { ...place, group: undefined, slots }, previous) : previous;
    }

    const enclosing = isInsideItself ? readOwn(suspenseData, suspenseId) : undefined;
    suspenseData[suspenseId] = {
      // The newest content says what to load next.
      pageConfig: pageConfig ?? enclosing?.pageConfig,
      loadingPresentation: loadingConfig?.presentation ?? undefined,
      path: enclosing?.path ?? [...place.path, slot.id],
    };
    const shown =
      content ??
      (entry?.state === StateType.Error ? errorConfig?.component : undefined) ??
      (isFetching ? loadingConfig?.component : undefined);
    return shown ? resolve(shown, { ...place, group: suspenseId, slots }) : emptyPageComponent;
  };

  const resolve = (
    node: PageComponent,
    place: Place,
    previous?: PresentationalComponent,
  ): PresentationalComponent => {
    switch (node?.type) {
      case 'ZML':
        return node;
      case 'BLOCK':
        return resolveBlock(node, place, previous);
      case 'SUSPENSE':
        return resolveSuspense(node, place, previous);
      case 'STATE_BOUNDARY': {
        const { id, refreshBehavior } = node;
        const boundary = { state: node.state ?? {}, ...(refreshBehavior && { refreshBehavior }) };
        if (place.group !== undefined) {
          state[place.group] = { ...readOwn(state, place.group), [asKey(id)]: boundary };
        }
        return resolve(node.child, place, previous);
      }
      default:
        throw new TypeError(`Unknown page component type: ${(node as PageComponent)?.type}`);
    }
  };

  const place = {
    path: context.currentComponentPath,
    group: context.currentSuspenseId ?? '',
    slots: [],
    update,
  };
  return { component: resolve(root, place, previousRoot), state, suspenseData };
};

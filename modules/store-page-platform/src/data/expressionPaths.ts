import { isExpression, type PresentationalComponent } from '../document';
import { shouldFlattenBlock } from '../flow/shouldFlattenBlock';
import type { ComponentExpressionPaths, PropertyPath } from './PageData';

/** A component that evaluates expressions, and the way from it to the node at hand. */
interface Owner {
  component: PresentationalComponent;
  path: PropertyPath;
}

/**
 * Finds every expression of a resolved tree and lists it under the component that evaluates it:
 * the nearest one that is not flattened into another's flow. `size` and `isHidden` place a
 * component in its parent's flow, so the block that lays out that flow evaluates them.
 */
const collectExpressionPaths = (root: PresentationalComponent): ComponentExpressionPaths => {
  const paths: ComponentExpressionPaths = new Map();
  // This runs over every ZML document of the page, so the path is one reused stack.
  const stack: (string | number)[] = [];

  const scan = (value: unknown, key: string | number, owner: Owner): void => {
    if (typeof value !== 'object' || value === null) return;
    stack.push(key);
    if (Array.isArray(value)) {
      for (let index = 0; index < value.length; index++) scan(value[index], index, owner);
    } else if (isExpression(value)) {
      const entries = paths.get(owner.component.id) ?? [];
      entries.push({ path: [...owner.path, ...stack], value: value.expression });
      paths.set(owner.component.id, entries);
    } else {
      for (const field in value) scan((value as Record<string, unknown>)[field], field, owner);
    }
    stack.pop();
  };

  const visit = (node: PresentationalComponent, parent?: Owner): void => {
    const isFlattened = parent && shouldFlattenBlock(node, parent.component);
    const owner = isFlattened ? parent : { component: node, path: [] };

    for (const [field, value] of Object.entries(node)) {
      // Analytics contexts are evaluated when their event is sent. Rendering must not depend on them.
      if (field === 'analytics' && Array.isArray(node.analytics?.contexts)) continue;
      if (field === 'children' && node.type === 'BLOCK') {
        node.children.forEach((child, index) => {
          visit(child, { component: owner.component, path: [...owner.path, field, index] });
        });
      } else {
        scan(value, field, field === 'size' || field === 'isHidden' ? (parent ?? owner) : owner);
      }
    }
  };

  visit(root);
  return paths;
};

/** Refills the map in place. It stays as it was when the tree cannot be read. */
export const updateExpressionTree = (
  paths: ComponentExpressionPaths,
  tree: PresentationalComponent,
): void => {
  const collected = collectExpressionPaths(tree);
  paths.clear();
  for (const [id, entries] of collected) paths.set(id, entries);
};

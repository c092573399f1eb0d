import { isExpression, type PresentationalComponent } from '../document';
import { shouldFlattenBlock } from '../flow/shouldFlattenBlock';

/** Field names and array indices. */
export type PropertyPath = readonly (string | number)[];

export interface ExpressionPathEntry {
  /** From the component that evaluates the expression to its place. */
  path: PropertyPath;
  /** The source of the expression. */
  value: string;
}

/** These place a component in its parent's flow, so the block that lays out that flow evaluates them. */
const placementFields = ['size', 'isHidden'] as const;

const isPlacementField = (name: string) => (placementFields as readonly string[]).includes(name);

/** The expressions that a component evaluates: its own, and those of the blocks flattened into it. */
const findExpressions = (
  owner: PresentationalComponent,
  isRoot: boolean,
): ExpressionPathEntry[] => {
  const entries: ExpressionPathEntry[] = [];
  const path: (string | number)[] = [];

  const scan = (key: string | number, value: unknown): void => {
    if (typeof value !== 'object' || value === null) return;
    path.push(key);
    if (isExpression(value)) entries.push({ path: [...path], value: value.expression });
    else if (Array.isArray(value)) for (const [index, item] of value.entries()) scan(index, item);
    else for (const [name, member] of Object.entries(value)) scan(name, member);
    path.pop();
  };

  const scanChild = (child: PresentationalComponent, index: number): void => {
    path.push('children', index);
    if (shouldFlattenBlock(child, owner)) scanComponent(child, true);
    else for (const name of placementFields) scan(name, child[name]);
    path.length -= 2;
  };

  const scanComponent = (node: PresentationalComponent, withPlacement: boolean): void => {
    for (const [name, value] of Object.entries(node)) {
      // Analytics contexts are evaluated when their event is sent. Rendering must not depend on them.
      if (name === 'analytics' && Array.isArray(node.analytics?.contexts)) continue;
      if (name === 'children' && node.type === 'BLOCK') node.children.forEach(scanChild);
      else if (withPlacement || !isPlacementField(name)) scan(name, value);
    }
  };

  scanComponent(owner, isRoot);
  return entries;
};

/** The components that are not flattened into another's flow. */
const findOwners = (root: PresentationalComponent): Map<string, PresentationalComponent> => {
  const owners = new Map<string, PresentationalComponent>();
  const visit = (node: PresentationalComponent, parent?: PresentationalComponent): void => {
    const owner = parent && shouldFlattenBlock(node, parent) ? parent : node;
    if (owner === node) owners.set(node.id, node);
    if (node.type === 'BLOCK') for (const child of node.children) visit(child, owner);
  };
  visit(root);
  return owners;
};

/**
 * The paths of a resolved tree's expressions, by component id. A component is searched once,
 * when it is first asked for: most documents of a long page are never rendered.
 */
export class ComponentExpressionPaths {
  private root?: PresentationalComponent;
  private owners = new Map<string, PresentationalComponent>();
  private readonly entriesById = new Map<string, ExpressionPathEntry[]>();

  /** Undefined for a component that owns no expression. */
  get(componentId: string): ExpressionPathEntry[] | undefined {
    const owner = this.owners.get(componentId);
    if (!owner) return undefined;
    const entries =
      this.entriesById.get(componentId) ?? findExpressions(owner, owner === this.root);
    this.entriesById.set(componentId, entries);
    return entries.length > 0 ? entries : undefined;
  }

  /** Switches to another tree in one step. Nothing changes when that tree cannot be read. */
  updateExpressionTree(tree: PresentationalComponent): void {
    this.owners = findOwners(tree);
    this.root = tree;
    this.entriesById.clear();
  }
}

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

/** A part of the tree that a component evaluates, with its path from that component. */
interface Field {
  path: PropertyPath;
  value: unknown;
}

const findExpressions = (fields: readonly Field[]): ExpressionPathEntry[] => {
  const entries: ExpressionPathEntry[] = [];
  const scan = (value: unknown, path: (string | number)[]): void => {
    if (isExpression(value)) {
      entries.push({ path: [...path], value: value.expression });
    } else if (typeof value === 'object' && value !== null) {
      for (const [key, member] of Array.isArray(value) ? value.entries() : Object.entries(value)) {
        path.push(key);
        scan(member, path);
        path.pop();
      }
    }
  };
  for (const { path, value } of fields) scan(value, [...path]);
  return entries;
};

/**
 * Gives each field of a tree to the component that evaluates it: the nearest one that is not
 * flattened into another's flow. `size` and `isHidden` place a component in its parent's flow, so
 * they belong to the block that lays out that flow.
 */
const assignFields = (root: PresentationalComponent): Map<string, Field[]> => {
  const fieldsById = new Map<string, Field[]>();
  type Owner = { component: PresentationalComponent; path: PropertyPath };

  const visit = (node: PresentationalComponent, parent?: Owner): void => {
    const isFlattened = parent && shouldFlattenBlock(node, parent.component);
    const owner = isFlattened ? parent : { component: node, path: [] };

    for (const [name, value] of Object.entries(node)) {
      // Analytics contexts are evaluated when their event is sent. Rendering must not depend on them.
      if (name === 'analytics' && Array.isArray(node.analytics?.contexts)) continue;
      if (name === 'children' && node.type === 'BLOCK') {
        node.children.forEach((child, index) => {
          visit(child, { component: owner.component, path: [...owner.path, name, index] });
        });
      } else if (typeof value === 'object') {
        const { component, path } =
          (name === 'size' || name === 'isHidden' ? parent : owner) ?? owner;
        const fields = fieldsById.get(component.id) ?? [];
        fields.push({ path: [...path, name], value });
        fieldsById.set(component.id, fields);
      }
    }
  };

  visit(root);
  return fieldsById;
};

/**
 * Where the expressions of a resolved tree stand, by component id. A component is searched once,
 * when it is first asked for: most documents of a long page are never rendered.
 */
export class ComponentExpressionPaths {
  private fieldsById = new Map<string, Field[]>();
  private readonly entriesById = new Map<string, ExpressionPathEntry[]>();

  /** Undefined for a component that owns no expression. */
  get(componentId: string): ExpressionPathEntry[] | undefined {
    const entries =
      this.entriesById.get(componentId) ?? findExpressions(this.fieldsById.get(componentId) ?? []);
    this.entriesById.set(componentId, entries);
    return entries.length > 0 ? entries : undefined;
  }

  /** Switches to another tree in one step. Nothing changes when that tree cannot be read. */
  updateExpressionTree(tree: PresentationalComponent): void {
    this.fieldsById = assignFields(tree);
    this.entriesById.clear();
  }
}

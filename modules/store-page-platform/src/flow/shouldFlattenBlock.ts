import type { FlowLayout, PageBlockComponent, PresentationalComponent } from '../document';

/** What the frames of flow items can reproduce. `overflow` is moot: such a block never scrolls. */
const FRAME_FIELDS: ReadonlySet<string> = new Set<keyof FlowLayout>([
  'type',
  'axis',
  'spacing',
  'padding',
  'backgroundColor',
  'cornerRadius',
  'overflow',
]);

type Owner = { type: 'BLOCK'; layout: Pick<FlowLayout, 'axis'> } | { type: 'ZML' };

/**
 * Whether the children of a nested block join the flow of `owner`, where they are recycled and can
 * be sticky or focused. True for a vertical block in a vertical flow that only groups and decorates.
 *
 * Page processing calls it before expressions are evaluated, and the flow layout afterwards. The rule
 * therefore looks at which fields are present, not at their values.
 */
export const shouldFlattenBlock = (
  node: PresentationalComponent,
  owner: Owner | undefined,
): boolean =>
  node.type === 'BLOCK' &&
  owner?.type === 'BLOCK' &&
  owner.layout.axis !== 'HORIZONTAL' &&
  onlyGroups(node);

const onlyGroups = ({ analytics, layout, onMount, onPageFocus, size }: PageBlockComponent) =>
  !(size || analytics || onMount || onPageFocus) &&
  layout.type === 'FLOW' &&
  (layout.axis ?? 'VERTICAL') === 'VERTICAL' &&
  Object.entries(layout).every(([field, value]) => value == null || FRAME_FIELDS.has(field));

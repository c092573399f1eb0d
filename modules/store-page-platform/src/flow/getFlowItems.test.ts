/*
 * Checks the rows and frames that getFlowItems makes, the choice of blocks to flatten, and the
 * keys, categories and size estimate derived for lists. Layout cases run at a cross size of 100.
 * Their items are grouped by getListRows, as a list would do it, and printed as the positions of
 * the innermost components, so a case fails both for a wrong padding and for a row that the list
 * would break elsewhere.
 */
import type { FlowLayout, PresentationalComponent } from '../document';
import { getListRows } from '../lists/rows';
import { block, leaf } from '../testing/pageNodes';
import { type FlowItem, getInnermostComponent, getMainPadding } from './FlowItem';
import { getFlowItems } from './getFlowItems';
import { getItemKeys, getLayoutCategory, getMiddleMainSize } from './listSettings';
import { shouldFlattenBlock } from './shouldFlattenBlock';

/**
 * The main size comes first. Without a cross size the child takes the whole inner width.
 */
const box = (id: string, mainAxis: unknown, crossAxis?: unknown, fields: object = {}) =>
  leaf(id, { size: { crossAxis, mainAxis }, ...fields });
const group = (layout: object, children: PresentationalComponent[], fields: object = {}) =>
  block('group', children, {
    layout: { type: 'FLOW', ...layout },
    ...fields,
  }) as PresentationalComponent;
/**
 * Top and bottom differ, so that swapping them shows in the positions.
 */
const padding = { top: 1, right: 10, bottom: 3, left: 10 };

const layOut = (
  children: PresentationalComponent[],
  layout: Partial<FlowLayout> = {},
  wraps = true,
) =>
  getFlowItems(children, {
    crossAxisSize: 100,
    layout,
    // Only 'half' is evaluated. Other values pass through, so 'tall' arrives as a string that is
    // no number.
    parseSizeExpression: (value) => (value === 'half' ? 50 : value),
    wraps,
  });

/**
 * Each level of a flattened block adds its own frame, so the paddings are summed down to the
 * component.
 */
const crossStart = ({ child, padding }: FlowItem): number =>
  padding.cross.start + (child.type === 'FLOW_ITEM' ? crossStart(child) : 0);

/** Where each component lands: "id@cross,main". */
const positions = (items: FlowItem[]) =>
  getListRows(
    items.map(({ dimension, startsRow }) => ({ length: dimension.main.value, startsRow })),
  )
    .flatMap(({ indices, offset }) => {
      // The width taken by the cells before this one. With the padding and a spacing of 4, the
      // first cell of 38 takes 10 + 38 + 4 = 52, which is where the second one starts.
      let filled = 0;
      const cells = indices.map((index) => {
        const item = items[index] as FlowItem;
        const cross = Math.round(filled + crossStart(item));
        filled += item.dimension.cross.value;
        return `${getInnermostComponent(item).id}@${cross},${offset + getMainPadding(item).start}`;
      });
      // FlashList packs the cells again, and must find the same rows.
      expect(filled).toBeCloseTo(100);
      return cells;
    })
    .join(' ');

// In the flattening case, a's row is 20 + 5 = 25 long, so b lies at 25 + 1 = 26 behind the group's
// top padding. The group's rows are 1 + 20 + 2 = 23 and 20 + 3 + 5 = 28 long, which puts d at 48
// and e at 76. Though narrow, e does not join a row of the group.
describe('getFlowItems', () => {
  it.each<[string, PresentationalComponent[], Partial<FlowLayout>, string]>([
    [
      'gives a child without a cross size its own row',
      [box('a', 20), box('b', 20)],
      {},
      'a@0,0 b@0,20',
    ],
    [
      'starts a row below the tallest cell',
      [box('a', 20, 50), box('b', 30, 'half'), box('c', 5, 50)],
      {},
      'a@0,0 b@50,0 c@0,30',
    ],
    [
      'puts spacing between cells and rows only',
      [box('a', 20, 38), box('b', 20, 38), box('c', 20, 38)],
      { padding, spacing: 4 },
      'a@10,1 b@52,1 c@10,25',
    ],
    [
      'wraps when only the spacing does not fit',
      [box('a', 20, 50), box('b', 20, 50)],
      { spacing: 4 },
      'a@0,0 b@0,24',
    ],
    [
      'fits thirds in one row',
      ['a', 'b', 'c'].map((id) => box(id, 20, 100 / 3)),
      {},
      'a@0,0 b@33,0 c@67,0',
    ],
    [
      'leaves no gap for a hidden child',
      [box('a', 20, 40, { isHidden: true }), box('b', 20, 40)],
      { spacing: 4 },
      'b@0,0',
    ],
    [
      'caps a child at the inner width',
      [box('a', 20, 500), box('b', 20, 10)],
      { padding },
      'a@10,1 b@10,21',
    ],
    [
      'turns the padding with the axis',
      [box('a', 20), box('b', 20)],
      { axis: 'HORIZONTAL', padding },
      'a@1,10 b@1,30',
    ],
    [
      'flattens a group into rows of its own',
      [
        box('a', 20, 10),
        group({ padding, spacing: 2 }, [box('b', 20, 10), box('c', 20, 10), box('d', 20)]),
        box('e', 20, 10),
      ],
      { spacing: 5 },
      'a@0,0 b@10,26 c@22,26 d@10,48 e@0,76',
    ],
    [
      'drops a group without visible children',
      [group({ padding }, [box('a', 20, 10, { isHidden: true })]), box('b', 20)],
      { spacing: 5 },
      'b@0,0',
    ],
  ])('%s', (_title, children, layout, expected) => {
    expect(positions(layOut(children, layout))).toBe(expected);
  });

  it('does not wrap a horizontal list', () => {
    // Both would fit side by side in 100, so only the wraps flag separates them.
    const children = [box('a', 20, 10), box('b', 20, 10)];
    expect(positions(layOut(children, { axis: 'HORIZONTAL' }, false))).toBe('a@0,0 b@0,20');
  });

  // An unusable size must not turn into a fixed 0 or NaN, which would also make the whole row
  // count as fixed.
  it.each([undefined, 'tall', Number.NaN])(
    'wraps the content of a child whose size is %p',
    (size) => {
      expect(layOut([box('a', size)])[0]?.dimension.main.type).toBe('UNDEFINED');
    },
  );

  // The first two boxes fill a row and the third has the next one to itself, so it gets both
  // bottom corners. The decoration sits on the inner item, hence the look at child.
  it("paints a flattened block's background, with its corners on the outer cells", () => {
    const cornerRadius = { topLeft: 1, topRight: 2, bottomLeft: 3, bottomRight: 4 };
    const children = [box('a', 20, 50), box('b', 20, 50), box('c', 20)];
    const items = layOut([group({ backgroundColor: 'WHITE', cornerRadius }, children)]);
    expect(items.map(({ child }) => child)).toMatchObject([
      { backgroundColor: 'WHITE', borderRadius: { topLeft: 1 } },
      { backgroundColor: 'WHITE', borderRadius: { topRight: 2 } },
      { backgroundColor: 'WHITE', borderRadius: { bottomLeft: 3, bottomRight: 4 } },
    ]);
  });
});

// The columns are the group's layout, its other fields, the axis of the owner and the result. Each
// row after the first has one reason against flattening, such as a different axis, a label, a size
// or an action on mount.
it.each<[object, object, string, boolean]>([
  [
    { spacing: { expression: '4' }, listKey: null },
    { isHidden: { expression: 'x' } },
    'VERTICAL',
    true,
  ],
  [{}, {}, 'HORIZONTAL', false],
  [{ axis: 'HORIZONTAL' }, {}, 'VERTICAL', false],
  [{ axis: { expression: 'x' } }, {}, 'VERTICAL', false],
  [{ type: 'GRID' }, {}, 'VERTICAL', false],
  [{ accessibilityLabel: 'Fruit' }, {}, 'VERTICAL', false],
  [{}, { size: { mainAxis: 100 } }, 'VERTICAL', false],
  [{}, { analytics: { contexts: [] } }, 'VERTICAL', false],
  [{}, { onMount: { actionType: 'CLOSE' } }, 'VERTICAL', false],
])('shouldFlattenBlock: layout %j with %j in a %s flow is %p', (layout, fields, axis, expected) => {
  const owner = { type: 'BLOCK', layout: { axis } } as const;
  expect(shouldFlattenBlock(group(layout, [], fields), owner)).toBe(expected);
});

it('derives keys, categories and an estimate for the list', () => {
  const items = layOut([
    box('a', 80),
    box('a', 9, undefined, { viewComponentType: 'tile' }),
    group({}, [leaf('b')]),
    group({}, [], { size: { mainAxis: 10 } }),
  ]);
  // The second a is at index 1, which becomes its suffix. The plain group dissolves into b, while
  // the one with a size stays a block at index 3.
  expect(getItemKeys(items)).toEqual(['a', 'a#1', 'b', 'group']);
  expect(items.map(getLayoutCategory)).toEqual(['ZML', 'tile', 'ZML', 'BLOCK3']);
  // Of the given sizes 80, 9 and 10 the middle one is 10, and an empty list gives 1.
  expect([getMiddleMainSize(items), getMiddleMainSize([])]).toEqual([10, 1]);
});

/*
 * Checks how a page response becomes a renderable tree, and how selling units are read from an
 * unresolved one. The tests build small trees with the node helpers, run them through
 * `processPageData`, and compare the resolved tree, the recorded state and slots, and the
 * expression paths.
 */
import { emptyPageComponent, type PageComponent, type PageDocument } from '../document';
import { block, boundary, leaf, slot, tile } from '../testing/pageNodes';
import { ComponentExpressionPaths, processPageData, stringifiedArticlesInPageComponent } from '.';

/**
 * Each call gets two new path maps, so no test sees paths that another one recorded.
 */
const process = (body: PageComponent, header?: PageDocument['header']) =>
  processPageData(
    { id: 'page', body, header },
    new ComponentExpressionPaths(),
    new ComponentExpressionPaths(),
    {},
  );

const expression = (source: string) => ({ expression: source });

describe('processPageData', () => {
  it('leaves only presentational nodes, and records boundaries and slots', () => {
    const data = process(
      boundary(
        'outer',
        { n: 1 },
        block('root', [
          block('section', [
            slot('a', { child: boundary('inner', { n: 2 }, leaf('x'), 'RETAIN') }),
          ]),
          slot('b', { loadingConfig: { presentation: 'ALWAYS', component: leaf('spinner') } }),
        ]),
      ),
    );

    // Slot `b` has no store entry and so does not count as fetching: even with ALWAYS, its spinner
    // stays out and the empty component takes its place.
    expect(data.processedBodyWithExpression).toEqual(
      block('root', [block('section', [leaf('x')]), emptyPageComponent]),
    );
    expect(data.internalState).toEqual({ outer: { n: 1 }, inner: { n: 2 } });
    // Boundaries are grouped by the slot around them: `outer` lies outside any slot, `inner`
    // inside `a`.
    expect(data.suspensePageState).toEqual({
      '': { outer: { state: { n: 1 } } },
      a: { inner: { state: { n: 2 }, refreshBehavior: 'RETAIN' } },
    });
    // A path lists the enclosing blocks and ends with the slot node's own id. The `outer` boundary
    // adds no step.
    expect(data.suspenseData).toMatchObject({
      a: { path: ['root', 'section', 'slot-a'] },
      b: { path: ['root', 'slot-b'], loadingPresentation: 'ALWAYS' },
    });
  });

  it('lists each expression under the component that evaluates it', () => {
    const { componentExpressionPaths } = process(
      block('root', [
        leaf('a', {
          size: { mainAxis: expression('height') },
          zml: { list: [expression('text')] },
        }),
        block('flattened', [leaf('b', { isHidden: expression('hidden') })], {
          layout: { type: 'FLOW', spacing: expression('gap') },
        }),
        block('row', [leaf('c', { size: { crossAxis: expression('width') } })], {
          size: expression('size'),
        }),
      ]),
    );

    const ids = ['root', 'a', 'flattened', 'b', 'row', 'c'];
    // `toEqual` ignores undefined members, so leaving out `flattened`, `b` and `c` asserts that
    // they own no expressions. Their placement fields belong to the block that lays them out:
    // `b`'s `isHidden` is listed under `root` by way of `flattened`, and `c`'s `size` under `row`.
    expect(Object.fromEntries(ids.map((id) => [id, componentExpressionPaths.get(id)]))).toEqual({
      root: [
        { path: ['children', 0, 'size', 'mainAxis'], value: 'height' },
        { path: ['children', 1, 'layout', 'spacing'], value: 'gap' },
        { path: ['children', 1, 'children', 0, 'isHidden'], value: 'hidden' },
        { path: ['children', 2, 'size'], value: 'size' },
      ],
      a: [{ path: ['zml', 'list', 0], value: 'text' }],
      row: [{ path: ['children', 0, 'size', 'crossAxis'], value: 'width' }],
    });
  });

  it("processes one tree of a header, and never records a header's slots", () => {
    const withExpression = (id: string) => leaf(id, { zml: { text: expression(id) } });
    const data = process(leaf('body'), {
      type: 'DEFAULT',
      buttons: boundary('bar', {}, slot('a', { child: withExpression('button') })),
      image: { imageId: 'i', overlay: { pageComponent: withExpression('overlay') } },
    });

    // The boundary and the slot around the button are resolved away. The overlay is this header's
    // other tree, and it gets no expression paths.
    expect(data.page.header).toMatchObject({ buttons: withExpression('button') });
    expect(data.headerComponentExpressionPaths.get('button')).toHaveLength(1);
    expect(data.headerComponentExpressionPaths.get('overlay')).toBeUndefined();
    expect(data.internalState).toEqual({ bar: {} });
    expect(data.suspenseData).toEqual({});
  });

  // Each row holds a name, a body that must be rejected and a fragment of the expected message.
  // The `VIDEO` node falls through to the default case of the extraction switch, and `__proto__`
  // is refused by `asKey` before it can be used as a record key.
  it.each<[string, PageComponent, string]>([
    ['an unknown node', block('root', [{ id: 'x', type: 'VIDEO' } as never]), 'VIDEO'],
    ['a root that hides itself', leaf('root', { isHidden: expression('true') }), 'isHidden'],
    ['an id that reaches a prototype', slot('__proto__'), 'cannot be an id'],
  ])('fails on %s and leaves the path maps alone', (_name, body, message) => {
    // The map is filled by a page that succeeds and then passed to the failing call. With an empty
    // map, the last assertion could not tell an untouched map from a cleared one.
    const paths = process(leaf('shown', { zml: expression('1') })).componentExpressionPaths;
    expect(() =>
      processPageData({ id: 'page', body }, new ComponentExpressionPaths(), paths, {}),
    ).toThrow(message);
    expect(paths.get('shown')).toEqual([{ path: ['zml'], value: '1' }]);
  });
});

// Tile `b` counts because it is its slot's child, while the tile in `errorConfig`, the excluded
// tile and the plain leaf do not.
it('lists the selling units of a tree for the article cache', () => {
  const tree = block('root', [
    boundary('state', {}, tile('a', { sellingUnit: { id: 'a', priceInfo: { maxCount: 2 } } })),
    tile('excluded', { excludeFromAnalyticsContext: true }),
    slot('s', { child: tile('b'), errorConfig: { component: tile('never') } }),
    leaf('text'),
  ]);
  // Keys are written in snake case, so `priceInfo.maxCount` becomes `price_info.max_count`, and
  // the units follow tree order.
  expect(stringifiedArticlesInPageComponent(tree)).toBe(
    '[{"id":"a","price_info":{"max_count":2}},{"id":"b"}]',
  );
});

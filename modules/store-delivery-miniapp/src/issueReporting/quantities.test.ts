/*
 * Checks how units are counted on the way from a delivery and its reports to the rows on screen,
 * and how reports are merged, replaced and reloaded. The fixtures at the top are shared; the row
 * tests use a delivery of their own. Most expectations compare quantities in order, so the
 * position of a report matters as much as its number.
 */
import { IssueType } from '../repositories';
import { delivery, line, order } from '../testing/deliveries';
import { buildArticleRows } from './articleSelection/articleRows';
import { deliveryIssueReportingSlice, updateOrAddArticleIssueReport } from './issueReportingSlice';
import {
  buildPersistedReports,
  buildViewModels,
  createReport,
  type ReportableArticle,
  updateReports,
} from './viewModels';

const { BadQuality: bad, Missing: missing } = IssueType;

/**
 * An order with an unknown status counts, while a cancelled or travelling one does not. That makes
 * 2 + 1 = 3 units of milk, without the 7 cancelled ones, and no row for honey or coffee.
 */
const orders = [
  order('COMPLETED', line('1', { milk: 2 }), line('2', { pasta: 1, sauce: 2 }), line('3', {})),
  order('SOMETHING_NEW', line('4', { milk: 1 })),
  order('CANCELLED', line('5', { milk: 7, honey: 1 })),
  order('IN_TRANSIT', line('6', { coffee: 1 })),
];

/**
 * Only the id is filled in, and the cast hides that the other fields are undefined.
 */
const milk = { articleId: 'milk' } as ReportableArticle;
/**
 * The id spells out the arguments, as in `old NOT_PRESENT 1`, so the tables can name a report by
 * it. Equal arguments give equal ids, which the case that replaces by id relies on.
 */
const report = (issueType: IssueType, quantity: number, persisted?: true) =>
  createReport({
    article: milk,
    id: `${persisted ? 'old' : 'new'} ${issueType} ${quantity}`,
    issueType,
    persisted,
    quantity,
  });

test('an article gets one row, at its last line, with the units of all counted orders', () => {
  // Milk comes after pasta and sauce because its last line is in the second order. Of its 3 units,
  // one is reported missing and one of bad quality, which leaves a `remainingQuantity` of 1.
  const items = buildViewModels(delivery(orders), [report(missing, 1, true), report(bad, 1)]);
  expect(items).toMatchObject([
    { id: 'pasta', data: { quantity: 1, price: undefined } },
    { id: 'sauce', data: { quantity: 2 } },
    { id: 'milk', data: { quantity: 2, remainingQuantity: 1 } },
    { id: 'old NOT_PRESENT 1' },
    { id: 'new LOW_QUALITY 1' },
  ]);
});

test('recorded issues become reports with unique ids; missing units are summed', () => {
  // The absent milk adds up to 1 + 2 = 3 in one report, while the two sauce issues stay apart
  // although both are bad quality. The substituted pasta and the coffee still in transit give no
  // report.
  const reports = buildPersistedReports(
    delivery(orders, [
      ['milk', 'PRODUCT_ABSENT', 1],
      ['sauce', 'PRODUCT_DAMAGED', 1],
      ['sauce', 'PRODUCT_LOW_QUALITY', 1],
      ['milk', 'PRODUCT_ABSENT', 2],
      ['pasta', 'PRODUCT_SUBSTITUTED', 1],
      ['coffee', 'PRODUCT_ABSENT', 1],
    ]),
  );
  expect(reports.map((r) => [r.article.articleId, r.issueType, r.quantity, r.persisted])).toEqual([
    ['milk', missing, 3, true],
    ['sauce', bad, 1, true],
    ['sauce', bad, 1, true],
  ]);
  // The two sauce reports are alike in article, type and quantity, so their ids must differ by
  // something else.
  expect(new Set(reports.map(({ id }) => id)).size).toBe(3);
});

// Three units were delivered. Each expected row is [id, counter, missing units].
test.each([
  ['nothing reported', missing, [], 0, [['milk', 3, 0]]],
  ['a draft does not lower the counter', missing, [], 2, [['milk', 3, 2]]],
  ['local missing units are counted back in', missing, [report(missing, 2)], 0, [['milk', 3, 2]]],
  ['a draft hides them', missing, [report(missing, 2)], 1, [['milk', 1, 1]]],
  ['all units missing keeps the row', missing, [report(missing, 3)], 0, [['milk', 3, 3]]],
  [
    'other reports get their own rows',
    missing,
    [report(missing, 1, true), report(bad, 1)],
    0,
    [
      ['milk', 1, 0],
      ['old NOT_PRESENT 1', 1, 0],
      ['new LOW_QUALITY 1', 1, 0],
    ],
  ],
  ['nothing left', missing, [report(bad, 3, true)], 0, [['old LOW_QUALITY 3', 3, 0]]],
  ['reports are not listed', bad, [report(missing, 1), report(bad, 1, true)], 0, [['milk', 1, 0]]],
  ['nothing left', bad, [report(missing, 3)], 0, []],
])('%s (%s screen)', (_name, issueType, reports, drafted, expected) => {
  // With 2 local missing units and no draft, the counter shows all 3 units and 2 as missing. With
  // a draft of 1, those 2 stay deducted, so the counter shows 3 - 2 = 1.
  const items = buildViewModels(delivery([order('COMPLETED', line('1', { milk: 3 }))]), reports);
  // A draft of 0 is passed as no entry at all, not as an entry with quantity 0.
  const rows = buildArticleRows(
    items,
    issueType,
    drafted ? { milk: { article: milk, quantity: drafted } } : {},
  );
  expect(rows.map((row) => [row.id, row.counterQuantity, row.missingQuantity])).toEqual(expected);
});

test.each([
  ['merges local missing reports', report(missing, 1), report(missing, 2), [3]],
  ['keeps a persisted report apart', report(missing, 1, true), report(missing, 2), [1, 2]],
  ['keeps bad-quality reports apart', report(bad, 1), report(bad, 2), [1, 2]],
  ['replaces by id', report(missing, 1), { ...report(missing, 1), quantity: 2 }, [2]],
])('adding a report %s', (_name, first, second, quantities) => {
  // Both reports pass through the real reducer, the second on the state left by the first.
  const { reducer } = deliveryIssueReportingSlice;
  const state = reducer(
    reducer(undefined, updateOrAddArticleIssueReport({ report: first })),
    updateOrAddArticleIssueReport({ report: second }),
  );
  // Merging gives 1 + 2 = 3 in a single report, whereas a report with a known id replaces the old
  // quantity, giving 2 and not 3.
  expect(state.articleIssueReports.map(({ quantity }) => quantity)).toEqual(quantities);
});

test.each([
  ['nothing new', [report(missing, 1)], [], [1]],
  ['the whole report', [report(missing, 1)], [['PRODUCT_ABSENT', 1]], []],
  ['a part of it', [report(missing, 3)], [['PRODUCT_ABSENT', 1]], [2]],
  ['an issue of the other type', [report(missing, 1)], [['PRODUCT_DAMAGED', 1]], [1]],
  ['what was known before', [report(bad, 1, true), report(bad, 1)], [['PRODUCT_DAMAGED', 1]], [1]],
  ['the first of two', [report(bad, 1), report(bad, 2)], [['PRODUCT_DAMAGED', 1]], [2]],
] as const)('a reload takes recorded issues off local reports: %s', (_, reports, issues, left) => {
  // The issues in the table are all recorded against milk, the article of the local reports.
  const reloaded = delivery(
    orders,
    issues.map(([reason, quantity]) => ['milk', reason, quantity]),
  );
  // Only issues that were not known before are taken off. A missing report of 3 with 1 newly
  // recorded keeps 2, but a damaged unit already held as a persisted report leaves the local one
  // at 1.
  expect(updateReports(reports, reloaded).local.map(({ quantity }) => quantity)).toEqual(left);
});

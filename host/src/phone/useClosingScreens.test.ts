import { initialNavigationState, type Screen, visibleViewIds } from '../navigation';
import { updateMounted } from './useClosingScreens';

const createScreen = (viewId: string, transparent = false): Screen => ({
  kind: 'root',
  name: viewId,
  props: {},
  tab: 'shop',
  transparent,
  viewId,
});
const page = createScreen('page');
const order = createScreen('order');
const sheet = createScreen('sheet', true);
const sameSheet = { ...sheet, viewId: 'same-sheet' };

it.each<[string, Screen[], Screen[], mounted: Screen[], visible: string[]]>([
  ['slides away above its page', [page, sheet], [page], [page, sheet], ['page', 'sheet']],
  ['is covered by a new page', [page, sheet], [page, order], [page, sheet, order], ['order']],
  ['stays covered by an older one', [sheet, page], [page], [sheet, page], ['page']],
  ['stays hidden when the page above it closes too', [sheet, order], [], [], ['shop']],
  [
    'leaves at once for its like',
    [page, sheet],
    [page, sameSheet],
    [page, sameSheet],
    ['page', 'same-sheet'],
  ],
])('a sheet that closes %s', (_, before, after, mounted, visible) => {
  expect(updateMounted(before, after)).toEqual(mounted);
  expect(visibleViewIds({ ...initialNavigationState, screens: mounted })).toEqual(visible);
});

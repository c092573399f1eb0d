import { type ListProps, PLAIN_LIST } from './ListProps';
import { PlainListAdapter } from './PlainListAdapter';
import { RecyclingListAdapter } from './RecyclingListAdapter';

/** Fills its parent. A stack always recycles: it needs that adapter's z-order of cells. */
export const ListRenderer = <Item,>(props: ListProps<Item>) =>
  props.listComponent === PLAIN_LIST && !props.isStack ? (
    <PlainListAdapter {...props} />
  ) : (
    <RecyclingListAdapter {...props} />
  );

/*
 * Keeps a set of favourite products per customer and answers each call with the full list of ids.
 * Reading, adding and deleting share the set that favouritesOf hands out, while PUT puts a new one
 * in its place.
 */
import { productWithId } from '../data/products';
import { call, type Incoming } from '../http/call';
import { invalidData } from '../http/refusal';
import { listOf, record, text } from '../http/shape';

function favouritesOf({ state, customer }: Incoming): Set<string> {
  const held = state.favourites.get(customer.id) ?? new Set<string>();
  // Storing the set at once lets the callers add and delete in place.
  state.favourites.set(customer.id, held);
  return held;
}

function known(id: string): string {
  if (!productWithId(id)) throw invalidData(['selling_unit_id'], 'No such selling unit');
  return id;
}

const answer = (favourites: Set<string>) => ({ sellingUnitIds: [...favourites] });

/** A small resource with all four methods, for the actions of documents that call any path. */
export const favouriteCalls = [
  call('GET api/favourites', {}, (incoming) => answer(favouritesOf(incoming))),
  call('POST api/favourites', { body: record({ selling_unit_id: text }) }, (incoming) =>
    answer(favouritesOf(incoming).add(known(incoming.body.selling_unit_id))),
  ),
  call(
    'PUT api/favourites',
    { body: record({ selling_unit_ids: listOf(text) }) },
    ({ state, customer, body }) => {
      // Each id is checked before the old set is replaced, so one unknown product changes nothing.
      // Duplicates collapse into one.
      const wanted = new Set(body.selling_unit_ids.map(known));
      state.favourites.set(customer.id, wanted);
      return answer(wanted);
    },
  ),
  call('DELETE api/favourites', { body: record({ selling_unit_id: text }) }, (incoming) => {
    const favourites = favouritesOf(incoming);
    // An id that is not in the set is ignored, without a product check.
    favourites.delete(incoming.body.selling_unit_id);
    return answer(favourites);
  }),
];

/*
 * Keeps a set of product ids for each customer, and answers each call with the ids as they stand
 * after it. POST and PUT store the id of the product that requireProduct returns, not the text
 * that was sent. As the ids are in a Set, adding the same product twice has no effect.
 */
import * as v from 'valibot';
import { type ApiRequest, type Feature, nonBlank, route } from '../../http';
import { defineCustomerState } from '../../state';
import { requireProduct } from '../products';

const getFavourites = defineCustomerState(() => new Set<string>());

const SellingUnit = v.object({ selling_unit_id: nonBlank });
const SellingUnits = v.object({ selling_unit_ids: v.array(nonBlank) });

const toResponse = (request: ApiRequest) => ({ sellingUnitIds: [...getFavourites(request)] });

/** A small resource with all four methods, for markup actions that call an arbitrary path. */
export const favouritesFeature: Feature = {
  routes: [
    route('GET api/favourites', {}, toResponse),
    route('POST api/favourites', { body: SellingUnit }, (request) => {
      getFavourites(request).add(requireProduct(request.body.selling_unit_id).id);
      return toResponse(request);
    }),
    route('PUT api/favourites', { body: SellingUnits }, (request) => {
      // Looked up before the clear below: if requireProduct throws for one id, the old favourites
      // are still intact.
      const products = request.body.selling_unit_ids.map(requireProduct);
      const favourites = getFavourites(request);
      favourites.clear();
      for (const { id } of products) favourites.add(id);
      return toResponse(request);
    }),
    route('DELETE api/favourites', { body: SellingUnit }, (request) => {
      // Deleting an id that is not in the set changes nothing and still answers with the list.
      getFavourites(request).delete(request.body.selling_unit_id);
      return toResponse(request);
    }),
  ],
};

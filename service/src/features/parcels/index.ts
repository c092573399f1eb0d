/*
 * Lets a customer register parcels by barcode and shows them on a page. Both routes share one list
 * per customer, which starts with a parcel that was picked up. A registration passes three checks,
 * for format, carrier and duplicates, before it changes the list.
 */
import * as v from 'valibot';
import { type ApiRequest, defineErrors, type Feature, nonBlank, route } from '../../http';
import { defineCustomerState } from '../../state';
import { type Parcel, parcelsPage } from './page';

const errors = defineErrors({
  INVALID_BARCODE_SCANNED: 400,
  PARCEL_ALREADY_PICKED_UP: 409,
  PARCEL_BARCODE_REJECTED: 422,
});

/** Newest first. */
const getParcels = defineCustomerState((): Parcel[] => [
  { barcode: '3SLUM0000001', isPickedUp: true },
]);

const Registration = v.object({ barcode: nonBlank, handler_id: v.optional(v.string()) });

/** A barcode has 8 to 30 letters and digits. The accepted carrier's begin with "3S". */
function registerParcel(request: ApiRequest<v.InferOutput<typeof Registration>>) {
  // Upper case makes the comparison below ignore case: "3slum0000001" is found to be the first
  // parcel in the list.
  const barcode = request.body.barcode.toUpperCase();
  // "ABC" is too short and gets a 400, while "ABCDEFGH" is well formed and gets the 422 of the
  // next check.
  if (!/^[A-Z\d]{8,30}$/.test(barcode))
    throw errors.INVALID_BARCODE_SCANNED('Not a parcel barcode');
  if (!barcode.startsWith('3S')) throw errors.PARCEL_BARCODE_REJECTED('Unsupported carrier');
  const parcels = getParcels(request);
  // Also true for a parcel that is registered but not picked up yet.
  if (parcels.some((parcel) => parcel.barcode === barcode)) {
    throw errors.PARCEL_ALREADY_PICKED_UP('The parcel is already registered');
  }
  parcels.unshift({ barcode, isPickedUp: false });
}

export const parcelsFeature: Feature = {
  errors,
  routes: [
    route('POST api/parcels/register', { body: Registration }, registerParcel),
    route('GET api/pages/parcels-overview-page-root', {}, (request) =>
      parcelsPage(getParcels(request), request.language),
    ),
  ],
};

/*
 * Saves a customer's avatar and returns its id; a request with several parts is refused before
 * anything is stored.
 */
import { type Feature, invalidData, route } from '../../http';
import { saveUploads } from '../../images/uploads';

export const uploadsFeature: Feature = {
  routes: [
    route('POST api/images/CUSTOMER_AVATAR', { upload: true }, (request) => {
      if (request.parts.length > 1) throw invalidData(['file'], 'Expected a single image');
      const [id] = saveUploads(request);
      return { id };
    }),
  ],
};

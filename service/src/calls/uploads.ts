/*
 * Takes uploaded pictures into the state under numbered ids. Both calls go through keepPictures,
 * which checks every part before it stores the first, so a refused upload leaves nothing behind.
 */
import { call, type Incoming } from '../http/call';
import { invalidData } from '../http/refusal';

/** Pictures that a browser shows without running anything in them. */
const pictureTypes = ['image/gif', 'image/jpeg', 'image/png', 'image/webp'];

function keepPictures({ state, parts }: Incoming, field?: string): string[] {
  const wrong = parts.find(
    ({ name, type }) => !pictureTypes.includes(type) || (field && name !== field),
  );
  // The error names the offending part if there is one, otherwise the expected field or "file".
  if (parts.length === 0 || wrong) throw invalidData([wrong?.name ?? field ?? 'file']);
  return parts.map(({ type, data }) => {
    // With 3 pictures held, the next is "upload-4". Each is stored before the next id is made, so
    // ids within one upload differ.
    const id = `upload-${state.pictures.size + 1}`;
    state.pictures.set(id, { type, data });
    return id;
  });
}

export const uploadCalls = [
  call('POST api/images/CUSTOMER_AVATAR', { upload: true }, (incoming) => {
    if (incoming.parts.length > 1) throw invalidData(['file'], 'One picture, please');
    const [id] = keepPictures(incoming);
    return { id };
  }),
  call(
    'PUT api/deliveries/:delivery/feedback/:report/article/:article/images',
    { upload: true },
    (incoming) => {
      keepPictures(incoming, 'images');
    },
  ),
];

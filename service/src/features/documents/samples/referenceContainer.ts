/*
 * Wraps an image in its box in a container with an id, the name under which it can be measured.
 */
import { box, variants } from '../../../markup';

export const referenceContainer = () =>
  variants('Reference container', {
    'exposes a ref for measuring the image': {
      type: 'REFERENCE_CONTAINER',
      id: 'selling-unit-image',
      child: box(
        { type: 'IMAGE', height: 120, source: { id: 'grapes' }, resizeMode: 'CONTAIN', width: 120 },
        { backgroundColor: 'GREY1', borderRadius: 12, width: 120 },
      ),
    },
  });

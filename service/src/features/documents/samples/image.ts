/*
 * Shows images from three kinds of source: ids of pictures, a picture embedded in the document,
 * and an id that is meant to be missing. The variants are built first and unwrapped to their
 * component, because the embedded picture has to be passed to the document as a second argument.
 */
import { box, document, row, variants } from '../../../markup';

const imageModel = (fields: object) => ({ type: 'IMAGE', ...fields });
const square = { height: 84, width: 84 };
/**
 * At 136 by 84 the frame is 52 wider than the square, so containing and covering give visibly
 * different results.
 */
const wide = { height: 84, width: 136 };

/** A heart, 24 by 18. */
const heart =
  'R0lGODlhGAASAJEAAAAAAOEXHrQBF/+ztSH5BAEAAAAALAAAAAAYABIAAAI6hI+pa+GBHmRA2juTGwNjHXCeF4UjeZxnqV4C2z7CC7fzEgc3Y9PUuaM0MEHhUFI0HnU+ZSnpTDUXBQA7';

/**
 * The key heart_of_the_month must be the same in the image source and in the map at the end, or
 * the embedded picture is not found. The percentage width comes with aspectRatio 2 in place of a
 * height.
 */
export const image = () =>
  document(
    variants('Image', {
      'by its id; contained and covering': row(
        ['CONTAIN', 'COVER'].map((resizeMode) =>
          box(
            imageModel({
              ...wide,
              imageSizeOverride: square,
              resizeMode,
              source: { id: 'avocado' },
            }),
            {
              backgroundColor: 'GREY1',
              borderRadius: 12,
              overflow: 'hidden',
            },
          ),
        ),
        { spacing: 16 },
      ),
      'with a percentage width, measured before loading': box(
        imageModel({
          aspectRatio: 2,
          resizeMode: 'CONTAIN',
          source: { id: 'croissants' },
          width: '100%',
        }),
        { backgroundColor: 'GREY1', borderRadius: 12, width: '100%' },
      ),
      'embedded in the document': imageModel({
        height: 72,
        resizeMode: 'CONTAIN',
        source: { id: 'heart_of_the_month' },
        width: 96,
      }),
      'missing, with each placeholder': row(
        ['DEFAULT', { icon: 'oven' }, 'NONE'].map((placeholder) =>
          box(imageModel({ ...square, placeholder, source: { id: 'nobody-knows' } }), {
            backgroundColor: 'GREY1',
            borderRadius: 12,
          }),
        ),
        { spacing: 16 },
      ),
    }).component,
    { heart_of_the_month: heart },
  );

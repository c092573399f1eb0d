/*
 * Builds range sliders that share one track style and start with 20 to 80 selected, unless a
 * variant overrides it.
 */
import { box, icon, variants } from '../../../markup';

const bar = (fields = {}) => ({
  type: 'RANGE_SLIDER',
  accessibilityLabel: 'Price',
  maxValue: 80,
  minValue: 20,
  trackActiveColor: 'GREEN1',
  trackBackgroundColor: 'GREY2',
  trackHeight: 4,
  width: 288,
  ...fields,
});

/**
 * An icon of 16 with 8 of padding on both sides makes 32, so radius 16 gives a round thumb.
 */
const thumb = (iconKey: string) =>
  box(icon(iconKey, 16, { color: 'WHITE' }), {
    backgroundColor: 'GREEN1',
    borderRadius: 16,
    padding: { bottom: 8, left: 8, right: 8, top: 8 },
  });

export const rangeSlider = () =>
  variants('Range slider', {
    plain: bar(),
    'with custom thumbs, in steps of 10': bar({
      max: 200,
      maxThumbComponent: thumb('plus'),
      maxValue: 150,
      minThumbComponent: thumb('minus'),
      minValue: 30,
      step: 10,
    }),
    disabled: bar({ disabled: true }),
  });

/*
 * Shows one label inside an animation container several times, each time with the same preset
 * table and another selected preset. Only the selection differs, so any difference between the
 * variants comes from the preset chosen.
 */
import { box, row, sides, text, variants } from '../../../markup';

const move = (toValue: number) => ({ type: 'TIMING', toValue, duration: 300 });

/**
 * Keys are property paths into the style, with transforms addressed by index. RESTING and FADED
 * list translateX 0, while SPRINGING has a single type that is not TIMING.
 */
const presets = {
  RESTING: { opacity: move(1), 'transform[0].translateX': move(0) },
  LEANING: {
    opacity: move(1),
    'transform[0].translateX': move(48),
    'transform[1].rotate': { type: 'TIMING', toValue: '4deg' },
  },
  FADED: { opacity: move(0.75), 'transform[0].translateX': move(0) },
  SPRINGING: { opacity: { type: 'SPRING', toValue: 0 } },
};

const label = (selectedPreset?: string) =>
  row([
    {
      type: 'ANIMATION_CONTAINER',
      id: 'offer',
      presets,
      selectedPreset,
      child: box(text('2 + 1 free', 'SUBTITLE2'), {
        backgroundColor: 'YELLOW2',
        borderRadius: 8,
        padding: sides(12, 6),
      }),
    },
  ]);

export const animationContainer = () =>
  variants('Animation container', {
    resting: label('RESTING'),
    'moved and turned': label('LEANING'),
    faded: label('FADED'),
    'an unknown animation type': label('SPRINGING'),
    'no preset': label(),
  });

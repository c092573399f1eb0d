/*
 * Builds animation models from one 120 by 120 template whose fields a variant can override.
 */
import { variants } from '../../../markup';

const animation = (id: string, fields = {}) => ({
  type: 'ANIMATED_ASSET',
  source: { id },
  height: 120,
  width: 120,
  ...fields,
});

/**
 * A key set to undefined still overwrites in a spread, so the 120 height goes and aspectRatio 1.5
 * with width 240 implies 160.
 */
export const animatedAsset = () =>
  variants('Animated asset', {
    'playing in a loop': animation('loader', { isPlaying: true, loop: true }),
    'played once': animation('address', {
      aspectRatio: 1.5,
      height: undefined,
      isPlaying: true,
      width: 240,
    }),
    paused: animation('loader'),
    'unknown to this app': animation('confetti', { isPlaying: true }),
  });

/*
 * Draws an animation by handing its source, size and playback fields on unchanged; what is missing
 * arrives as undefined, with no default set here.
 */
import { AnimatedAsset } from '../../../commerce';
import type { DrawComponent } from '../../Drawing';

export const drawAnimatedAsset: DrawComponent<'ANIMATED_ASSET'> = (model) => (
  <AnimatedAsset
    aspectRatio={model.aspectRatio}
    duration={model.duration}
    height={model.height}
    isPlaying={model.isPlaying}
    loop={model.loop}
    resizeMode={model.resizeMode}
    source={model.source}
    width={model.width}
  />
);

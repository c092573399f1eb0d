import { validateAssetKey } from '../../../../assets';
import { Image, imageSource } from '../../../../image';
import { Icon } from '../../../../layout';
import { formatIconStyleFromZML } from '../../../../zmlMappers';
import type { DrawComponent } from '../../Drawing';

/** A newer server may name icons that this app lacks: it sends a picture along, or the carrot shows. */
export const drawIcon: DrawComponent<'ICON'> = (model) => {
  const { aspectRatio, fallback, height, width } = model;
  const iconKey = validateAssetKey(model.iconKey);
  const style = formatIconStyleFromZML(model);
  if (iconKey || !fallback) return <Icon iconKey={iconKey ?? 'loadingCarrotBig'} style={style} />;
  const source = imageSource({ aspectRatio, height, source: fallback, width });
  return <Image imageConfiguration={{ resizeMode: 'contain', source }} style={style} />;
};

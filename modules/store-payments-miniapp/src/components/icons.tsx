import { BaseIcon, Image, type ImageAsset } from 'lumtor-store-design-system';
import { AppAssets } from '../assets';

export const Icon = BaseIcon(AppAssets);

export interface PaymentIconProps {
  /** A URL, or one of the app's images. */
  source?: string | ImageAsset;
  width?: number;
  height?: number;
}

const placeholder = { resizeMode: 'contain', source: AppAssets.defaultPayment } as const;

export const PaymentIcon = ({ height = 40, source, width = 40 }: PaymentIconProps) => (
  <Image
    imageConfiguration={
      source
        ? { resizeMode: 'contain', source: typeof source === 'string' ? { uri: source } : source }
        : placeholder
    }
    placeholderConfiguration={placeholder}
    style={{ height, width }}
  />
);

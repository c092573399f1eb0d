import type { ImageRequireSource } from 'react-native';

/** What the bundler hands out for an image file. */
export type ImageAsset = ImageRequireSource;

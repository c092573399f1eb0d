export { AppAsset, AppAssets } from './AppAssets';

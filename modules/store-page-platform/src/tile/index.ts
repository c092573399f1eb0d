export {
  PageSellingUnitTileView,
  type TriggerUnavailabilityChangeAnalytics,
} from './PageSellingUnitTileView';

export * from './cartMapping';
export * from './deposits';
export * from './flyToBasket';
export * from './orderline';
export * from './orderlineModels';
export * from './shopping';
export * from './tileAnalytics';

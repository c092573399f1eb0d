export * from './flyToBasket';
export * from './hostCart';
export * from './shopping';
export * from './tileAnalytics';

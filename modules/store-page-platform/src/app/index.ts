export { LumtorPageApp } from './LumtorPageApp';
export { useShoppingHost } from './useShoppingHost';

export { formatPriceColor } from './formatPriceColor';
export { PriceView, type PriceViewProps } from './PriceView';

export { DashedLine } from './DashedLine';
export { DepositAccordion } from './DepositAccordion';
export { ReturnedContainerAccordion } from './ReturnedContainerAccordion';
export { ShoppingAccordion } from './ShoppingAccordion';

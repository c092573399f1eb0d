export { DashedLine } from './DashedLine';
export { DepositAccordion } from './DepositAccordion';
export { type ReturnedContainer, ReturnedContainerAccordion } from './ReturnedContainerAccordion';
export { ShoppingAccordion } from './ShoppingAccordion';

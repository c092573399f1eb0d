export { StepperContainer, type StepperContainerProps } from './StepperContainer';

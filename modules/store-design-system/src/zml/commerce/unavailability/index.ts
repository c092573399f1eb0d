export {
  UnavailabilityContainer,
  type UnavailabilityContainerProps,
} from './UnavailabilityContainer';

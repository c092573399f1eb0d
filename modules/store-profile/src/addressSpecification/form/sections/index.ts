export { AccessCodeSection } from './AccessCodeSection';
export { BuildingFeaturesSection } from './BuildingFeaturesSection';
export { BuildingTypeSection } from './BuildingTypeSection';
export { ElevatorSection } from './ElevatorSection';
export { FloorNumberSection } from './FloorNumberSection';
export { IntercomSection } from './IntercomSection';
export { ApartmentNumberSection, BuildingNameSection } from './optionalTextSections';
export { SummarySection } from './SummarySection';
export type { SectionProps } from './section';

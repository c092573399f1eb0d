export { reportedEvents } from './reportedEvents';
export { sendEventsFromNode } from './sendEventsFromNode';

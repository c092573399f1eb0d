export { reportedEvents } from './reportedEvents';
export { sendEventsFromNode } from './sendEventsFromNode';
export { startTestService, type TestService } from './startTestService';

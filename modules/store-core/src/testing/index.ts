export { startTestService, type TestService } from './startTestService';

export { reportedEvents, sendEventsFromNode } from './analytics';
export { holdResponse } from './holdResponse';
export { leaveAndReopenApp } from './leaveAndReopenApp';
export { mountRoot } from './mountRoot';
export { runEpic } from './runEpic';
export {
  expectTextGone,
  findId,
  pressId,
  pressText,
  text,
  typeInto,
  waitForNextAnnouncement,
} from './screenSteps';
export { type ScriptedHost, scriptHost } from './scriptHost';
export { setUpBackButton } from './setUpBackButton';
export { setUpTestService } from './setUpTestService';
export { startTestService, type TestService } from './startTestService';

import type { DialogDescriptor } from './DialogDescriptor';
import { DialogQueue } from './DialogQueue';

let queue: DialogQueue;
let log: string[];
const note = (what: string) => () => {
  log.push(what);
};
const dialog = (title: string, rest: Partial<DialogDescriptor> = {}): DialogDescriptor => ({
  dialogModel: { title, buttons: [] },
  animated: true,
  dismissable: true,
  onDismiss: note(`${title} dismissed`),
  ...rest,
});
const shown = () => queue.portal.content?.descriptor.dialogModel.title;
const press = (then?: () => void) => queue.hideFirstOfQueue(true, true, then);

beforeEach(() => {
  jest.useFakeTimers();
  queue = new DialogQueue();
  log = [];
});
afterEach(() => jest.useRealTimers());

it('shows one dialog at a time, and runs an action between two', () => {
  queue.registerHost({ onDismiss: note('empty') });
  queue.show(dialog('first'));
  queue.show(dialog('second'));
  expect(shown()).toBe('first');
  press(() => note(`pressed, on screen: ${shown()}`)());
  expect(queue.portal.content).toMatchObject({ isHiding: true, hasNext: true });
  jest.advanceTimersByTime(199);
  expect(shown()).toBe('first');
  jest.advanceTimersByTime(1);
  expect(shown()).toBe('second');
  press(note('pressed'));
  expect(queue.portal.content).toMatchObject({ isHiding: true, hasNext: false });
  jest.advanceTimersByTime(200);
  expect(shown()).toBeUndefined();
  expect(log).toEqual(['pressed, on screen: undefined', 'pressed', 'empty']);
});

it('takes one press for each dialog, however often the customer taps', () => {
  queue.registerHost({});
  queue.show(dialog('first'));
  queue.show(dialog('second'));
  press(note('once'));
  press(note('twice'));
  jest.advanceTimersByTime(1000);
  expect(log).toEqual(['once']);
  expect(shown()).toBe('second');
});

it('serves a dialog that an action asks for in its turn', () => {
  queue.registerHost({ onDismiss: note('empty') });
  queue.show(dialog('first'));
  press(() => queue.show(dialog('follow-up')));
  jest.advanceTimersByTime(200);
  expect(shown()).toBe('follow-up');
  expect(log).toEqual([]);
});

it('goes on after an action that fails', () => {
  queue.registerHost({});
  queue.show(dialog('first'));
  queue.show(dialog('second'));
  press(() => {
    throw new Error('no network');
  });
  expect(() => jest.advanceTimersByTime(200)).toThrow('no network');
  expect(shown()).toBe('second');
});

it('keeps dialogs for the root that will show them', () => {
  queue.addDialog(dialog('first'));
  queue.show(dialog('second'));
  expect(shown()).toBeUndefined();
  queue.registerHost({ onDismiss: note('empty') });
  expect(shown()).toBe('first');
});

describe('when a root closes', () => {
  it('ends the dialog on its screen, and keeps those that nobody has seen', () => {
    const close = queue.registerHost({ onDismiss: note('empty') });
    queue.show(dialog('seen'));
    queue.show(dialog('waiting'));
    close();
    expect(log).toEqual(['seen dismissed']);
    expect(shown()).toBeUndefined();
    queue.registerHost({});
    expect(shown()).toBe('waiting');
  });

  it('runs the action of a dialog that was hiding, once', () => {
    const close = queue.registerHost({});
    queue.show(dialog('answered'));
    press(note('pressed'));
    close();
    jest.advanceTimersByTime(1000);
    expect(log).toEqual(['pressed']);
    queue.registerHost({});
    expect(shown()).toBeUndefined();
  });

  it('shows the next dialog in a root that is still there', () => {
    queue.registerHost({ onDismiss: note('lower root is empty') });
    const close = queue.registerHost({});
    queue.show(dialog('of the upper root'));
    queue.show(dialog('next'));
    close();
    expect(shown()).toBe('next');
    expect(log).toEqual(['of the upper root dismissed']);
  });

  it('leaves a dialog of another root alone', () => {
    const close = queue.registerHost({});
    queue.registerHost({});
    queue.show(dialog('of the upper root'));
    close();
    expect(shown()).toBe('of the upper root');
  });
});

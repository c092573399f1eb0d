/*
 * Exercises the queue without React: tests register plain objects as hosts, queue dialogs and move
 * fake timers past the 200 ms hide. Callbacks append to a shared `log`, so one assertion covers
 * what ran, how often and in which order, while the portal's content tells which dialog is on
 * screen. Queue and log are made anew before each test, as the queue keeps its dialogs and hosts
 * between calls.
 */
import type { DialogDescriptor } from './DialogDescriptor';
import { DialogQueue } from './DialogQueue';

let queue: DialogQueue;
let log: string[];
const record = (what: string) => () => {
  log.push(what);
};
const dialog = (title: string, rest: Partial<DialogDescriptor> = {}): DialogDescriptor => ({
  dialogModel: { title, buttons: [] },
  animated: true,
  dismissable: true,
  onDismiss: record(`${title} dismissed`),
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

it("shows one dialog at a time, and runs the button's action before the next", () => {
  queue.registerHost({ onDismiss: record('empty') });
  queue.show(dialog('first'));
  queue.show(dialog('second'));
  expect(shown()).toBe('first');
  // The arrow delays reading `shown()` until the action runs. By then the portal has been cleared,
  // hence `undefined` in the log although a second dialog waits.
  press(() => record(`pressed, on screen: ${shown()}`)());
  expect(queue.portal.content).toMatchObject({ isHiding: true, hasNext: true });
  jest.advanceTimersByTime(199);
  expect(shown()).toBe('first');
  jest.advanceTimersByTime(1);
  expect(shown()).toBe('second');
  press(record('pressed'));
  expect(queue.portal.content).toMatchObject({ isHiding: true, hasNext: false });
  jest.advanceTimersByTime(200);
  expect(shown()).toBeUndefined();
  expect(log).toEqual(['pressed, on screen: undefined', 'pressed', 'empty']);
});

it('ignores presses while a dialog is hiding', () => {
  queue.registerHost({});
  queue.show(dialog('first'));
  queue.show(dialog('second'));
  press(record('once'));
  press(record('twice'));
  jest.advanceTimersByTime(1000);
  expect(log).toEqual(['once']);
  expect(shown()).toBe('second');
});

it("shows a dialog that a button's action queues", () => {
  queue.registerHost({ onDismiss: record('empty') });
  queue.show(dialog('first'));
  // The action runs before the queue checks whether it is empty, so the follow-up counts as the
  // next dialog and 'empty' is not logged.
  press(() => queue.show(dialog('follow-up')));
  jest.advanceTimersByTime(200);
  expect(shown()).toBe('follow-up');
  expect(log).toEqual([]);
});

it('shows the next dialog after an action throws', () => {
  queue.registerHost({});
  queue.show(dialog('first'));
  queue.show(dialog('second'));
  press(() => {
    throw new Error('no network');
  });
  // The action runs inside the timer callback, so its error surfaces here; the `finally` in
  // `advance` still shows the second dialog.
  expect(() => jest.advanceTimersByTime(200)).toThrow('no network');
  expect(shown()).toBe('second');
});

it('keeps dialogs queued until a host mounts', () => {
  queue.addDialog(dialog('first'));
  queue.show(dialog('second'));
  expect(shown()).toBeUndefined();
  queue.registerHost({ onDismiss: record('empty') });
  expect(shown()).toBe('first');
});

it('notifies a host that the queue is empty, also when a later root showed the last dialog', () => {
  queue.registerHost({ onDismiss: record('overlay closes') });
  queue.show(dialog('first'));
  queue.show(dialog('second'));
  queue.registerHost({});
  // After the first dialog one is still queued, so no host is notified. After the second the queue
  // is empty, and the lower host hears of it because it displayed the first.
  for (const expected of [[], ['overlay closes']]) {
    press();
    jest.advanceTimersByTime(200);
    expect(log).toEqual(expected);
  }

  // The set of hosts to notify was cleared, and the lower host did not display this dialog, so it
  // gets no second call.
  queue.show(dialog('unrelated'));
  press();
  jest.advanceTimersByTime(200);
  expect(log).toEqual(['overlay closes']);
});

describe('when a root unmounts', () => {
  it('dismisses its dialog and keeps the queued ones', () => {
    const close = queue.registerHost({ onDismiss: record('empty') });
    queue.show(dialog('seen'));
    queue.show(dialog('waiting'));
    // Removes the seen dialog from the queue and runs its `onDismiss`; 'empty' stays out of the
    // log because another dialog is queued.
    close();
    expect(log).toEqual(['seen dismissed']);
    expect(shown()).toBeUndefined();
    queue.registerHost({});
    expect(shown()).toBe('waiting');
  });

  it('runs the action of a dialog that was hiding, once', () => {
    const close = queue.registerHost({});
    queue.show(dialog('answered'));
    press(record('pressed'));
    // Completes the hide at once and clears its timer, so the later 1000 ms cannot run the action
    // again.
    close();
    jest.advanceTimersByTime(1000);
    expect(log).toEqual(['pressed']);
    queue.registerHost({});
    expect(shown()).toBeUndefined();
  });

  it('shows the next dialog in a root that is still mounted', () => {
    queue.registerHost({ onDismiss: record('lower root is empty') });
    const close = queue.registerHost({});
    queue.show(dialog('of the upper root'));
    queue.show(dialog('next'));
    close();
    expect(shown()).toBe('next');
    expect(log).toEqual(['of the upper root dismissed']);
  });

  it('keeps a dialog open while another root mounts and unmounts above its owner', () => {
    const closeOwner = queue.registerHost({});
    queue.show(dialog('question'));
    const closeOther = queue.registerHost({});
    // This root does not own the dialog, so removing it must not dismiss anything.
    closeOther();
    expect(shown()).toBe('question');
    expect(log).toEqual([]);

    queue.registerHost({});
    closeOwner();
    expect(shown()).toBeUndefined();
    expect(log).toEqual(['question dismissed']);
  });

  it('leaves a dialog of another root alone', () => {
    const close = queue.registerHost({});
    queue.registerHost({});
    queue.show(dialog('of the upper root'));
    close();
    expect(shown()).toBe('of the upper root');
  });
});

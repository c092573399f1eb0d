import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ZMLComponentModel } from 'lumtor-store-core';
import { View } from 'react-native';
import { PreservedStates, PreservedStatesContext } from '../../../preservedState';
import { ZMLComponent } from '../ZMLComponent';

jest.useFakeTimers();

const text = (markdown: string) => ({ type: 'RICH_TEXT', markdown });
const item = { body: text('Body'), header: text('Header') };

/** A new model for each row, as in a page document. */
const row = (fields: object = {}) =>
  ({
    type: 'STACK',
    children: [
      { ...text('Note'), isHidden: true },
      { type: 'TOGGLE', testID: 'first', ...fields },
      { type: 'CONTAINER', child: { type: 'TOGGLE', testID: 'second' } },
      { type: 'ACCORDION', items: [item] },
    ],
  }) as unknown as ZMLComponentModel;

const states = new PreservedStates();
const view = (...rows: [id: string | undefined, model: ZMLComponentModel][]) => (
  <PreservedStatesContext value={states}>
    <View>
      {rows.map(([id, model], index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a recycled view
        <ZMLComponent component={model} documentId={id} key={index} />
      ))}
    </View>
  </PreservedStatesContext>
);

const press = (target: ReturnType<typeof screen.getByTestId>) => {
  fireEvent.press(target);
  act(() => jest.runAllTimers());
};
const getSwitches = () =>
  screen.getAllByRole('switch').map((toggle) => toggle.props.accessibilityState?.checked);

it('the controls of each document keep their own state in a recycled view', () => {
  render(view(['a', row()]));
  press(screen.getByTestId('second'));
  press(screen.getByText('Header'));
  expect(getSwitches()).toEqual([false, true]);

  screen.rerender(view(['b', row()]));
  expect(getSwitches()).toEqual([false, false]);
  expect(screen.queryByText('Body')).toBeNull();

  // A copy, such as a pinned row, shares the state.
  screen.rerender(view(['b', row()], ['a', row()], ['a', row()]));
  expect(getSwitches()).toEqual([false, false, false, true, false, true]);
  expect(screen.getAllByText('Body')).toHaveLength(2);
  press(screen.getAllByTestId('second')[2] as never);
  expect(getSwitches()).toEqual([false, false, false, false, false, false]);
});

it('documents without an id, such as those of bottom sheets, share nothing', () => {
  render(view([undefined, row()], [undefined, row()]));
  press(screen.getAllByTestId('first')[0] as never);
  expect(getSwitches()).toEqual([true, false, false, false]);
});

it('a new value from the document replaces the kept one, also when the old value comes back', () => {
  render(view(['c', row({ value: false })]));
  press(screen.getByTestId('first'));
  expect(getSwitches()).toEqual([true, false]);

  screen.rerender(view(['c', row({ value: true })]));
  screen.rerender(view());
  screen.rerender(view(['c', row({ value: false })]));
  expect(getSwitches()).toEqual([false, false]);
});

it('a control in an accordion keeps its state while that is collapsed', () => {
  const items = [{ ...item, body: { type: 'TOGGLE', testID: 'inside' } }];
  render(view(['e', { type: 'ACCORDION', items } as unknown as ZMLComponentModel]));
  press(screen.getByText('Header'));
  press(screen.getByTestId('inside'));
  press(screen.getByText('Header'));
  expect(screen.queryByTestId('inside')).toBeNull();
  press(screen.getByText('Header'));
  expect(getSwitches()).toEqual([true]);
});

describe.each([
  ['long after', true],
  ['right after', false],
])('%s a press, a control in a modal', (_when, isSettled) => {
  const toggle = { type: 'TOGGLE', testID: 'inside' };
  const modal = { type: 'MODAL', isVisible: true, child: toggle };
  const show = (model: object) => screen.rerender(view(['f', model as ZMLComponentModel]));

  it.each<[string, object, boolean]>([
    ['keeps its state while that is closed', { ...modal, isVisible: false }, true],
    ['starts over once that was hidden', { ...modal, isHidden: true }, false],
    ['starts over once it was hidden', { ...modal, child: { ...toggle, isHidden: true } }, false],
  ])('%s', (_rule, changed, expected) => {
    states.forget('f');
    render(view());
    show(modal);
    fireEvent.press(screen.getByTestId('inside'));
    if (isSettled) act(() => jest.runAllTimers());
    show(changed);
    expect(screen.queryByTestId('inside')).toBeNull();
    show(modal);
    expect(getSwitches()).toEqual([expected]);
  });
});

it('a gallery in a modal opens at the image that the page asks for', () => {
  const images = ['milk', 'bread', 'cheese'].map((imageId) => ({ imageId }));
  const open = (initialSelectedIndex: number) => {
    const child = { type: 'IMAGE_GALLERY', images, initialSelectedIndex };
    const modal = { type: 'MODAL', isVisible: true, child };
    screen.rerender(view(['g', modal as ZMLComponentModel]));
    return () => screen.rerender(view(['g', { ...modal, isVisible: false } as ZMLComponentModel]));
  };
  const selected = () =>
    screen.getAllByRole('tab').findIndex(({ props }) => props.accessibilityState.selected);
  render(view());
  for (const index of [0, 0, 1]) {
    const close = open(index);
    expect(selected()).toBe(index);
    press(screen.getByLabelText('Picture 3 of 3'));
    expect(selected()).toBe(2);
    close();
  }
});

it('a control that is hidden in its document starts over', () => {
  const hidden = { ...row(), isHidden: true };
  render(view(['d', row()]));
  press(screen.getByTestId('second'));
  screen.rerender(view(['d', hidden]));
  screen.rerender(view(['d', row()]));
  expect(getSwitches()).toEqual([false, false]);
});

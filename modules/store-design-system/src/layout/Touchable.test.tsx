import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import {
  AccessibilitySettingsContext,
  Color,
  FilledButton,
  StepperContainer,
  Toggle,
  Touchable,
} from '..';

const withScreenReader = {
  wrapper: ({ children }: { children: ReactNode }) => (
    <AccessibilitySettingsContext value={{ isScreenReaderEnabled: true }}>
      {children}
    </AccessibilitySettingsContext>
  ),
};

describe('Touchable', () => {
  it.each([
    ['fades', {}],
    ['is highlighted', { activeColor: Color.Grey1 }],
    ['scales', { activeScale: 0.95 }],
    ['is highlighted and scales', { activeColor: Color.Grey1, activeScale: 0.95 }],
  ])('that %s calls onPress unless it is disabled', (_case, feedbackProps) => {
    const onPress = jest.fn();
    const element = (props: object) => (
      <Touchable {...feedbackProps} {...props} testID="touchable">
        <View />
        <View testID="content" />
      </Touchable>
    );
    render(element({ onPress }));
    fireEvent.press(screen.getByTestId('content'));
    expect(onPress).toHaveBeenCalledTimes(1);
    screen.rerender(element({ disabled: true, onPress }));
    fireEvent.press(screen.getByTestId('content'));
    screen.rerender(element({ disabled: false }));
    fireEvent.press(screen.getByTestId('content'));
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['with texts only while a screen reader is on', undefined, false],
    ['with a label always, since it may be an icon', 'Add', true],
  ])('is an accessibility element %s', (_case, accessibilityLabel, isAlwaysAccessible) => {
    const touchable = (
      <Touchable accessibilityLabel={accessibilityLabel} accessible onPress={() => {}} testID="add">
        <Text>Add</Text>
      </Touchable>
    );
    render(touchable);
    expect(screen.getByTestId('add').props.accessible).toBe(isAlwaysAccessible);
    screen.unmount();
    render(touchable, withScreenReader);
    expect(screen.getByRole('button', { name: 'Add' }).props.accessible).toBe(true);
  });
});

describe.each([
  ['fades', {}],
  ['highlights and scales', { activeColor: Color.Grey1, activeScale: 0.95 }],
])('inside a tile that %s', (_feedback, tileProps) => {
  type Element = typeof screen.root;
  const onPress = jest.fn();

  /** The host views that take part in the responder negotiation for a touch on `target`. */
  const responderChain = (target: Element) => {
    const chain: Element[] = [];
    for (let view: Element | null = target; view; view = view.parent) {
      if (typeof view.type === 'string' && view.props.onStartShouldSetResponder) chain.push(view);
    }
    return chain;
  };

  beforeEach(() => {
    jest.useFakeTimers();
    onPress.mockClear();
  });

  it.each<[string, ReactNode, () => Element]>([
    [
      "the stepper's plus",
      <StepperContainer
        key="control"
        onDecrementPress={() => {}}
        onIncrementPress={onPress}
        sellingUnitId="milk"
        showCollapsed
      />,
      () => screen.getByTestId('ProductTile.IncrementQuantityButton'),
    ],
    [
      'a button',
      <FilledButton key="control" onPress={onPress} testID="control" title="Add" />,
      () => screen.getByTestId('control'),
    ],
    [
      'a toggle',
      <Toggle accessibilityLabel="Organic" key="control" onChange={onPress} />,
      () => screen.getByLabelText('Organic'),
    ],
    [
      'another touchable',
      <Touchable key="control" onPress={onPress} testID="control" />,
      () => screen.getByTestId('control'),
    ],
  ])('%s takes the press and the tile does not open', async (_case, control, findControl) => {
    const openProduct = jest.fn();
    render(
      <Touchable {...tileProps} onPress={openProduct} testID="tile">
        <View>{control}</View>
      </Touchable>,
    );
    await act(() => jest.advanceTimersByTimeAsync(2000));

    // Jest cannot run the native gesture-handler, whose buttons cancel responder touches on
    // Android. So check that both views use the responder system, where the innermost one wins.
    const chain = responderChain(findControl());
    expect(chain[0] === findControl()).toBe(true);
    expect(chain.at(-1)?.props.testID).toBe('tile');

    await userEvent.press(findControl());
    await act(() => jest.advanceTimersByTimeAsync(2000));
    expect(onPress).toHaveBeenCalledTimes(1);
    expect(openProduct).not.toHaveBeenCalled();
  });
});

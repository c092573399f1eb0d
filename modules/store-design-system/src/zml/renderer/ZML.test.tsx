/*
 * Draws whole documents through ZML and checks what appears: nothing at all for an unsupported
 * version, an empty frame for a root that cannot be drawn, and otherwise an inline view or a
 * bottom sheet. The real sheet is replaced by a mock that closes synchronously, so a press and its
 * consequences can be checked without waiting. The tests share one onAction mock, cleared before
 * each of them, and a builder whose extra props override its defaults.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ZMLAction } from 'lumtor-store-core';
import type { Ref } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { BottomSheetMethods, BottomSheetProps } from '../../sheets';
import { ZML } from '.';

/** Closes synchronously, once. Its `onDrag` prop simulates dragging it down. */
const mockSheet = ({ onClose, ref, renderContent, renderFooter, sizingMode }: BottomSheetProps) => {
  const { useImperativeHandle, useState } = jest.requireActual<typeof import('react')>('react');
  const [isClosed, setIsClosed] = useState(false);
  const close = () => {
    // Once a render has seen the sheet closed, a further close returns here and onClose does not
    // run again.
    if (isClosed) return;
    setIsClosed(true);
    onClose?.();
  };
  useImperativeHandle(ref as Ref<Partial<BottomSheetMethods>>, () => ({ close }));
  if (isClosed) return null;
  // Spread from an object because the types of View know no onDrag; the tests read it back from
  // the props of the rendered view.
  const sheet = { onDrag: close, sizingMode };
  return (
    <View testID="sheet" {...sheet}>
      {renderContent()}
      <View testID="footer">{renderFooter?.()}</View>
    </View>
  );
};
// Jest hoists this call above the imports, when mockSheet has no value yet. The arrow function
// puts off reading it until a sheet is rendered.
jest.mock('../../sheets', () => ({
  BottomSheet: (props: BottomSheetProps) => mockSheet(props),
}));

const milk = { type: 'RICH_TEXT', markdown: 'Milk' } as const;
const close: ZMLAction = { actionType: 'CLOSE' };
const button = (title: string, onPress: ZMLAction) =>
  ({ type: 'TEXT_BUTTON', title, onPress }) as const;

const onAction = jest.fn();
beforeEach(() => onAction.mockClear());
const element = (component: unknown, props = {}) => (
  <ZML
    onAction={onAction}
    testID="frame"
    zml={{ component: component as never, zmlVersion: '0.9.0' }}
    {...props}
  />
);
const show = (...args: Parameters<typeof element>) => render(element(...args));

it.each(['1.0.0', '0.4.0-beta', undefined])('renders nothing for version %s', (zmlVersion) => {
  // Loading is switched on to show that an unsupported version suppresses the spinner as well as
  // the document.
  show(milk, { isLoading: true, zml: { component: milk, zmlVersion } });
  expect(screen.toJSON()).toBeNull();
});

// With 1 the width wraps, so only the height is set to 100%; with 2 it is the other way round.
// Without a value both axes fill.
it.each([
  [1, { height: '100%', flexDirection: 'row' }],
  [2, { width: '100%', flexDirection: 'column' }],
  [undefined, { height: '100%', width: '100%' }],
])('sizeFlexibility %s gives the style %j', (sizeFlexibility, style) => {
  show(milk, { sizeFlexibility });
  expect(StyleSheet.flatten(screen.getByTestId('frame').props.style)).toMatchObject(style);
});

it('shows a spinner over the document while loading', () => {
  show(milk, { isLoading: true });
  expect(screen.getByText('Milk')).toBeTruthy();
  expect(screen.UNSAFE_getByType(ActivityIndicator)).toBeTruthy();
});

// The frame depends on the version alone, so it is still there when the root is missing, is no
// object, or has no known type.
it.each([undefined, null, 'STACK', {}, { type: 'HOLOGRAM', child: milk }])(
  'renders an empty view for the root %j',
  (component) => {
    show(component);
    expect(screen.getByTestId('frame')).toBeEmptyElement();
  },
);

// Inline there is no sheet to close: CLOSE merely reaches onAction, and the embedding code decides
// what follows.
it.each([
  ['a component', button('Done', close)],
  ['a component in full size', { type: 'FULL_SIZE', content: button('Done', close) }],
])('renders %s inline, and keeps it after a CLOSE action', (_, component) => {
  show(component);
  fireEvent.press(screen.getByText('Done'));
  expect(onAction.mock.calls).toEqual([[close]]);
  expect(screen.getByText('Done')).toBeTruthy();
});

describe('a bottom sheet', () => {
  const onDismiss: ZMLAction = { actionType: 'RELOAD' };
  const content = { type: 'STACK', children: [milk, button('Done', close)] };

  it('closes on a CLOSE action and fires onDismiss', () => {
    show({ type: 'BOTTOM_SHEET', content, footer: milk, onDismiss });
    expect(screen.getAllByText('Milk')).toHaveLength(2);
    expect(screen.getByTestId('sheet').props.sizingMode).toBe('wrap_content');
    fireEvent.press(screen.getByText('Done'));
    // The order is left open on purpose. The mock closes synchronously, so onDismiss reaches
    // onAction before the CLOSE that caused it. The count below rules out duplicates.
    expect(onAction.mock.calls).toEqual(expect.arrayContaining([[close], [onDismiss]]));
    expect(onAction).toHaveBeenCalledTimes(2);
  });

  it('fires onDismiss when dragged down', () => {
    show({ type: 'BOTTOM_SHEET', content, onDismiss });
    expect(screen.getByTestId('footer').children).toEqual([]);
    act(() => screen.getByTestId('sheet').props.onDrag());
    // Dragging closes the sheet without any CLOSE action, so onDismiss is the only call.
    expect(onAction.mock.calls).toEqual([[onDismiss]]);
  });

  it('shows the next document, also after closing', () => {
    const sheetOf = (title: string) => ({ type: 'BOTTOM_SHEET', content: button(title, close) });
    const { rerender } = show(sheetOf('One'));
    // The sheet is still open here, so it stays mounted and just draws the new content.
    rerender(element(sheetOf('Two')));
    fireEvent.press(screen.getByText('Two'));
    expect(screen.queryByText('Two')).toBeNull();
    // The mock returns null for good once closed, so this title can only appear if the new model
    // was given a newly mounted sheet.
    rerender(element(sheetOf('Three')));
    expect(screen.getByText('Three')).toBeTruthy();
  });
});

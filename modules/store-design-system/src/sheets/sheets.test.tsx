import type { BottomSheetProps as GorhomProps } from '@gorhom/bottom-sheet';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { BackHandler, type HardwareBackPressEvent, Keyboard, Text } from 'react-native';
import { getAnimatedStyle, setUpTests } from 'react-native-reanimated';
import { Color } from '../theme';
import {
  BottomSheet,
  type BottomSheetMethods,
  type BottomSheetProps,
  MenuOptionSheetContent,
  MenuOptionType,
  ToggleBottomSheet,
} from '.';

setUpTests();

const mockView = { close: jest.fn(), snapToIndex: jest.fn() };
let mockProps: GorhomProps;

// Without a layout the real one never opens.
jest.mock('@gorhom/bottom-sheet', () => {
  const { useImperativeHandle } = require('react');
  const { BottomSheetScrollView, useBottomSheetInternal } = require('@gorhom/bottom-sheet/mock');
  const GorhomBottomSheet = ({ ref, ...props }: GorhomProps & { ref: never }) => {
    mockProps = props;
    useImperativeHandle(ref, () => mockView);
    const Backdrop = props.backdropComponent as React.ElementType;
    const Footer = props.footerComponent as React.ElementType;
    return (
      <>
        <Backdrop animatedIndex={{ value: 0 }} />
        {props.children}
        <Footer />
      </>
    );
  };
  const BottomSheetFooter = ({ children }: React.PropsWithChildren) => children;
  return {
    ...jest.requireActual('@gorhom/bottom-sheet'),
    __esModule: true,
    BottomSheetFooter,
    BottomSheetScrollView,
    default: GorhomBottomSheet,
    useBottomSheetInternal,
  };
});

const pressBack = () => {
  const { calls } = jest.mocked(BackHandler.addEventListener).mock;
  return calls.at(-1)?.[1]({} as HardwareBackPressEvent);
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(BackHandler, 'addEventListener');
});

describe('BottomSheet', () => {
  const ref = createRef<BottomSheetMethods>();
  const renderSheet = (props: Partial<BottomSheetProps>) =>
    render(<BottomSheet {...props} ref={ref} renderContent={() => <Text>{'content'}</Text>} />);

  it.each([
    [true, 3],
    [false, 0],
  ])(
    'is closed by backdrop, back button and reference if dismissal is %s',
    (enableDismiss, count) => {
      renderSheet({ enableDismiss });
      fireEvent.press(screen.getByTestId('BottomSheet.Backdrop', { includeHiddenElements: true }));
      expect(pressBack()).toBe(true);
      ref.current?.close();
      expect(mockView.close).toHaveBeenCalledTimes(count);
      expect(mockProps.enablePanDownToClose).toBe(enableDismiss);
    },
  );

  it('leaves the back button to others without focus', () => {
    renderSheet({ isFocused: false });
    expect(pressBack()).toBe(false);
    expect(mockView.close).not.toHaveBeenCalled();
  });

  it('tells that it has opened, and once that it has closed', () => {
    const onOpen = jest.fn();
    const onClose = jest.fn();
    renderSheet({ onClose, onOpen, renderFooter: () => <Text>{'footer'}</Text> });
    expect(screen.getByText('footer')).toBeTruthy();
    act(() => mockProps.onChange?.(0, 0, 0));
    expect(onOpen).toHaveBeenCalledTimes(1);
    act(() => mockProps.onChange?.(-1, 0, 0));
    act(() => mockProps.onClose?.());
    act(() => mockProps.onClose?.());
    expect([onOpen, onClose].map((mock) => mock.mock.calls.length)).toEqual([1, 1]);
    expect(screen.queryByText('content')).toBeNull();
  });

  it('opens above a keyboard that is up already', async () => {
    jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
    jest
      .spyOn(Keyboard, 'metrics')
      .mockReturnValue({ height: 291, screenX: 0, screenY: 521, width: 375 });
    renderSheet({ avoidKeyboard: true, renderFooter: () => <Text>{'footer'}</Text> });
    const footer = screen.getByText('footer').parent?.parent;
    await waitFor(() =>
      expect(footer && getAnimatedStyle(footer)).toMatchObject({ paddingBottom: 291 }),
    );
  });
});

describe('ToggleBottomSheet', () => {
  const onDismiss = jest.fn();
  const toggle = (show: boolean) => (
    <ToggleBottomSheet
      onDismiss={onDismiss}
      renderContent={() => <Text>{'content'}</Text>}
      show={show}
    />
  );
  const isThere = () => screen.queryByText('content') !== null;
  const touch = () => fireEvent(screen.getByText('content'), 'startShouldSetResponderCapture');

  it('is there from the opening until the sheet has gone', () => {
    render(toggle(false));
    expect(isThere()).toBe(false);
    screen.rerender(toggle(true));
    touch();
    expect(isThere()).toBe(true);
    screen.rerender(toggle(false));
    expect(mockView.close).toHaveBeenCalledTimes(1);
    expect([isThere(), onDismiss.mock.calls.length]).toEqual([true, 0]);
    act(() => mockProps.onClose?.());
    expect([isThere(), onDismiss.mock.calls.length]).toEqual([false, 1]);
  });

  it('makes way at once for a touch while it closes', () => {
    render(toggle(true));
    screen.rerender(toggle(false));
    touch();
    expect([isThere(), onDismiss.mock.calls.length]).toEqual([false, 1]);
  });

  it('comes up again when it is wanted while it closes', () => {
    render(toggle(true));
    screen.rerender(toggle(false));
    mockView.snapToIndex.mockClear();
    screen.rerender(toggle(true));
    expect(mockView.snapToIndex).toHaveBeenCalledWith(0);
    expect([isThere(), onDismiss.mock.calls.length]).toEqual([true, 0]);
  });
});

it('draws each option of a menu in the colours of its kind', () => {
  const onPress = jest.fn();
  const option = (title: string, type: MenuOptionType) => ({ onPress, testID: title, title, type });
  render(
    <MenuOptionSheetContent
      menuOptions={[
        option('Camera', MenuOptionType.Normal),
        option('Remove', MenuOptionType.Destructive),
        option('Cancel', MenuOptionType.Cancel),
      ]}
    />,
  );
  for (const [title, color] of [
    ['Camera', Color.Grey5],
    ['Remove', Color.Red1],
    ['Cancel', Color.Grey4],
  ] as const) {
    expect(screen.getByText(title)).toHaveStyle({ color, fontSize: 17 });
    fireEvent.press(screen.getByTestId(title));
  }
  expect(onPress).toHaveBeenCalledTimes(3);
});

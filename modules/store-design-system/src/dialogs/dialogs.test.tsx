import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { memo, type ReactNode } from 'react';
import { AccessibilityInfo, BackHandler, type HardwareBackPressEvent, Text } from 'react-native';
import { AccessibilitySettingsContext } from '../accessibility';
import { Color } from '../theme';
import {
  ConfirmationDialog,
  ConfirmationDialogModal,
  type ConfirmationDialogModel,
  DialogProviderImpl,
  useDialogAnimation,
} from '.';

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const withScreenReader = {
  wrapper: ({ children }: { children: ReactNode }) => (
    <AccessibilitySettingsContext value={{ isScreenReaderEnabled: true }}>
      {children}
    </AccessibilitySettingsContext>
  ),
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('ConfirmationDialog', () => {
  const photo: ConfirmationDialogModel = {
    title: 'Photo',
    body: 'From **where**?',
    buttons: [{ title: 'Cancel' }, { title: 'Camera' }, { title: 'Gallery' }],
  };

  it('renders its buttons in order, the last one as primary', () => {
    const onButtonPress = jest.fn();
    render(<ConfirmationDialog model={photo} onButtonPress={onButtonPress} />);
    for (const [index, color] of [Color.Grey3, Color.Grey3, Color.Red1].entries()) {
      const title = photo.buttons[index]?.title ?? '';
      expect(screen.getByTestId(`ConfirmationDialog.Button${index + 1}`)).toHaveTextContent(title);
      expect(screen.getByText(title)).toHaveStyle({ color });
    }
    fireEvent.press(screen.getByText('Camera'));
    expect(onButtonPress).toHaveBeenCalledWith(photo.buttons[1]);
  });

  it("uses a button's own colour, and renders an element body unchanged", () => {
    const buttons = [{ title: 'Delete', color: Color.Green1 }];
    render(
      <ConfirmationDialog
        model={{ title: 'Sure?', body: <Text>{'**'}</Text>, buttons }}
        onButtonPress={() => {}}
      />,
    );
    expect(screen.getByText('Delete')).toHaveStyle({ color: Color.Green1 });
    expect(screen.getByText('**')).toBeTruthy();
  });

  it.each([jest.fn(), undefined])('consumes back presses', (onDismiss) => {
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    render(<ConfirmationDialog model={photo} onButtonPress={() => {}} onDismiss={onDismiss} />);
    expect(listen.mock.calls[0]?.[1]({} as HardwareBackPressEvent)).toBe(true);
    if (onDismiss) expect(onDismiss).toHaveBeenCalledTimes(1);
  });

  it('focuses the title when a screen reader is on', () => {
    const move = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockReturnValue();
    const dialog = <ConfirmationDialog model={photo} onButtonPress={() => {}} />;
    render(dialog).unmount();
    expect(move).not.toHaveBeenCalled();
    render(dialog, withScreenReader);
    expect(move).toHaveBeenCalledTimes(1);
  });
});

describe('ConfirmationDialogModal', () => {
  const onDelete = jest.fn();
  const onDismiss = jest.fn();
  const onFinishHiding = jest.fn();
  const modal = (isVisible: boolean) => (
    <ConfirmationDialogModal
      isVisible={isVisible}
      model={{ title: 'Delete?', buttons: [{ title: 'Yes', onPress: onDelete }] }}
      onDismiss={onDismiss}
      onFinishHiding={onFinishHiding}
    />
  );
  const isShown = () => screen.queryByText('Delete?') !== null;
  beforeEach(() => jest.clearAllMocks());

  it('renders nothing until it is visible', () => {
    render(modal(false));
    advance(1000);
    expect(isShown()).toBe(false);
    expect(onFinishHiding).not.toHaveBeenCalled();
  });

  it('stays mounted and ignores presses during the hide animation', () => {
    render(modal(true));
    advance(200);
    fireEvent.press(screen.getByText('Yes'));
    screen.rerender(modal(false));
    fireEvent.press(screen.getByText('Yes'));
    expect(onDelete).toHaveBeenCalledTimes(1);
    advance(199);
    expect(isShown()).toBe(true);
    advance(1);
    expect(isShown()).toBe(false);
    expect(onFinishHiding).toHaveBeenCalledTimes(1);
  });

  it('calls onFinishHiding when showing again interrupts the hide animation', () => {
    render(modal(true));
    advance(200);
    screen.rerender(modal(false));
    advance(100);
    screen.rerender(modal(true));
    expect(onFinishHiding).toHaveBeenCalledTimes(1);
    advance(1000);
    expect(isShown()).toBe(true);
    screen.rerender(modal(false));
    advance(199);
    expect(isShown()).toBe(true);
    advance(1);
    expect(isShown()).toBe(false);
    expect(onFinishHiding).toHaveBeenCalledTimes(2);
  });

  it('calls onFinishHiding once when it unmounts while hiding', () => {
    render(modal(true));
    screen.rerender(modal(false));
    advance(100);
    screen.unmount();
    advance(1000);
    expect(onFinishHiding).toHaveBeenCalledTimes(1);
  });
});

const Dialog = memo(({ onShown }: { onShown: () => void }) => {
  useDialogAnimation(true, { onFinishedShowing: onShown });
  return null;
});

it('useDialogAnimation calls the latest callback inside memo', () => {
  const [first, latest] = [jest.fn(), jest.fn()];
  render(<Dialog onShown={first} />);
  screen.rerender(<Dialog onShown={latest} />);
  advance(200);
  expect(first).not.toHaveBeenCalled();
  expect(latest).toHaveBeenCalledTimes(1);
});

describe('DialogProviderImpl', () => {
  const queue = DialogProviderImpl.getInstance();
  const onDismiss = jest.fn();
  const show = (title: string, dismissable = true) =>
    act(() =>
      queue.show({
        animated: true,
        dialogModel: { title, buttons: [{ title: 'OK' }] },
        dismissable,
        onDismiss,
      }),
    );
  const touch = (pageY: number) => ({ nativeEvent: { pageX: 0, pageY } });
  const tapOutside = (root: ReturnType<typeof render>, movement = 0) => {
    const layer = root.getByTestId('ConfirmationDialog');
    fireEvent(layer, 'responderGrant', touch(100));
    fireEvent(layer, 'responderRelease', touch(100 + movement));
  };
  beforeEach(() => jest.clearAllMocks());

  it.each([
    ['first', 1],
    ['last', 0],
  ] as const)('shows dialogs in the root still mounted when the %s one unmounts', (_case, left) => {
    const roots = [render(<DialogProviderImpl />), render(<DialogProviderImpl />)] as const;
    const shownIn = (text: string) => roots.map((root) => root.queryByText(text) !== null);
    show('hello');
    expect(shownIn('hello')).toEqual([false, true]);
    fireEvent.press(roots[1].getByText('OK'));
    advance(200);
    expect(shownIn('hello')).toEqual([false, false]);
    roots[1 - left]?.unmount();
    show('again');
    expect(roots[left].queryByText('again')).toBeTruthy();
    expect(onDismiss).not.toHaveBeenCalled();
    roots[left].unmount();
    expect(onDismiss).toHaveBeenCalledTimes(1);
  });

  it('closes on a tap outside the buttons only if dismissable', () => {
    const onEmpty = jest.fn();
    const root = render(<DialogProviderImpl onDismiss={onEmpty} />);
    show('answer me', false);
    tapOutside(root);
    advance(200);
    fireEvent.press(root.getByText('OK'));
    advance(200);
    expect([onDismiss, onEmpty].map((mock) => mock.mock.calls.length)).toEqual([0, 1]);
    show('or not');
    tapOutside(root, 50);
    advance(200);
    expect(root.getByText('or not')).toBeTruthy();
    tapOutside(root);
    tapOutside(root);
    expect(onDismiss).not.toHaveBeenCalled();
    advance(200);
    expect(root.queryByText('or not')).toBeNull();
    expect([onDismiss, onEmpty].map((mock) => mock.mock.calls.length)).toEqual([1, 2]);
  });
});

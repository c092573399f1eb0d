import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AccessibilityInfo, BackHandler, type HardwareBackPressEvent, Text } from 'react-native';
import { AccessibilitySettingsContext } from '../accessibility';
import { Color } from '../theme';
import {
  ConfirmationDialog,
  ConfirmationDialogModal,
  type ConfirmationDialogModel,
  DialogProviderImpl,
} from '.';

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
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

  it('draws its buttons in order, the last one as the primary one', () => {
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

  it('lets a button keep its own colour, and shows a view as it is', () => {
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

  it.each([jest.fn(), undefined])('keeps back presses from the screen below', (onDismiss) => {
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    render(<ConfirmationDialog model={photo} onButtonPress={() => {}} onDismiss={onDismiss} />);
    expect(listen.mock.calls[0]?.[1]({} as HardwareBackPressEvent)).toBe(true);
    if (onDismiss) expect(onDismiss).toHaveBeenCalledTimes(1);
  });

  it('begins with its title for a screen reader', () => {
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

  it('presents nothing until it is shown', () => {
    render(modal(false));
    pass(1000);
    expect(isShown()).toBe(false);
    expect(onFinishHiding).not.toHaveBeenCalled();
  });

  it('stays while it hides, and takes no further press', () => {
    render(modal(true));
    pass(200);
    fireEvent.press(screen.getByText('Yes'));
    screen.rerender(modal(false));
    fireEvent.press(screen.getByText('Yes'));
    expect(onDelete).toHaveBeenCalledTimes(1);
    pass(199);
    expect(isShown()).toBe(true);
    pass(1);
    expect(isShown()).toBe(false);
    expect(onFinishHiding).toHaveBeenCalledTimes(1);
  });

  it('ends a presentation whose hiding is cut short by the next one', () => {
    render(modal(true));
    pass(200);
    screen.rerender(modal(false));
    pass(100);
    screen.rerender(modal(true));
    expect(onFinishHiding).toHaveBeenCalledTimes(1);
    pass(1000);
    expect(isShown()).toBe(true);
    screen.rerender(modal(false));
    pass(199);
    expect(isShown()).toBe(true);
    pass(1);
    expect(isShown()).toBe(false);
    expect(onFinishHiding).toHaveBeenCalledTimes(2);
  });

  it('ends a presentation whose hiding is cut short by the unmounting, once', () => {
    render(modal(true));
    screen.rerender(modal(false));
    pass(100);
    screen.unmount();
    pass(1000);
    expect(onFinishHiding).toHaveBeenCalledTimes(1);
  });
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
  const tapBeside = (root: ReturnType<typeof render>, movement = 0) => {
    const place = root.getByTestId('ConfirmationDialog');
    fireEvent(place, 'responderGrant', touch(100));
    fireEvent(place, 'responderRelease', touch(100 + movement));
  };
  beforeEach(() => jest.clearAllMocks());

  it.each([
    ['first', 1],
    ['last', 0],
  ] as const)('shows dialogs in the root still mounted when the %s one closes', (_case, left) => {
    const roots = [render(<DialogProviderImpl />), render(<DialogProviderImpl />)] as const;
    const places = (text: string) => roots.map((root) => root.queryByText(text) !== null);
    show('hello');
    expect(places('hello')).toEqual([false, true]);
    fireEvent.press(roots[1].getByText('OK'));
    pass(200);
    expect(places('hello')).toEqual([false, false]);
    roots[1 - left]?.unmount();
    show('again');
    expect(roots[left].queryByText('again')).toBeTruthy();
    expect(onDismiss).not.toHaveBeenCalled();
    roots[left].unmount();
    expect(onDismiss).toHaveBeenCalledTimes(1);
  });

  it('closes a dialog by a tap beside its buttons only where that is allowed', () => {
    const onEmpty = jest.fn();
    const root = render(<DialogProviderImpl onDismiss={onEmpty} />);
    show('answer me', false);
    tapBeside(root);
    pass(200);
    fireEvent.press(root.getByText('OK'));
    pass(200);
    expect([onDismiss, onEmpty].map((mock) => mock.mock.calls.length)).toEqual([0, 1]);
    show('or not');
    tapBeside(root, 50);
    pass(200);
    expect(root.getByText('or not')).toBeTruthy();
    tapBeside(root);
    tapBeside(root);
    expect(onDismiss).not.toHaveBeenCalled();
    pass(200);
    expect(root.queryByText('or not')).toBeNull();
    expect([onDismiss, onEmpty].map((mock) => mock.mock.calls.length)).toEqual([1, 2]);
  });
});

/*
 * Tests the full-screen host through its shared presenter, and the error view through its texts
 * and button. The presenter outlives each test, so a component left showing would leak into the
 * next one; the host tests therefore end with their roots unmounted and nothing shown.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Locale, LocaleManager } from 'lumtor-store-core';
import { Text } from 'react-native';
import { ErrorView, ErrorViewKind, FullScreenComponentProviderImpl as Provider } from '.';

const presenter = Provider.getInstance();
/**
 * `act` flushes the updates of mounted hosts before the next assertion reads the tree.
 */
const show = (text: string) => act(() => presenter.show(() => <Text>{text}</Text>));
const hide = () => act(() => presenter.hide());
const mount = (onDismiss?: () => void) =>
  render(<Provider onDismiss={onDismiss} ref={presenter.ref} />);

describe('FullScreenComponentProviderImpl', () => {
  it('keeps a component for the next host, unless it is hidden first', () => {
    show('picker');
    hide();
    expect(mount().toJSON()).toBeNull();
    screen.unmount();
    show('picker');
    const onDismiss = jest.fn();
    const root = mount(() => onDismiss(root.toJSON()));
    expect(root.getByText('picker')).toBeTruthy();
    show('another picker');
    expect(root.queryByText('picker')).toBeNull();
    hide();
    // The second call has no component left to hide, and `onDismiss` must still have run just
    // once.
    hide();
    expect(root.toJSON()).toBeNull();
    expect(onDismiss).toHaveBeenCalledTimes(1);
    root.unmount();
  });

  // `left` is the index of the root that stays: for 'first' it is 1, so `roots[0]` unmounts.
  it.each([
    ['first', 1],
    ['last', 0],
  ] as const)('shows it in the root still mounted when the %s one unmounts', (_case, left) => {
    const roots = [mount(), mount()] as const;
    roots[1 - left]?.unmount();
    show('picker');
    expect(roots[left].queryByText('picker')).toBeTruthy();
    roots[left].unmount();
    expect(mount().toJSON()).toBeNull();
    screen.unmount();
  });

  it('hides the component only when the root that first showed it unmounts', () => {
    const onDismiss = jest.fn();
    const lower = mount(onDismiss);
    show('picker');
    const upper = mount();
    // The root mounted later does the drawing, and `lower` gets the component back once that one
    // is gone.
    expect([lower, upper].map((root) => root.queryByText('picker') !== null)).toEqual([
      false,
      true,
    ]);
    upper.unmount();
    expect(lower.getByText('picker')).toBeTruthy();
    expect(onDismiss).not.toHaveBeenCalled();

    const onNextDismiss = jest.fn();
    const next = mount(onNextDismiss);
    // `next` is drawing now, but the component goes with `lower`, which showed it first. The
    // dismissal is reported to `next`.
    lower.unmount();
    expect(next.toJSON()).toBeNull();
    expect(onNextDismiss).toHaveBeenCalledTimes(1);
    next.unmount();
  });
});

// 7 is no member of the enum and covers the fallback to the standard texts.
it.each([
  [ErrorViewKind.Network, 'Keine Verbindung'],
  [ErrorViewKind.Standard, 'Hier läuft gerade etwas schief...'],
  [7 as ErrorViewKind, 'Hier läuft gerade etwas schief...'],
])('offers a retry for an error of kind %s', (kind, title) => {
  LocaleManager.getInstance().setLocale(Locale.de_DE);
  const onButtonPress = jest.fn();
  render(<ErrorView kind={kind} onButtonPress={onButtonPress} />);
  expect(screen.getByRole('header', { name: title })).toBeTruthy();
  fireEvent.press(screen.getByText('Nochmal versuchen'));
  expect(onButtonPress).toHaveBeenCalledTimes(1);
});

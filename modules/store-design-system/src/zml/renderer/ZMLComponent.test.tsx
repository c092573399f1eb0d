/*
 * Mounts component models through ZMLComponent and checks the resulting tree, the props that inner
 * components receive and the actions that come out. Models are passed as unknown, so malformed
 * ones can be tried as easily as valid ones. The shared onAction mock is the default handler and
 * is cleared before each test. A second mount helper puts the same element under a context that
 * reports a running screen reader.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  Locale,
  LocaleManager,
  linkOpener,
  SessionManager,
  type ZMLAction,
  type ZMLComponentModel,
} from 'lumtor-store-core';
import { StyleSheet } from 'react-native';
import { AccessibilitySettingsContext } from '../../accessibility';
import { Accordion } from '../../lists';
import { Slider } from '../../slider';
import { Color } from '../../theme';
import { Container, RangeSlider, StepperContainer, Toggle } from '../components';
import { ZMLTextInput } from '../components/ZMLTextInput';
import { ZMLComponent, type ZMLComponentProps } from '.';
import { MAX_DEPTH } from './DocumentRenderer';

const onAction = jest.fn();
const open: ZMLAction = { actionType: 'OPEN', target: 'shop' };
const copy: ZMLAction = { actionType: 'COPY', text: 'code' };
beforeEach(() => onAction.mockClear());

const text = (markdown: string): ZMLComponentModel => ({ type: 'RICH_TEXT', markdown });

/**
 * The props come last, so a test can replace onAction or add images.
 */
const element = (component: unknown, props: ZMLComponentProps = {}) => (
  <ZMLComponent component={component as ZMLComponentModel} onAction={onAction} {...props} />
);
const mount = (component: unknown, props?: ZMLComponentProps) => render(element(component, props));
const mountWithScreenReader = (component: unknown) =>
  render(
    <AccessibilitySettingsContext value={{ isScreenReaderEnabled: true }}>
      {element(component)}
    </AccessibilitySettingsContext>,
  );
/**
 * Flattening merges nested style arrays into one object, so that single fields can be compared.
 */
const styleOf = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID).props.style);

describe('rendering', () => {
  it.each([
    ['box-none', 'box-none'],
    ['everywhere', undefined],
  ])('validates pointerEvents "%s"', (pointerEvents, expected) => {
    // A value that is no pointerEvents mode of React Native is dropped instead of being passed to
    // the view.
    mount({ type: 'CONTAINER', pointerEvents, child: text('Milk') });
    expect(StyleSheet.flatten(screen.root.props.style).pointerEvents).toBe(expected);
  });

  it.each(['STACK', 'PRICE', 'TOUCHABLE', 'HOLOGRAM'])(
    'renders nothing for a hidden %s',
    (type) => {
      // The fields give each of these types something to draw, such as children for the STACK and
      // a price for the PRICE, so an empty result must come from isHidden.
      mount({ type, isHidden: true, child: text('Milk'), children: [text('Milk')], price: 1 });
      expect(screen.toJSON()).toBeNull();
    },
  );

  // The name toString exists on every plain object, so a careless lookup by type would find an
  // inherited function. It has to count as unknown, just like a missing type.
  it.each(['HOLOGRAM', 'SELLING_UNIT_ACCESSIBILITY_CONTAINER', 'toString', undefined])(
    'renders only the child of a %s',
    (type) => {
      const { toJSON } = mount({ type, child: text('Milk'), title: 'Title' });
      // Taken before the next mount, because screen then refers to the newer tree.
      const tree = toJSON();
      mount(text('Milk'));
      expect(tree).toEqual(screen.toJSON());
    },
  );

  it('treats null fields as absent', () => {
    const fields = {
      alignment: null,
      children: null,
      padding: null,
      spacing: null,
      testID: 'stack',
    };
    mount({ type: 'STACK', ...fields });
    const tree = screen.toJSON();
    mount({ type: 'STACK', testID: 'stack' });
    // Stringifying leaves out keys whose value is undefined, so a style field that is undefined
    // equals one that is absent.
    expect(JSON.stringify(tree)).toBe(JSON.stringify(screen.toJSON()));
  });

  it('a box fills its parent where it has no size', () => {
    mount({ type: 'BOX', width: 40 });
    // The given width of 40 is kept; only the missing height becomes 100%.
    expect(screen.UNSAFE_getByType(Container).props).toMatchObject({ height: '100%', width: 40 });
  });

  it('keeps siblings and their state when a component throws', () => {
    // Errors caught by a boundary are logged through console.error. The spy keeps them out of the
    // output and lets the test read the message.
    const report = jest.spyOn(console, 'error').mockImplementation();
    const accordion = {
      type: 'ACCORDION',
      items: [{ header: text('Milk'), body: text('1 litre') }],
    };
    // An object where the text should be a string makes this component throw while rendering.
    const broken = { type: 'RICH_TEXT', markdown: { de: 'Brot' } };
    const { rerender } = mount({ type: 'STACK', children: [accordion, broken, text('Eggs')] });
    expect(screen.getByText('Eggs')).toBeTruthy();
    expect(String(report.mock.calls)).toContain('Failed to render ZML component "RICH_TEXT"');
    fireEvent.press(screen.getByText('Milk'));
    // The accordion was opened after the failure. Its body is still visible after this update only
    // if the tree was not mounted anew, which would have closed it.
    rerender(element({ type: 'STACK', children: [accordion, broken, text('Bread')] }));
    expect(screen.getByText('Bread')).toBeTruthy();
    expect(screen.getByText('1 litre')).toBeTruthy();
    report.mockRestore();
  });

  // Prices are in cents: 599 splits into 5 and 99. For -5 the euro part is zero but must still
  // carry the minus, and the cents are padded to 05. An explicit priceSign replaces the sign of
  // the number, so -250 with a plus reads +2 and 50.
  it.each([
    [{ price: 599 }, ['5', '99']],
    [{ price: -250 }, ['-2', '50']],
    [{ price: -5 }, ['-0', '05']],
    [{ price: 250, isNegative: true }, ['-2', '50']],
    [{ price: -250, priceSign: '+' }, ['+2', '50']],
  ])('renders the price %j as %j', (fields, [euros = '', cents = '']) => {
    mount({ type: 'PRICE', ...fields });
    expect(screen.getByTestId('Price.Amount')).toHaveTextContent(euros);
    expect(screen.getByTestId('Price.Cents')).toHaveTextContent(cents);
    expect(screen.queryByText('€')).toBeNull();
  });

  it.each([
    [Locale.nl_NL, ['€', '1']],
    [Locale.de_DE, ['1', '€']],
  ])('positions the currency symbol for %s', (locale, order) => {
    LocaleManager.getInstance().setLocale(locale);
    mount({ type: 'PRICE', hasCurrencySymbol: true, price: 100 });
    // The pattern matches a lone symbol or the digit 1 and skips the cents. Matches come in tree
    // order, which gives the order on screen.
    expect(screen.getAllByText(/^[€1]$/).map(({ props }) => props.children)).toEqual(order);
  });
});

describe('malformed documents', () => {
  it.each<[string, (child: object) => object]>([
    ['containers', (child) => ({ type: 'CONTAINER', child })],
    ['unknown types', (child) => ({ type: 'HOLOGRAM', child })],
    ['texts', (child) => ({ type: 'RICH_TEXT', children: [child] })],
  ])('nested %s are cut off at the depth limit', (name, wrap) => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    // Wraps a text the given number of times. The loop builds from the inside out, so even 20,000
    // levels do not overflow the stack here.
    const nest = (label: string, depth: number) =>
      Array.from({ length: depth }).reduce<object>(wrap, text(label));
    // The STACK, MAX_DEPTH - 2 wrappers and the text itself make exactly MAX_DEPTH levels, so Milk
    // is the deepest text that may still appear. Cutting off its sibling must not affect it.
    mount({ type: 'STACK', children: [nest('Deep', 20_000), nest('Milk', MAX_DEPTH - 2)] });
    expect(screen.queryByText('Deep')).toBeNull();
    expect(screen.getByText('Milk')).toBeTruthy();
    // The error is reported once per process.
    if (name === 'containers') expect(String(report.mock.calls)).toContain('nested deeper');
    report.mockRestore();
  });

  it.each([
    ['SLIDER', Slider, { value: '5' }],
    ['RANGE_SLIDER', RangeSlider, { maxValue: Number.NaN, minValue: [] }],
  ])('a %s receives finite numbers only', (type, component, values) => {
    // Numeric strings are not converted: '5' and '0' are dropped just like NaN, Infinity and an
    // array, while the valid step and width beside them survive.
    const invalid = { ...values, max: Number.POSITIVE_INFINITY, min: '0' };
    mount({ type, step: 5, width: 200, ...invalid });
    const { props } = screen.UNSAFE_getByType(component);
    expect(props).toMatchObject({ step: 5, width: 200 });
    for (const name of Object.keys(invalid)) expect(props[name]).toBeUndefined();
  });
});

describe('callbacks', () => {
  it('a touchable fires its action, or calls a function given instead', () => {
    const child = text('Shop');
    const onPress = jest.fn();
    const { rerender } = mount({ type: 'TOUCHABLE', child, onPress: open });
    fireEvent.press(screen.getByText('Shop'));
    expect(onAction.mock.calls).toEqual([[open]]);
    rerender(element({ type: 'TOUCHABLE', child, onPress }));
    fireEvent.press(screen.getByText('Shop'));
    // Called without arguments: the press event is not handed to the function.
    expect(onPress).toHaveBeenCalledWith();
    rerender(element({ type: 'TOUCHABLE', child }));
    fireEvent.press(screen.getByText('Shop'));
    // The single call is the one from the first press; neither the function nor the missing
    // onPress adds another.
    expect(onAction).toHaveBeenCalledTimes(1);
  });

  it('a stepper takes actions for presses, and only functions for other callbacks', () => {
    const onExpand = jest.fn();
    // Here onCollapse holds an action although it takes functions only, so it arrives as
    // undefined, while the function in onExpand is passed through unchanged.
    const stepper = { type: 'STEPPER', sellingUnitId: 'milk', onCollapse: open, onExpand };
    mount({ ...stepper, onDecrementPress: copy, onIncrementPress: open });
    const { props } = screen.UNSAFE_getByType(StepperContainer);
    expect(props).toMatchObject({ onCollapse: undefined, onExpand });
    props.onIncrementPress();
    props.onDecrementPress();
    expect(onAction.mock.calls).toEqual([[open], [copy]]);
  });

  it('actions reach the latest onAction prop', () => {
    const component = { type: 'TEXT_BUTTON', title: 'Shop', onPress: open };
    const later = jest.fn();
    const { rerender } = mount(component);
    // The model is the same object, so its cached element is reused. The press still finds the new
    // prop because the handler looks it up when it is called, not when the element is made.
    rerender(element(component, { onAction: later }));
    fireEvent.press(screen.getByText('Shop'));
    expect(onAction).not.toHaveBeenCalled();
    expect(later).toHaveBeenCalledWith(open);
  });

  it('onChange accepts functions only', () => {
    const onChange = jest.fn();
    const change = (isOn: boolean) =>
      act(() => screen.UNSAFE_getByType(Toggle).props.onChange(isOn));
    const { rerender } = mount({ type: 'TOGGLE', onChange: open });
    change(true);
    rerender(element({ type: 'TOGGLE', onChange }));
    change(false);
    // The first change, made while onChange held an action, leaves no trace; only the function
    // given later was called.
    expect(onChange.mock.calls).toEqual([[false]]);
  });

  it('accordion items are identified by index', () => {
    const onAccordionItemExpanded = jest.fn();
    const items = ['One', 'Two', 'Three'].map((title) => ({ header: text(title) }));
    mount({ type: 'ACCORDION', items, onAccordionItemExpanded });
    // Items carry no id of their own, so their position serves as key and is what the callback
    // receives: pressing the second item reports 1.
    expect(screen.UNSAFE_getByType(Accordion).props.items).toMatchObject([
      { key: 0 },
      { key: 1 },
      { key: 2 },
    ]);
    fireEvent.press(screen.getByText('Two'));
    expect(onAccordionItemExpanded).toHaveBeenCalledWith(1);
  });
});

describe('links', () => {
  // The mock keeps presses from opening a real link and records the targets instead.
  const opened = jest.spyOn(linkOpener, 'open').mockResolvedValue();
  const press = (target: string, actions?: Record<string, ZMLAction>) => {
    opened.mockClear();
    mount({ type: 'RICH_TEXT', actions, markdown: `[go](${target})` });
    fireEvent.press(screen.getByRole('link', { name: 'go' }));
    // Each row of the table below expects this pair: the calls of onAction first, then the links
    // opened.
    return [onAction.mock.calls, opened.mock.calls];
  };
  const actions = { checkout: open };

  // With actions present, an action link is looked up by its whole name among the object's own
  // keys, so an unknown name, an empty one and the inherited constructor do nothing. With no
  // actions, or an empty set, the same link goes to the link opener like any other address.
  it.each([
    ['action://checkout', actions, [[[open]], []]],
    ['action://checkout-action://', actions, [[], []]],
    ['action://', actions, [[], []]],
    ['action://constructor', actions, [[], []]],
    ['https://shop.example', actions, [[], [['https://shop.example']]]],
    ['action://checkout', {}, [[], [['action://checkout']]]],
    ['action://checkout', undefined, [[], [['action://checkout']]]],
  ])('%s in a text with the actions %j', (target, known, expected) => {
    expect(press(target, known)).toEqual(expected);
  });
});

describe('styles', () => {
  it.each([
    ['PRIMARY', Color.Red1],
    ['SECONDARY', Color.Grey3],
    [undefined, Color.Grey3],
  ])('colours a text button with style %s', (style, color) => {
    mount({ type: 'TEXT_BUTTON', style, title: 'Shop' });
    expect(StyleSheet.flatten(screen.getByText('Shop').props.style)).toMatchObject({ color });
  });

  it('resolves theme colour names for a stack, but not for a stepper', () => {
    mount({ type: 'STACK', backgroundColor: 'PAPERGREY1', testID: 'stack' });
    expect(styleOf('stack')).toMatchObject({ backgroundColor: Color.Grey1 });
    mount({ type: 'STEPPER', color: 'RED1', sellingUnitId: 'milk' });
    // The stepper receives the name as it stands, whereas the stack above got the colour itself.
    expect(screen.UNSAFE_getByType(StepperContainer).props.color).toBe('RED1');
  });

  it('a text input defaults to transparent colours and an empty value', () => {
    mount({ type: 'TEXT_INPUT', fontWeight: 'BOLD', onFocus: open, placeholder: 'Code' });
    const { props } = screen.UNSAFE_getByType(ZMLTextInput);
    expect(props).toMatchObject({ placeholder: 'Code', value: '' });
    // Stricter than expecting undefined: the key itself must be absent.
    expect(props).not.toHaveProperty('onFocus');
    const field = screen.getByPlaceholderText('Code');
    expect(StyleSheet.flatten(field.props.style)).toMatchObject({
      color: 'transparent',
      fontFamily: 'Inter-Bold',
    });
    // The model has no handler for changes, so this checks that typing does not throw.
    fireEvent.changeText(field, 'JAM25');
  });

  it.each([
    [{ show: true, message: 'Expired', color: '#f00', padding: { top: 4 } }, true],
    [{ show: false, message: 'Expired' }, false],
  ])('a text input with the error %j', (error, isShown) => {
    mount({ type: 'TEXT_INPUT', error });
    expect(screen.queryByText('Expired') !== null).toBe(isShown);
  });
});

describe('images', () => {
  beforeEach(() =>
    SessionManager.getInstance().setNetworkSession({ baseUrl: 'https://shop.example' }),
  );
  // Searches the serialised tree, so an image is found however deeply it is nested.
  const uris = () =>
    Array.from(JSON.stringify(screen.toJSON()).matchAll(/"uri":"([^"]+)"/g), ([, uri]) => uri);

  // An id among the inline images becomes a data URI, and other ids are appended to the session's
  // base URL. An icon with an unknown key uses its fallback, which is loaded from the base URL
  // even though a_b is also an inline image.
  it.each([
    ['IMAGE', { source: { id: 'a_b' } }, 'data:image/gif;base64,R0lG'],
    ['IMAGE', { source: { id: 'milk' } }, 'https://shop.example/images/milk/'],
    [
      'ICON',
      { iconKey: 'fromNextYear', fallback: { id: 'a_b' } },
      'https://shop.example/images/a_b/',
    ],
  ])('resolves the source of an %s with %j', (type, fields, uri) => {
    mount({ type, height: 20, width: 20, ...fields }, { images: { a_b: 'R0lG' } });
    expect(uris()).toContainEqual(expect.stringContaining(uri));
  });
});

describe('with a screen reader', () => {
  const accessibleStack = {
    type: 'STACK',
    accessible: true,
    accessibilityActions: [{ name: 'copy', label: 'Copy the code', onAction: copy }],
    accessibilityLabel: 'Code',
    children: [text('JAM25')],
  };

  it('an accessible component fires its accessibility actions', () => {
    mountWithScreenReader(accessibleStack);
    const stack = screen.getByLabelText('Code');
    expect(stack.props.accessible).toBe(true);
    // The platform reports only the action's name; the renderer has to find the matching entry and
    // fire its onAction.
    fireEvent(stack, 'accessibilityAction', { nativeEvent: { actionName: 'copy' } });
    expect(onAction).toHaveBeenCalledWith(copy);
  });

  it('is not accessible once the screen reader is off', () => {
    // Mounted without a provider, so the context's default applies. The label stays, but the stack
    // no longer hides its children behind one element.
    mount(accessibleStack);
    expect(screen.getByLabelText('Code').props.accessible).toBe(false);
  });
});

it('re-renders only the models that were replaced', () => {
  const names = new Set<string>();
  const watched = (name: string): ZMLComponentModel => ({
    type: 'RICH_TEXT',
    // A getter notes each time the text is read, which reveals the models that were actually
    // drawn.
    get markdown() {
      names.add(name);
      return name;
    },
  });
  const [milk, bread, eggs] = ['Milk', 'Bread', 'Eggs'].map(watched);
  const { rerender } = mount({ type: 'STACK', children: [milk, bread] });
  expect(names).toEqual(new Set(['Milk', 'Bread']));
  names.clear();
  // The STACK is a new object, but milk is the same one and is not read again. The new onAction
  // does not force a redraw either, as elements hold a stable handler.
  rerender(element({ type: 'STACK', children: [milk, eggs] }, { onAction: jest.fn() }));
  expect(names).toEqual(new Set(['Eggs']));
});

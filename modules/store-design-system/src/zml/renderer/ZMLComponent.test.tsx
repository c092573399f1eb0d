import { fireEvent, render, screen } from '@testing-library/react-native';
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
import { Color } from '../../theme';
import { Container, StepperContainer, Toggle } from '../commerce';
import { ZMLComponent, type ZMLComponentProps } from '.';
import { ZMLTextInput } from './components/TextInput/ZMLTextInput';

const onAction = jest.fn();
const open: ZMLAction = { actionType: 'OPEN', target: 'shop' };
const copy: ZMLAction = { actionType: 'COPY', text: 'code' };
beforeEach(() => onAction.mockClear());

const text = (markdown: string): ZMLComponentModel => ({ type: 'RICH_TEXT', markdown });

const element = (component: unknown, props: ZMLComponentProps = {}) => (
  <ZMLComponent component={component as ZMLComponentModel} onAction={onAction} {...props} />
);
const draw = (component: unknown, props?: ZMLComponentProps) => render(element(component, props));
const drawWithReader = (component: unknown) =>
  render(
    <AccessibilitySettingsContext value={{ isScreenReaderEnabled: true }}>
      {element(component)}
    </AccessibilitySettingsContext>,
  );
const styleOf = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID).props.style);

describe('what is drawn', () => {
  it.each([
    ['box-none', 'box-none'],
    ['everywhere', undefined],
  ])('a box takes the touches that "%s" allows', (pointerEvents, expected) => {
    draw({ type: 'CONTAINER', pointerEvents, child: text('Milk') });
    expect(StyleSheet.flatten(screen.root.props.style).pointerEvents).toBe(expected);
  });

  it.each(['STACK', 'PRICE', 'TOUCHABLE', 'HOLOGRAM'])('a hidden %s leaves no trace', (type) => {
    draw({ type, isHidden: true, child: text('Milk'), children: [text('Milk')], price: 1 });
    expect(screen.toJSON()).toBeNull();
  });

  it.each(['HOLOGRAM', 'SELLING_UNIT_ACCESSIBILITY_CONTAINER', 'toString', undefined])(
    'a %s shows its child alone',
    (type) => {
      const { toJSON } = draw({ type, child: text('Milk'), title: 'Title' });
      const drawn = toJSON();
      draw(text('Milk'));
      expect(drawn).toEqual(screen.toJSON());
    },
  );

  it('null stands for a field that is left out', () => {
    const fields = {
      alignment: null,
      children: null,
      padding: null,
      spacing: null,
      testID: 'stack',
    };
    draw({ type: 'STACK', ...fields });
    const drawn = screen.toJSON();
    draw({ type: 'STACK', testID: 'stack' });
    expect(JSON.stringify(drawn)).toBe(JSON.stringify(screen.toJSON()));
  });

  it('a box fills its parent where it has no size', () => {
    draw({ type: 'BOX', width: 40 });
    expect(screen.UNSAFE_getByType(Container).props).toMatchObject({ height: '100%', width: 40 });
  });

  it('a view that fails while it is shown takes nothing else along', () => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    const accordion = {
      type: 'ACCORDION',
      items: [{ header: text('Milk'), body: text('1 litre') }],
    };
    const broken = { type: 'RICH_TEXT', markdown: { de: 'Brot' } };
    const { rerender } = draw({ type: 'STACK', children: [accordion, broken, text('Eggs')] });
    expect(screen.getByText('Eggs')).toBeTruthy();
    expect(report).toHaveBeenCalledWith(expect.stringContaining('"RICH_TEXT"'), expect.anything());
    fireEvent.press(screen.getByText('Milk'));
    rerender(element({ type: 'STACK', children: [accordion, broken, text('Bread')] }));
    expect(screen.getByText('Bread')).toBeTruthy();
    expect(screen.getByText('1 litre')).toBeTruthy();
    report.mockRestore();
  });

  it.each([
    [{ price: 599 }, ['5', '99']],
    [{ price: -250 }, ['-2', '50']],
    [{ price: -5 }, ['-0', '05']],
    [{ price: 250, isNegative: true }, ['-2', '50']],
    [{ price: -250, priceSign: '+' }, ['+2', '50']],
  ])('the price %j reads %j', (fields, [euros = '', cents = '']) => {
    draw({ type: 'PRICE', ...fields });
    expect(screen.getByTestId('Price.Amount')).toHaveTextContent(euros);
    expect(screen.getByTestId('Price.Cents')).toHaveTextContent(cents);
    expect(screen.queryByText('€')).toBeNull();
  });

  it.each([
    [Locale.nl_NL, ['€', '1']],
    [Locale.de_DE, ['1', '€']],
  ])('a price has its currency where %s has it', (locale, order) => {
    LocaleManager.getInstance().setLocale(locale);
    draw({ type: 'PRICE', hasCurrencySymbol: true, price: 100 });
    expect(screen.getAllByText(/^[€1]$/).map(({ props }) => props.children)).toEqual(order);
  });
});

describe('presses', () => {
  it('of a touchable run its action or the function in its place', () => {
    const child = text('Shop');
    const onPress = jest.fn();
    const { rerender } = draw({ type: 'TOUCHABLE', child, onPress: open });
    fireEvent.press(screen.getByText('Shop'));
    expect(onAction.mock.calls).toEqual([[open]]);
    rerender(element({ type: 'TOUCHABLE', child, onPress }));
    fireEvent.press(screen.getByText('Shop'));
    expect(onPress).toHaveBeenCalledWith();
    rerender(element({ type: 'TOUCHABLE', child }));
    fireEvent.press(screen.getByText('Shop'));
    expect(onAction).toHaveBeenCalledTimes(1);
  });

  it('of a stepper are actions, and its other callbacks functions', () => {
    const onExpand = jest.fn();
    const stepper = { type: 'STEPPER', sellingUnitId: 'milk', onCollapse: open, onExpand };
    draw({ ...stepper, onDecrementPress: copy, onIncrementPress: open });
    const { props } = screen.UNSAFE_getByType(StepperContainer);
    expect(props).toMatchObject({ onCollapse: undefined, onExpand });
    props.onIncrementPress();
    props.onDecrementPress();
    expect(onAction.mock.calls).toEqual([[open], [copy]]);
  });

  it('reach the latest callback of the place that shows the document', () => {
    const component = { type: 'TEXT_BUTTON', title: 'Shop', onPress: open };
    const later = jest.fn();
    const { rerender } = draw(component);
    rerender(element(component, { onAction: later }));
    fireEvent.press(screen.getByText('Shop'));
    expect(onAction).not.toHaveBeenCalled();
    expect(later).toHaveBeenCalledWith(open);
  });

  it('are told to functions alone where a value comes along', () => {
    const onChange = jest.fn();
    const { rerender } = draw({ type: 'TOGGLE', onChange: open });
    expect(screen.UNSAFE_getByType(Toggle).props.onChange).toBeUndefined();
    rerender(element({ type: 'TOGGLE', onChange }));
    expect(screen.UNSAFE_getByType(Toggle).props.onChange).toBe(onChange);
  });

  it('name accordion items by their places', () => {
    const onAccordionItemExpanded = jest.fn();
    const items = ['One', 'Two', 'Three'].map((title) => ({ header: text(title) }));
    draw({ type: 'ACCORDION', items, onAccordionItemExpanded });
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
  const opened = jest.spyOn(linkOpener, 'open').mockResolvedValue();
  const press = (target: string, actions?: Record<string, ZMLAction>) => {
    opened.mockClear();
    draw({ type: 'RICH_TEXT', actions, markdown: `[go](${target})` });
    fireEvent.press(screen.getByRole('link', { name: 'go' }));
    return [onAction.mock.calls, opened.mock.calls];
  };
  const actions = { checkout: open };

  it.each([
    ['action://checkout', actions, [[[open]], []]],
    ['action://checkout-action://', actions, [[], []]],
    ['action://', actions, [[], []]],
    ['action://constructor', actions, [[], []]],
    ['https://shop.example', actions, [[], [['https://shop.example']]]],
    ['action://checkout', {}, [[], [['action://checkout']]]],
    ['action://checkout', undefined, [[], [['action://checkout']]]],
  ])('%s of a text with the actions %j', (target, known, expected) => {
    expect(press(target, known)).toEqual(expected);
  });
});

describe('looks', () => {
  it.each([
    ['PRIMARY', Color.Red1],
    ['SECONDARY', Color.Grey3],
    [undefined, Color.Grey3],
  ])('a text button of the style %s', (style, color) => {
    draw({ type: 'TEXT_BUTTON', style, title: 'Shop' });
    expect(StyleSheet.flatten(screen.getByText('Shop').props.style)).toMatchObject({ color });
  });

  it('colour names count where the markup has them, and are values elsewhere', () => {
    draw({ type: 'STACK', backgroundColor: 'PAPERGREY1', testID: 'stack' });
    expect(styleOf('stack')).toMatchObject({ backgroundColor: Color.Grey1 });
    draw({ type: 'STEPPER', color: 'RED1', sellingUnitId: 'milk' });
    expect(screen.UNSAFE_getByType(StepperContainer).props.color).toBe('RED1');
  });

  it('a text field without colours is transparent, and empty without a value', () => {
    draw({ type: 'TEXT_INPUT', fontWeight: 'BOLD', onFocus: open, placeholder: 'Code' });
    const { props } = screen.UNSAFE_getByType(ZMLTextInput);
    expect(props).toMatchObject({ placeholder: 'Code', value: '' });
    expect(props).not.toHaveProperty('onFocus');
    const field = screen.getByPlaceholderText('Code');
    expect(StyleSheet.flatten(field.props.style)).toMatchObject({
      color: 'transparent',
      fontFamily: 'Inter-Bold',
    });
    fireEvent.changeText(field, 'JAM25');
  });

  it.each([
    [{ show: true, message: 'Expired', color: '#f00', padding: { top: 4 } }, true],
    [{ show: false, message: 'Expired' }, false],
  ])('the error %j of a text field', (error, isShown) => {
    draw({ type: 'TEXT_INPUT', error });
    expect(screen.queryByText('Expired') !== null).toBe(isShown);
  });
});

describe('images', () => {
  beforeEach(() =>
    SessionManager.getInstance().setNetworkSession({ baseUrl: 'https://shop.example' }),
  );
  const addresses = () =>
    Array.from(JSON.stringify(screen.toJSON()).matchAll(/"uri":"([^"]+)"/g), ([, uri]) => uri);

  it.each([
    ['IMAGE', { source: { id: 'a_b' } }, 'data:image/gif;base64,R0lG'],
    ['IMAGE', { source: { id: 'milk' } }, 'https://shop.example/images/milk/'],
    [
      'ICON',
      { iconKey: 'fromNextYear', fallback: { id: 'a_b' } },
      'https://shop.example/images/a_b/',
    ],
  ])('an %s of %j', (type, fields, address) => {
    draw({ type, height: 20, width: 20, ...fields }, { images: { a_b: 'R0lG' } });
    expect(addresses()).toContainEqual(expect.stringContaining(address));
  });
});

describe('with a screen reader', () => {
  const spoken = {
    type: 'STACK',
    accessible: true,
    accessibilityActions: [{ name: 'copy', label: 'Copy the code', onAction: copy }],
    accessibilityLabel: 'Code',
    children: [text('JAM25')],
  };

  it('a component is one element, whose actions run', () => {
    drawWithReader(spoken);
    const stack = screen.getByLabelText('Code');
    expect(stack.props.accessible).toBe(true);
    fireEvent(stack, 'accessibilityAction', { nativeEvent: { actionName: 'copy' } });
    expect(onAction).toHaveBeenCalledWith(copy);
  });

  it('and only then', () => {
    draw(spoken);
    expect(screen.getByLabelText('Code').props.accessible).toBe(false);
  });
});

it('draws anew what has changed in a document, and nothing else', () => {
  const names = new Set<string>();
  const watched = (name: string): ZMLComponentModel => ({
    type: 'RICH_TEXT',
    get markdown() {
      names.add(name);
      return name;
    },
  });
  const [milk, bread, eggs] = ['Milk', 'Bread', 'Eggs'].map(watched);
  const { rerender } = draw({ type: 'STACK', children: [milk, bread] });
  expect(names).toEqual(new Set(['Milk', 'Bread']));
  names.clear();
  rerender(element({ type: 'STACK', children: [milk, eggs] }, { onAction: jest.fn() }));
  expect(names).toEqual(new Set(['Eggs']));
});

import { fireEvent, render, screen } from '@testing-library/react-native';
import { Locale, LocaleManager } from 'lumtor-store-core';
import { StyleSheet } from 'react-native';
import { Color } from '../../../theme';
import { formatPriceColor, PriceView, type PriceViewProps } from './PriceView';

const mount = (props: PriceViewProps) => render(<PriceView testID="price" {...props} />);
const textOf = (part: string) => String(screen.getByTestId(`Price.${part}`).props.children);
const styleOf = (part: string) =>
  StyleSheet.flatten(screen.getByTestId(`Price.${part}`).props.style);

beforeEach(() => LocaleManager.getInstance().setLocale(Locale.en_US));

it.each<[PriceViewProps, string, string, string]>([
  [{ centsValue: 99, eurosValue: 12 }, '12', '99', '12 € 99'],
  [{ centsValue: 5, eurosValue: 0 }, '0', '05', '5 cents'],
  [{ centsValue: 0, eurosValue: 1 }, '1', '00', '1 €'],
  [{ centsValue: 50, eurosValue: 2, isNegative: true }, '-2', '50', '− 2 € 50'],
  [{ centsValue: 0, eurosValue: 12, isNegative: true, priceSign: '+' }, '+12', '00', '+ 12 €'],
])('renders and labels %j', (props, euros, cents, label) => {
  mount(props);
  expect([textOf('Amount'), textOf('Cents')]).toEqual([euros, cents]);
  expect(screen.getByTestId('price').props.accessibilityLabel).toBe(label);
});

it.each([
  ['prefix', /^€12\D*99/],
  ['suffix', /^12\D*99\D*€$/],
  [undefined, /^[^€]*$/],
] as const)('positions the euro sign: %s', (currencySymbolPosition, text) => {
  mount({ centsValue: 99, currencySymbolPosition, eurosValue: 12 });
  const texts = screen.getAllByText(/./).map(({ props }) => String(props.children));
  expect(texts.join('')).toMatch(text);
});

it('resolves theme colours and renders the cents smaller', () => {
  expect([formatPriceColor('RED1'), formatPriceColor('#123')]).toEqual([Color.Red1, '#123']);
  mount({ centsValue: 99, color: 'RED1', eurosValue: 1, fontSize: 16 });
  expect(styleOf('Amount')).toMatchObject({ color: Color.Red1, fontSize: 16 });
  expect(styleOf('Cents').fontSize).toBeCloseTo(10.4);
});

it('strikes the price through diagonally after layout', () => {
  mount({ centsValue: 99, eurosValue: 1, isCrossed: true });
  const lines = () =>
    screen
      .getByTestId('price')
      .findAll(({ type }) => type === ('View' as never))
      .map(({ props }) => StyleSheet.flatten(props.style))
      .filter((style) => style?.transform);
  expect(lines()).toEqual([]);
  fireEvent(screen.getByTestId('Price.Amount'), 'layout', {
    nativeEvent: { layout: { height: 23, width: 40 } },
  });
  const [{ height, transform, width }] = lines();
  expect([height, Math.round(width)]).toEqual([3, 46]);
  // The content is half as high as the line is long.
  expect(Number.parseFloat(transform[0].rotate)).toBeCloseTo(-Math.atan(1 / 2));

  fireEvent(screen.getByTestId('Price.Amount'), 'layout', {
    nativeEvent: { layout: { height: 0, width: 0 } },
  });
  expect(lines()[0].transform[0].rotate).toBe('24deg');
});

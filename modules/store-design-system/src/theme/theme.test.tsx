import { render, screen } from '@testing-library/react-native';
import { FontStyle, FontWeight, TextType } from 'lumtor-store-core';
import { Dimensions, Platform, StyleSheet } from 'react-native';
import {
  BaseText,
  Caption1,
  Color,
  colorWithOpacity,
  createTextStylesForAttributes,
  createTextStylesForType,
  getFontWeightStyle,
  getRelativeSizeHelper,
  Text,
  textAttributes,
  theme,
} from '.';

const flatStyle = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

afterEach(() => jest.restoreAllMocks());

describe('text styles', () => {
  it.each([
    [TextType.Header1, 28, 'Inter-SemiBold', 600, -0.59],
    [TextType.Header2, 24, 'Inter-SemiBold', 600, -0.47],
    [TextType.Header3, 20, 'Inter-SemiBold', 600, -0.33],
    [TextType.Header4, 18, 'Inter-SemiBold', 600, -0.26],
    [TextType.Headline1, 16, 'Inter-Bold', 700, -0.18],
    [TextType.Subtitle2, 14, 'Inter-Medium', 500, -0.09],
    [TextType.Body1, 16, 'Inter-Regular', 400, -0.18],
    [TextType.Caption1, 12, 'Inter-Medium', 500, 0.01],
    [TextType.Caption2, 10, 'Inter-Medium', 500, 0.1],
    ['SMALL_BALD_HEADER_TEXT', 20, 'Inter-SemiBold', 600, -0.33],
    ['TINY_BOLD', 14, 'Inter-Bold', 700, -0.09],
    ['STYLE_OF_A_NEWER_SERVER', 16, 'Inter-Regular', 400, -0.18],
    [undefined, 16, 'Inter-Regular', 400, -0.18],
  ])('styles %s', (type, fontSize, fontFamily, fontWeight, letterSpacing) => {
    expect(createTextStylesForType(type)).toEqual({
      fontSize,
      fontFamily,
      fontWeight,
      letterSpacing,
      fontStyle: 'normal',
      color: '#333333',
      includeFontPadding: false,
    });
  });

  it('uses the given attributes and computes the rest', () => {
    const medium = { size: 16, weight: FontWeight.Medium };
    expect(createTextStylesForAttributes(medium)).toMatchObject({
      color: Color.Grey5,
      letterSpacing: -0.18,
      includeFontPadding: false,
    });
    expect(
      createTextStylesForAttributes({
        ...medium,
        family: 'Courier',
        color: Color.Red1,
        style: FontStyle.Italic,
        letterSpacing: 0,
        includeFontPadding: true,
      }),
    ).toEqual({
      fontFamily: 'Courier',
      fontWeight: 500,
      fontSize: 16,
      fontStyle: 'italic',
      color: Color.Red1,
      includeFontPadding: undefined,
      letterSpacing: 0,
    });
    expect(createTextStylesForAttributes({ size: 17 })).toMatchObject({
      fontFamily: 'Inter-Regular',
      fontWeight: undefined,
      letterSpacing: -0.22,
    });
    expect(theme.customTextStyles(FontWeight.Bold, 30)).toMatchObject({
      fontFamily: 'Inter-Bold',
      fontSize: 30,
      letterSpacing: -0.64,
    });
    expect(textAttributes(TextType.Subtitle1).size).toBe(16);
  });

  it('omits the bold font weight on Android', () => {
    jest.replaceProperty(Platform, 'OS', 'android');
    expect(getFontWeightStyle(FontWeight.Bold)).toEqual({ fontFamily: 'Inter-Bold' });
    expect(getFontWeightStyle(FontWeight.Semibold).fontWeight).toBe(600);
  });
});

it("merges the caller's style over the type's style and disables font scaling", () => {
  const [plain, typed, named] = ['plain', 'typed', 'named'] as const;
  render(
    <>
      <BaseText allowFontScaling>{plain}</BaseText>
      <Text type="HEADER2" style={{ color: Color.White }} numberOfLines={2}>
        {typed}
      </Text>
      <Caption1>{named}</Caption1>
    </>,
  );
  expect(flatStyle(typed)).toMatchObject({ fontSize: 24, color: Color.White });
  expect(flatStyle(named)).toMatchObject({ fontSize: 12, color: Color.Grey5 });
  expect(screen.getByText(typed).props.numberOfLines).toBe(2);
  for (const text of [plain, typed, named]) {
    expect(screen.getByText(text).props.allowFontScaling).toBe(false);
  }
});

it.each([
  ['#e1171e', 0.6, 'rgba(225, 23, 30, 0.6)'],
  ['#fff', 0.85, 'rgba(255, 255, 255, 0.85)'],
  ['rgba(0, 0, 0, 0.5)', 0.5, 'rgba(0, 0, 0, 0.251)'],
  ['transparent', 0.85, 'rgba(0, 0, 0, 0)'],
  ['#f8f5f2', 1, '#f8f5f2'],
  ['no colour', 0.5, 'no colour'],
])('gives %s the opacity %s', (color, opacity, expected) => {
  expect(colorWithOpacity(color, opacity)).toBe(expected);
});

it('scales lengths from the design frame to the window', () => {
  const window = { width: 750, height: 406, scale: 2, fontScale: 1 };
  jest.spyOn(Dimensions, 'get').mockReturnValue(window);
  const relativeSize = getRelativeSizeHelper(375, 812);
  expect(relativeSize(16)).toBe(32);
  expect(relativeSize(16, 'width')).toBe(32);
  expect(relativeSize(16, 'height')).toBe(8);
});

import { FontWeight, type ZMLImagePlaceholder } from 'lumtor-store-core';
import { Platform } from 'react-native';
import { Asset } from '../assets';
import { defaultPlaceholderConfiguration } from '../image';
import { Color } from '../theme';
import {
  accessibilityPropsFromZML,
  colorFromZML,
  flexAlignmentFromZML,
  flexContentAlignmentFromZML,
  flexDistributionFromZML,
  fontWeightFromZML,
  formatIconStyleFromZML,
  gapFromZML,
  hitSlopFromZML,
  imagePlaceholderFromZML,
  imageResizeModeFromZML,
  isComponent,
  isDismissableBehavior,
  isPresentationBehavior,
  isZMLThemeColor,
  mapZMLBorderRadius,
  mapZMLShadow,
  sizingFromZML,
  textAlignmentFromZML,
  textAttributesFromZML,
  ZMLColorFormatter,
  ZMLSizeFlexibility,
  ZMLThemeColor,
} from '.';

afterEach(() => jest.restoreAllMocks());

describe('colours', () => {
  it('resolves every theme name to a colour of the palette', () => {
    const palette: string[] = Object.values(Color);
    for (const name of Object.values(ZMLThemeColor)) expect(palette).toContain(colorFromZML(name));
  });

  it.each([
    ['GREY3', Color.Grey3],
    ['PAPERGREY1', Color.Grey1],
    ['#abcdef', undefined],
    ['PINK1', undefined],
    ['constructor', undefined],
    [undefined, undefined],
  ])('%s', (text, color) => {
    expect(colorFromZML(text)).toBe(color);
    expect(isZMLThemeColor(text)).toBe(color !== undefined);
    expect(ZMLColorFormatter(text)).toBe(color ?? text);
  });
});

it('maps enum values, and returns undefined for unknown ones', () => {
  expect(['START', 'END', 'CENTER', 'toString'].map(textAlignmentFromZML)).toEqual([
    'left',
    'right',
    'center',
    undefined,
  ]);
  expect(fontWeightFromZML('SEMIBOLD')).toBe(FontWeight.Semibold);
  expect(fontWeightFromZML('HEAVY')).toBeUndefined();
  expect(flexAlignmentFromZML('FILL')).toBe('stretch');
  expect(flexAlignmentFromZML('SPACE_BETWEEN')).toBeUndefined();
  expect(flexContentAlignmentFromZML('FILL')).toBe('stretch');
  expect(flexDistributionFromZML('FILL')).toBe('center');
  expect(imageResizeModeFromZML('CONTAIN')).toBe('contain');
  expect(imageResizeModeFromZML(undefined)).toBe('cover');
});

it('maps boxes', () => {
  expect(gapFromZML(4)).toEqual({ gap: 4 });
  expect(gapFromZML({ vertical: 8 })).toEqual({ rowGap: 8, columnGap: undefined });
  expect(hitSlopFromZML({ vertical: 1, horizontal: 2 })).toEqual({
    top: 1,
    bottom: 1,
    left: 2,
    right: 2,
  });
  expect(mapZMLBorderRadius(3)).toEqual({ borderRadius: 3 });
  expect(mapZMLBorderRadius({ topLeft: 3 })).toMatchObject({ borderTopLeftRadius: 3 });
  expect(sizingFromZML(ZMLSizeFlexibility.Width)).toMatchObject({ width: 'auto', height: '100%' });
  expect(sizingFromZML(7)).toEqual({ width: '100%', height: '100%', flexDirection: 'column' });
});

it('maps shadows per platform', () => {
  const shadow = { color: 'BLACK', elevation: 4, offset: { height: 2 }, opacity: 0.3 };
  jest.replaceProperty(Platform, 'OS', 'ios');
  expect(mapZMLShadow(shadow)).toEqual({
    shadowColor: Color.Black,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.3,
    shadowRadius: 0,
  });
  jest.replaceProperty(Platform, 'OS', 'android');
  expect(mapZMLShadow(shadow)).toEqual({ elevation: 4, shadowColor: Color.Black });
});

it('maps text attributes', () => {
  expect(textAttributesFromZML({ color: 'RED1', size: 12, weight: 'BOLD' })).toEqual({
    color: Color.Red1,
    size: 12,
    weight: FontWeight.Bold,
  });
});

it('rotates and tints icons only when the model says so', () => {
  expect(Object.keys(formatIconStyleFromZML({ width: 8, rotation: 0 }))).not.toContain('transform');
  expect(formatIconStyleFromZML({ width: 8, color: 'RED1', rotation: 90 })).toEqual({
    width: 8,
    tintColor: Color.Red1,
    transform: [{ rotate: '90deg' }],
  });
});

it.each<[ZMLImagePlaceholder | undefined, object | undefined]>([
  ['NONE', undefined],
  ['DEFAULT', defaultPlaceholderConfiguration],
  [undefined, defaultPlaceholderConfiguration],
  [{}, defaultPlaceholderConfiguration],
  [{ icon: 'truck' }, { source: Asset('truck'), resizeMode: 'contain' }],
  [{ icon: 'no such key' }, { source: Asset('loadingCarrotBig'), resizeMode: 'contain' }],
  // An animation asset, which an image cannot render.
  [{ icon: 'loader' }, { source: Asset('loadingCarrotBig'), resizeMode: 'contain' }],
  [{ resizeMode: 'COVER' }, { source: Asset('loadingCarrotBig'), resizeMode: 'cover' }],
])('maps the placeholder %j', (placeholder, configuration) => {
  expect(imagePlaceholderFromZML(placeholder)).toEqual(configuration);
});

it('tells components and presentation behaviours apart', () => {
  expect(isComponent({ type: 'STACK' })).toBe(true);
  expect(isComponent({ type: 'FULL_SIZE' })).toBe(false);
  expect(isPresentationBehavior({ type: 'FULL_SIZE' })).toBe(true);
  expect(['BOTTOM_SHEET', 'FULL_SIZE', 'STACK'].map(isDismissableBehavior)).toEqual([
    true,
    false,
    undefined,
  ]);
});

describe('accessibility', () => {
  const onAction = jest.fn();
  const perform = (props: ReturnType<typeof accessibilityPropsFromZML>, actionName: string) =>
    // biome-ignore lint/suspicious/noExplicitAny: only the name of the event is read
    props.onAccessibilityAction?.({ nativeEvent: { actionName } } as any);

  it('fires the action that matches the accessibility event', () => {
    const reload = { actionType: 'RELOAD' } as const;
    const props = accessibilityPropsFromZML(
      {
        accessible: true,
        accessibilityRole: 'button',
        hideFromAccessibility: true,
        accessibilityActions: [
          { name: 'silent', label: 'Nothing' },
          { name: 'reload', label: 'Load again', onAction: reload },
          // Android would crash on either of these.
          ...([{ name: 'bare', label: null }, { label: 'Nameless' }] as never[]),
        ],
      },
      true,
      onAction,
    );
    expect(props).toMatchObject({
      accessible: true,
      accessibilityRole: 'button',
      accessibilityElementsHidden: true,
      accessibilityActions: [
        { name: 'silent', label: 'Nothing' },
        { name: 'reload', label: 'Load again' },
        { name: 'bare', label: undefined },
      ],
    });
    perform(props, 'silent');
    perform(props, 'unknown');
    expect(onAction).not.toHaveBeenCalled();
    perform(props, 'reload');
    expect(onAction).toHaveBeenCalledWith(reload);
  });

  it.each([
    ['header', 'header'],
    ['tabbar', undefined],
    ['heading', undefined],
  ])('passes on known roles only: %s', (accessibilityRole, role) => {
    expect(accessibilityPropsFromZML({ accessibilityRole }).accessibilityRole).toBe(role);
  });

  it('sets accessible to false without a screen reader, and keeps empty props stable', () => {
    const [first, second] = [{ accessible: true }, { accessibilityActions: [] }].map((model) =>
      accessibilityPropsFromZML(model, false),
    );
    expect([first?.accessible, second?.accessible]).toEqual([false, false]);
    expect(first?.accessibilityActions).toBe(second?.accessibilityActions);
    expect(first?.onAccessibilityAction).toBe(second?.onAccessibilityAction);
  });
});

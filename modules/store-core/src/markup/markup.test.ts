import * as markup from '.';

type Enumeration = Record<string, string | number>;
const enumerations = Object.entries(markup) as [string, Enumeration][];

describe('markup enums', () => {
  it('are the only runtime exports', () => {
    expect(enumerations.map(([name]) => name).sort()).toEqual([
      'AvailabilityStatusType',
      'CartOperationType',
      'EventActionType',
      'FontStyle',
      'FontWeight',
      'HTTPMethod',
      'PagePresentationType',
      'PresentationalComponentType',
      'ReservedGlobalStateKeys',
      'TextType',
      'ZMLActionOpenMethod',
      'ZMLActionType',
      'ZMLComponentType',
      'ZMLFontWeight',
      'ZMLImageResizeMode',
      'ZMLPresentationBehaviorType',
      'ZMLTextAlignment',
      'ZMLTextButtonStyle',
      'ZMLUnavailabilityPresentationStyle',
    ]);
  });

  // Nearly every value is its key in UPPER_SNAKE_CASE, so a typo shows up as an exception.
  it('match the wire values', () => {
    const asWritten = (name: string) => name.replace(/(?<=[a-z])(?=[A-Z])/g, '_').toUpperCase();
    const odd = enumerations.flatMap(([name, members]) =>
      Object.entries(members)
        .filter(([member, value]) => value !== asWritten(member))
        .map(([member, value]) => `${name}.${member} ${value}`),
    );
    expect(new Set(odd)).toEqual(
      new Set([
        'HTTPMethod.Delete delete',
        'HTTPMethod.Get get',
        'HTTPMethod.Post post',
        'HTTPMethod.Put put',
        'ReservedGlobalStateKeys.CART cart',
        'ReservedGlobalStateKeys.USER user',
        'ReservedGlobalStateKeys.NETWORK network',
        'ReservedGlobalStateKeys.MARKET market',
        'ReservedGlobalStateKeys.DEVICE device',
        'TextType.SmallBoldHeaderText SMALL_BALD_HEADER_TEXT',
        'TextType.TinyBoldText TINY_BOLD',
        'FontWeight.Bold 700',
        'FontWeight.Medium 500',
        'FontWeight.Regular 400',
        'FontWeight.Semibold 600',
        'FontStyle.Italic italic',
        'FontStyle.Normal normal',
      ]),
    );
  });
});

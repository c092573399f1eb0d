/*
 * Checks the model without rendering anything: the conversion between stored details and form
 * answers, the section orders, and the texts for floors, the summary and the rows. The expected
 * strings are real translations, so rewording one of them fails a test here. The locale is shared
 * state that the floor test changes, which is why it is set again before each test.
 */
import { Locale, LocaleManager, TranslationProviderImpl } from 'lumtor-store-core';
import { SECTION_ORDER_FOR_APARTMENT, SECTION_ORDER_FOR_APARTMENT_DETAILS } from './constants';
import { formatAddressSpecificationDetails, getSectionCellData, localizeFloor } from './formatting';
import {
  formatFormDataToAddressSpecification,
  parseAddressSpecificationToFormData,
} from './formData';
import { type BuildingSpecification, AddressSpecificationSectionName as Section } from './types';

/**
 * Taken once for all tests. The floor test relies on it following a later change of locale.
 */
const l10n = TranslationProviderImpl.getInstance().translate;

/**
 * A flat without codes unless the argument says otherwise. The argument is spread last, so it can
 * replace the building type too.
 */
const stored = (building: Partial<BuildingSpecification>) => ({
  addressId: 'a1',
  deliveryInstruction: 'Ring twice',
  addressSpecification: { buildingType: 'APARTMENT', accessCodes: [], ...building },
});

beforeEach(() => LocaleManager.getInstance().setLocale(Locale.en_US));

test('a round trip through the form keeps the details, and drops empty and duplicate ones', () => {
  // Floor 0 must survive although it is falsy, and the unknown type GARAGE must pass through. The
  // empty intercom and the empty front door code disappear. Of the two gate codes the later one,
  // 3, wins but keeps the first one's place ahead of GARAGE. The unanswered elevator comes back as
  // false.
  const before = stored({
    floor: 0,
    intercom: '',
    accessCodes: [
      { type: 'GATE', code: '1' },
      { type: 'FIRST_DOOR', code: '' },
      { type: 'GARAGE', code: '2' },
      { type: 'GATE', code: '3' },
    ],
  });
  expect(
    formatFormDataToAddressSpecification(parseAddressSpecificationToFormData(before), before),
  ).toEqual(
    stored({
      floor: 0,
      elevator: false,
      accessCodes: [
        { type: 'GATE', code: '3' },
        { type: 'GARAGE', code: '2' },
      ],
    }),
  );
});

test.each([
  // The floor or the building features ask for the elevator.
  ['the form', SECTION_ORDER_FOR_APARTMENT, [Section.Elevator]],
  ['the details', SECTION_ORDER_FOR_APARTMENT_DETAILS, [Section.BuildingFeatures]],
])('every section has its place in %s', (_where, order, exceptions) => {
  // Sorting both sides ignores the order itself, but a section that is missing or listed twice
  // fails the test.
  expect([...order, ...exceptions].sort()).toEqual(Object.values(Section).sort());
});

// 11 and 13 end in "th" despite their last digit, while 22 goes back to "nd". For floors below
// ground, German and French use a word where English and Dutch keep the minus.
test.each([
  [
    Locale.en_US,
    [1, 2, 3, 11, 13, 22, -2],
    ['1st floor', '2nd floor', '3rd floor', '11th floor', '13th floor', '22nd floor', '-2nd floor'],
  ],
  [Locale.nl_NL, [3, -2], ['3e verdieping', 'Verdieping -2']],
  [Locale.de_DE, [3, -2], ['3. Etage', '2. Untergeschoss']],
  [Locale.fr_FR, [1, 21, -1, -2], ['1er étage', '21e étage', '1er sous-sol', '2e sous-sol']],
])('floors in %s', (locale, floors, texts) => {
  LocaleManager.getInstance().setLocale(locale);
  expect(floors.map((floor) => localizeFloor(floor, l10n))).toEqual(texts);
});

// Each case changes the default flat. The empty house gives '', the one case that expects the
// title instead of a value.
test.each<[string, Partial<BuildingSpecification>, string]>([
  ['an empty flat', {}, 'Lift: No'],
  ['an empty house', { buildingType: 'HOUSE' }, ''],
  ['the ground floor', { floor: 0, apartmentNumber: '1B', elevator: true }, '1B\nLift: Yes'],
  [
    'a house',
    {
      buildingType: 'HOUSE',
      accessCodes: [{ type: 'HOUSE', code: '12' }],
      frontDoorGuidance: ' Back ',
    },
    'Access code: 12\nBack',
  ],
  [
    'a flat with codes',
    {
      buildingIdentifier: 'Mill',
      floor: 2,
      intercom: 'Visser',
      accessCodes: [
        { type: 'SECOND_DOOR', code: '2' },
        { type: 'ELEVATOR', code: '3' },
        { type: 'GATE', code: '1' },
      ],
    },
    'Mill - 2nd floor\nGate: 1\nSecond door: 2\nIntercom: Visser\nLift: 3',
  ],
])('the summary text of %s', (_name, building, value) => {
  expect(formatAddressSpecificationDetails(l10n, stored(building))).toMatchObject({
    value,
    title: value ? undefined : 'Address details',
  });
});

// The guidance is absent from the value and still returned in its own field.
test('the guidance can be kept out of the summary text', () => {
  expect(
    formatAddressSpecificationDetails(l10n, stored({ frontDoorGuidance: 'Back' }), true),
  ).toMatchObject({ value: 'Lift: No', frontDoorGuidance: 'Back' });
});

// The two access code rows show the difference between a shown code and an elevator code, which
// gives '' and not the prompt. The unknown type BOAT is treated like a missing one.
test.each<[Section, Partial<BuildingSpecification>, string | undefined]>([
  [Section.FloorNumber, { floor: 0 }, 'Ground floor'],
  [Section.FloorNumber, {}, 'Add your floor'],
  [Section.AccessCode, { accessCodes: [{ type: 'HOUSE', code: '12' }] }, '12'],
  [Section.AccessCode, { accessCodes: [{ type: 'ELEVATOR', code: '12' }] }, ''],
  [Section.BuildingName, { buildingIdentifier: '' }, 'Add the building name'],
  [Section.BuildingType, { buildingType: 'BOAT' }, 'Add the type of building'],
  [Section.BuildingFeatures, {}, undefined],
])('the %s row for %j', (section, building, value) => {
  // The `?.` is for the building features, which have no row, so the function returns undefined.
  expect(getSectionCellData(section, l10n, stored(building).addressSpecification)?.value).toBe(
    value,
  );
});

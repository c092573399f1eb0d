/*
 * Runs the connected screens against a real store, with the real reducer, epics and repository,
 * and a test service that records what is posted. The tests press and type as a user would, then
 * compare the request bodies, the store state and the callbacks. Most of them guard one rule:
 * every save sends the whole record, so details that were not edited must be sent back unchanged.
 * Slow, lost and refused requests check that rule across several visits to the form.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createAppStore, hapticUtils, isLoading, MiniAppRoot } from 'lumtor-store-app-kit';
import { LumtorError, RepositoryProviderImpl } from 'lumtor-store-core';
import { setUpTestService } from 'lumtor-store-testing';
import {
  type AddressSpecification,
  AddressSpecificationDetailsScreenContainer,
  AddressSpecificationFormScreenContainer,
  addressSpecificationFormEpics,
  addressSpecificationFormSlice,
  AddressSpecificationSectionName as Section,
} from '..';

/**
 * Shared by all tests. An outcome set with `misbehave` is expected to affect one request, as later
 * saves in the same test succeed.
 */
const service = setUpTestService({ signedInAs: 'noor@example.com' });

const { actions, reducer } = addressSpecificationFormSlice;

const ADDRESS_ID = '1018GX-12A';
const user = {
  id: 'noor',
  lastname: 'Visser',
  featureToggles: [],
  address: { id: ADDRESS_ID, street: 'Tulpstraat', houseNumber: 12 },
};
const allFields = [
  'building_type',
  'building_identifier',
  'floor',
  'apartment_number',
  'access_codes',
  'intercom',
  'elevator',
  'delivery_instruction',
];
/**
 * The address id differs from the user's on purpose: the posted bodies carry `ADDRESS_ID`, which
 * shows that the screen replaces the stored id.
 */
const flat: AddressSpecification = {
  addressId: 'an-earlier-address',
  deliveryInstruction: 'Ring twice',
  addressSpecification: {
    buildingType: 'APARTMENT',
    buildingIdentifier: 'Mill',
    floor: 3,
    apartmentNumber: '12A',
    accessCodes: [{ type: 'ELEVATOR', code: '2468' }],
    intercom: '12A',
    elevator: true,
  },
};
/**
 * The details of `flat` as they are posted. There is no guidance here; tests that save from the
 * summary add it as ''.
 */
const flatOnTheWire = {
  building_type: 'APARTMENT',
  building_identifier: 'Mill',
  floor: 3,
  apartment_number: '12A',
  access_codes: [{ type: 'ELEVATOR', code: '2468' }],
  intercom: '12A',
  elevator: true,
};

interface Options {
  stored?: AddressSpecification;
  fields?: string[];
  section?: Section;
}

/**
 * Just the toast and the profile event are mocks, since they lead out of this module.
 */
const setUp = ({ fields = allFields, stored }: Options) => {
  const onUserUpdate = jest.fn();
  const toastProvider = { show: jest.fn() };
  const store = createAppStore({
    reducer: combineReducers({ addressSpecificationForm: reducer }),
    epic: addressSpecificationFormEpics,
    dependencies: {
      profileEvents: { onUserUpdate },
      repositoryProvider: RepositoryProviderImpl.getInstance(),
      toastProvider,
    },
  });
  store.dispatch(actions.setAddressSpecificationEnabledFields(fields));
  // Without `stored` this is a successful fetch that found nothing, which is not the same as a
  // fetch that is still loading.
  store.dispatch(actions.fetchAddressSpecificationSuccess(stored));
  // Switched on so that a test can see a successful save switch it off.
  store.dispatch(actions.setShowOnCheckout(true));
  const state = () => store.getState().addressSpecificationForm;
  return { onUserUpdate, state, store, toastProvider };
};

/**
 * Passing an earlier `app` opens the form again on the same store, as a second visit. The `stored`
 * and `fields` options have no effect then, because `setUp` does not run.
 */
const openForm = async (options: Options = {}, app = setUp(options)) => {
  const callbacks = { onDismiss: jest.fn(), onSubmitSuccess: jest.fn() };
  render(
    <MiniAppRoot store={app.store}>
      <AddressSpecificationFormScreenContainer
        {...callbacks}
        editableSection={options.section}
        user={user}
      />
    </MiniAppRoot>,
  );
  // Lets effects and resolved promises finish before the first query.
  await act(async () => {});
  // Passes at once if nothing was submitted, so it also serves tests that expect no request.
  const settled = () =>
    waitFor(() => expect(isLoading(app.state().formSubmissionState)).toBe(false));
  // The service's list is read whole, so on a second visit it includes the bodies of the first.
  // Such tests pick theirs by position.
  const sent = async () => {
    await settled();
    return service.bodiesSentTo('address-specifications');
  };
  return { ...app, ...callbacks, sent, settled };
};

const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
const pressText = (text: string) => fireEvent.press(screen.getByText(text));
const type = (testID: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(testID), text);
/**
 * The event carries no value; the expected result follows from the state of the toggle.
 */
const toggle = (testID: string) => fireEvent(screen.getByTestId(testID), 'valueChange');
const save = () => fireEvent.press(screen.getByLabelText('Save'));
const activeTitle = () => screen.getByTestId('SectionCard.Title');
/**
 * The instruction is null when nothing was stored. Tests that start from `flat` pass "Ring twice",
 * which must come back although the form cannot edit it.
 */
const body = (building: object, instruction: string | null = null) => ({
  address_id: ADDRESS_ID,
  delivery_instruction: instruction,
  address_specification: building,
});

describe('the full form', () => {
  test('asks for a new flat section by section and posts it', async () => {
    const form = await openForm();
    expect(screen.queryByTestId('Generic.Action.Back')).not.toBeOnTheScreen();
    expect(screen.queryByTestId('SectionCard.InactiveTitle')).not.toBeOnTheScreen();

    press('BuildingTypeSection.ApartmentButton');
    pressText('Yes');
    // One character over the limit of 35 that the message names.
    type('BuildingNameSection.TextInput', 'x'.repeat(36));
    save();
    expect(screen.getByTestId('Generic.InputError.MaxLength')).toHaveTextContent(/35/);
    type('BuildingNameSection.TextInput', 'Mill');
    // The keyboard's submit key must move on just as the Save button does.
    fireEvent(screen.getByTestId('BuildingNameSection.TextInput'), 'submitEditing');

    save();
    expect(screen.getByTestId('Generic.InputError.Required')).toHaveTextContent(
      'Choose your floor',
    );
    press('FloorNumberSection.FloorButton.-2');
    save();
    pressText('No');
    toggle('BuildingFeaturesSection.Toggle.ACCESS_CODE');
    toggle('BuildingFeaturesSection.Toggle.ELEVATOR');
    save();
    // The intercom was not switched on among the features, so its section is not asked for.
    expect(screen.queryByTestId('IntercomSection.Card')).not.toBeOnTheScreen();

    press('AccessCodeSection.Apartment.Checkbox.ELEVATOR.Label');
    press('AccessCodeSection.Apartment.Checkbox.GATE.Label');
    save();
    // Two ticked codes without text give two errors. Unticking the elevator takes away its error
    // and its entry, and the gate code alone is posted.
    expect(screen.getAllByTestId('Generic.InputError.Required')).toHaveLength(2);
    press('AccessCodeSection.Apartment.Checkbox.ELEVATOR.Label');
    type('AccessCodeSection.Apartment.TextInput.GATE', '12#');
    save();

    // Going back must show the saved code again, not an empty field.
    press('Generic.Action.Back');
    expect(screen.getByTestId('AccessCodeSection.Apartment.TextInput.GATE')).toHaveDisplayValue(
      '12#',
    );
    pressText('Anything else the driver should know?');
    expect(screen.getByTestId('SummarySection.SectionTag.AccessCode')).toHaveTextContent(
      'Gate: 12#',
    );
    type('SummarySection.ExtraInstruction.TextInput', 'Round the back');
    save();

    // The elevator stays true although its code was unticked: the answer comes from the feature
    // toggle, not from the code.
    expect(await form.sent()).toEqual([
      body({
        building_type: 'APARTMENT',
        building_identifier: 'Mill',
        floor: -2,
        front_door_guidance: 'Round the back',
        access_codes: [{ type: 'GATE', code: '12#' }],
        elevator: true,
      }),
    ]);
    // The saved details also replace the fetched ones, so the details are current without another
    // fetch.
    expect(form.state()).toMatchObject({
      showOnCheckout: false,
      remoteDataState: { data: { addressId: ADDRESS_ID, addressSpecification: { floor: -2 } } },
    });
    expect(form.onUserUpdate).toHaveBeenCalledTimes(1);
    // The sheet reports success once it has closed, which is later than the response, hence the
    // wait. The answers are cleared by then.
    await waitFor(() => expect(form.onSubmitSuccess).toHaveBeenCalledTimes(1));
    expect(form.onDismiss).not.toHaveBeenCalled();
    expect(form.state().data).toEqual({});
  });

  test('offers Skip after a failed Save, and prefers a quick choice to typed text', async () => {
    const form = await openForm();
    press('BuildingTypeSection.HouseButton');
    expect(screen.queryByText('Lift')).not.toBeOnTheScreen();
    toggle('BuildingFeaturesSection.Toggle.ACCESS_CODE');
    toggle('BuildingFeaturesSection.Toggle.INTERCOM');
    save();

    // Skip is absent at first and appears after the second save fails on the empty access code.
    // Skipping posts an empty list of codes.
    expect(screen.queryByText('Skip')).not.toBeOnTheScreen();
    save();
    pressText('Skip');
    // 21 characters, one over the limit. The quick choice, the user's last name, then replaces the
    // rejected text.
    type('IntercomSection.TextInput', 'x'.repeat(21));
    save();
    expect(screen.getByTestId('Generic.InputError.MaxLength')).toHaveTextContent(/20/);
    pressText('Visser');
    save();
    save();

    expect(await form.sent()).toEqual([
      body({
        building_type: 'HOUSE',
        front_door_guidance: '',
        access_codes: [],
        intercom: 'Visser',
        elevator: false,
      }),
    ]);
  });

  test('starts at the first enabled section, and asks for a lone elevator with the floor', async () => {
    const form = await openForm({ fields: ['floor', 'elevator', 'unknown'] });
    // The ground floor does not ask for an elevator, floor 4 does. The field name "unknown" must
    // be ignored.
    press('FloorNumberSection.FloorButton.0');
    expect(screen.queryByTestId('FloorNumberSection.ElevatorToggle')).not.toBeOnTheScreen();
    press('FloorNumberSection.FloorButton.4');
    toggle('FloorNumberSection.ElevatorToggle');
    save();
    expect(screen.queryByTestId('SummarySection.ExtraInstruction.TextInput')).not.toBeOnTheScreen();
    save();

    // Sections that are not enabled leave no key in the body, apart from the guidance and the
    // codes, which are sent empty.
    expect(await form.sent()).toEqual([
      body({ floor: 4, front_door_guidance: '', access_codes: [], elevator: true }),
    ]);
    expect(form.state().showOnCheckout).toBe(false);
  });

  test('opens stored details on the summary, and drops the codes when their feature is switched off', async () => {
    const form = await openForm({ stored: flat });
    // The tags belong to the summary, so pressing one shows that the form opened there and not at
    // the first section.
    press('SummarySection.SectionTag.FloorNumber');
    expect(screen.getByTestId('FloorNumberSection.FloorButton.3.Selected')).toBeOnTheScreen();
    pressText("What's between the driver and your door?");
    toggle('BuildingFeaturesSection.Toggle.ACCESS_CODE.Checked');
    save();
    // The stored intercom text equals the apartment number, so that choice is ticked instead of
    // the text being typed in.
    expect(screen.getByRole('radio', { name: '12A' })).toBeChecked();
    save();
    save();

    // Switching the feature off empties the codes, yet the elevator answer and the instruction are
    // sent back as stored.
    expect(await form.sent()).toEqual([
      body({ ...flatOnTheWire, access_codes: [], front_door_guidance: '' }, 'Ring twice'),
    ]);
  });

  test('does not overwrite first details that were saved elsewhere while it was open', async () => {
    const form = await openForm();
    press('BuildingTypeSection.HouseButton');
    const addressSpecification = {
      accessCodes: [],
      buildingType: 'HOUSE',
      elevator: false,
      frontDoorGuidance: 'The green door',
    };
    const stored = { addressId: ADDRESS_ID, addressSpecification };
    // Nothing was stored when the form opened, so the screen takes these details as its initial
    // value while it is open. The save then carries their guidance rather than an empty one.
    act(() => void form.store.dispatch(actions.fetchAddressSpecificationSuccess(stored)));
    save();
    expect(await form.sent()).toMatchObject([
      { address_specification: { front_door_guidance: 'The green door' } },
    ]);
  });

  test('offers answers again whose save was lost, although the server has none', async () => {
    service.misbehave({ method: 'POST', path: 'address-specifications', outcome: 'drop' });
    const form = await openForm();
    press('BuildingTypeSection.HouseButton');
    save();
    type('SummarySection.ExtraInstruction.TextInput', 'The green door');
    save();
    await form.settled();
    // The refetch reports that nothing is stored. The text can therefore come back on the second
    // visit just from the submission that was never confirmed.
    act(() => void form.store.dispatch(actions.fetchAddressSpecificationSuccess(undefined)));
    screen.unmount();
    await openForm({}, form);
    expect(screen.getByDisplayValue('The green door')).toBeOnTheScreen();
  });

  test('stays on the section that is being edited when an earlier save completes', async () => {
    const form = await openForm({ stored: flat });
    press('SummarySection.SectionTag.BuildingName');
    type('BuildingNameSection.TextInput', 'Tower');
    // The copy has the same content but is a new object, as a real response would be. It must not
    // restart the form or replace the typed text.
    act(() => void form.store.dispatch(actions.fetchAddressSpecificationSuccess({ ...flat })));
    expect(screen.getByTestId('BuildingNameSection.TextInput')).toHaveDisplayValue('Tower');
  });
});

// Both ways of opening must behave alike, because a missing building type overrides the request
// for a single section.
test.each([undefined, Section.BuildingType])(
  'stored details without a building type ask for it first, and keep the rest (opened at %s)',
  async (section) => {
    const addressSpecification = { ...flat.addressSpecification, buildingType: undefined };
    const form = await openForm({ section, stored: { ...flat, addressSpecification } });
    // No type may look chosen, since none is stored.
    expect(screen.queryByRole('button', { selected: true })).not.toBeOnTheScreen();
    press('BuildingTypeSection.ApartmentButton');
    // Choosing a first type is not a change of type, so the stored name is kept instead of being
    // cleared.
    expect(screen.getByTestId('BuildingNameSection.TextInput')).toHaveDisplayValue('Mill');
    pressText('Anything else the driver should know?');
    save();
    expect(await form.sent()).toEqual([
      body({ ...flatOnTheWire, front_door_guidance: '' }, 'Ring twice'),
    ]);
  },
);

describe('one section alone', () => {
  // Returns a function, so that it can stand in the table below and be run more than once.
  const saveText = (testID: string, text: string) => () => {
    type(testID, text);
    save();
  };

  // The last column holds the keys that differ from `flatOnTheWire`. Pressing the type that is
  // already chosen posts the record unchanged, and a cleared name is sent as '' rather than left
  // out.
  test.each<[Section, () => void, object]>([
    [Section.BuildingType, () => pressText('Flat'), {}],
    [
      Section.BuildingName,
      saveText('BuildingNameSection.TextInput', ''),
      { building_identifier: '' },
    ],
    [
      Section.FloorNumber,
      () => {
        pressText('0');
        save();
      },
      { floor: 0 },
    ],
    [
      Section.ApartmentNumber,
      saveText('ApartmentNumberSection.TextInput', '7'),
      { apartment_number: '7' },
    ],
    [Section.Elevator, () => pressText('No'), { elevator: false }],
    [
      Section.AccessCode,
      saveText('AccessCodeSection.Apartment.TextInput.ELEVATOR', ''),
      { access_codes: [] },
    ],
    [Section.Intercom, saveText('IntercomSection.TextInput', 'Top bell'), { intercom: 'Top bell' }],
    [
      Section.Summary,
      saveText('SummarySection.ExtraInstruction.TextInput', 'Hi'),
      { front_door_guidance: 'Hi' },
    ],
  ])(
    '%s posts the whole record once, however often it is pressed',
    async (section, edit, change) => {
      const form = await openForm({ section, stored: flat });
      expect(screen.queryByText('Address details')).not.toBeOnTheScreen();
      // Counts the calls to the repository itself, next to the bodies that reached the service.
      const post = jest.spyOn(
        RepositoryProviderImpl.getInstance().userRepository,
        'updateAddressSpecification',
      );
      // The second edit comes before anything is awaited, so it falls in the time of the first
      // request and must not send another.
      edit();
      edit();

      expect(await form.sent()).toEqual([body({ ...flatOnTheWire, ...change }, 'Ring twice')]);
      expect(post).toHaveBeenCalledTimes(1);
      // The repository belongs to a singleton, so a spy left in place would carry over to later
      // tests.
      post.mockRestore();
    },
  );

  test('keeps the change that an earlier visit is still saving, and drops a refused one', async () => {
    const path = 'address-specifications';
    // The service receives this request but does not answer, so the first change stays unconfirmed
    // while the later visits run.
    service.misbehave({ method: 'POST', path, outcome: 'silence' });
    const first = await openForm({ section: Section.BuildingName, stored: flat });
    saveText('BuildingNameSection.TextInput', 'Tower')();
    // Waits for the body to arrive, because the submission itself does not finish here.
    await waitFor(() => expect(service.bodiesSentTo(path)).toHaveLength(1));
    screen.unmount();

    service.misbehave({ method: 'POST', path, outcome: 'error', status: 409, code: 'CONFLICT' });
    const second = await openForm({ section: Section.ApartmentNumber }, first);
    saveText('ApartmentNumberSection.TextInput', '7')();
    await second.settled();
    expect(second.toastProvider.show).toHaveBeenCalledTimes(1);
    screen.unmount();

    const third = await openForm({ section: Section.Intercom }, first);
    saveText('IntercomSection.TextInput', 'Top bell')();
    // Skips the first visit's body. The second carries the new name along with apartment 7. After
    // its refusal the third still has the name "Tower" but is back at apartment 12A, so the
    // refused change is not sent again.
    expect((await third.sent()).slice(1)).toEqual([
      body({ ...flatOnTheWire, apartment_number: '7', building_identifier: 'Tower' }, 'Ring twice'),
      body({ ...flatOnTheWire, building_identifier: 'Tower', intercom: 'Top bell' }, 'Ring twice'),
    ]);
  });

  test('a confirmed change of the building type clears the answers and opens the full form', async () => {
    const form = await openForm({ section: Section.BuildingType, stored: flat });
    pressText('House');
    // Declining the question leaves the answers alone: the floor is still 3.
    fireEvent.press(await screen.findByText('No'));
    expect(form.state().data.FloorNumber).toEqual({ value: 3 });

    pressText('House');
    fireEvent.press(await screen.findByText('Yes'));
    // After the confirmation just the new type remains, and the form moves on to the building
    // features, as a house has no floor to ask for. Nothing has been posted yet.
    expect(form.state().data).toEqual({ BuildingType: { value: 'HOUSE' } });
    expect(activeTitle()).toHaveTextContent(/between the driver/);
    expect(await form.sent()).toEqual([]);
  });

  test('a rejected or failed request keeps the input for another try', async () => {
    const haptic = jest.spyOn(hapticUtils, 'trigger').mockImplementation();
    const form = await openForm({ section: Section.AccessCode, stored: flat });
    const input = 'AccessCodeSection.Apartment.TextInput.ELEVATOR';

    // A single space gets past the required check of the form, but the submission ends as invalid
    // data. That gives no toast, unlike the lost request below.
    saveText(input, ' ')();
    await form.settled();
    expect(form.state().formSubmissionState).toMatchObject({ data: { code: 'INVALID_DATA' } });
    expect(form.toastProvider.show).not.toHaveBeenCalled();

    // Here the change is lost along with the response, so the next save has to deliver it.
    service.misbehave({
      method: 'POST',
      path: 'address-specifications',
      outcome: 'drop',
      takesEffect: false,
    });
    saveText(input, '99')();
    await form.settled();
    expect(form.toastProvider.show.mock.calls).toEqual([[LumtorError.generic.getMessage()]]);

    // Saves without typing again, so the posted 99 proves that the input was kept.
    save();
    expect((await form.sent()).at(-1)).toMatchObject({
      address_specification: { access_codes: [{ code: '99' }] },
    });
    // The calls of the whole test are compared, so an extra haptic would fail it too. The wait is
    // for the one that follows the last response.
    await waitFor(() =>
      expect(haptic.mock.calls).toEqual([['notificationError'], ['notificationSuccess']]),
    );
    haptic.mockRestore();
  });

  test('the late response to an earlier sheet keeps this one open, and both edits are kept', async () => {
    const form = await openForm({ section: Section.BuildingName, stored: flat });
    type('BuildingNameSection.TextInput', 'Tower');
    act(() => {
      // Dispatched directly, this plays the part of a save from another sheet. It did not come
      // from this sheet's own Save, so its success must not close the sheet.
      const addressSpecification = { ...flat.addressSpecification, floor: 7 };
      form.store.dispatch(
        actions.submitAddressSpecification({
          ...flat,
          addressId: ADDRESS_ID,
          addressSpecification,
        }),
      );
    });
    await form.settled();
    save();
    // Index 1 is this sheet's own save; index 0 is the earlier one. Floor 7 must be in it next to
    // the typed name, or the earlier edit would be undone.
    expect((await form.sent())[1]).toMatchObject({
      address_specification: { building_identifier: 'Tower', floor: 7 },
    });
  });
});

describe('the details screen', () => {
  const openDetails = async (options: Options) => {
    const app = setUp(options);
    const onSectionPress = jest.fn();
    render(
      <MiniAppRoot store={app.store}>
        <AddressSpecificationDetailsScreenContainer onSectionPress={onSectionPress} user={user} />
      </MiniAppRoot>,
    );
    await act(async () => {});
    return { ...app, onSectionPress };
  };

  test('lists the enabled details, each of which opens its section', async () => {
    // Two enabled fields give two rows, and each row is one button.
    const { onSectionPress } = await openDetails({ fields: ['floor', 'elevator'], stored: flat });
    expect(screen.getAllByRole('button')).toHaveLength(2);
    pressText('3rd floor');
    expect(onSectionPress).toHaveBeenCalledWith(user, Section.FloorNumber);
  });

  test('opens the full form when nothing is stored, and offers a retry after a failed fetch', async () => {
    const { onSectionPress, state, store } = await openDetails({});
    pressText('Add the type of building');
    // The pressed section is not passed on, because without stored details the form has to start
    // from the beginning.
    expect(onSectionPress).toHaveBeenCalledWith(user, undefined);

    // The failure replaces the loaded list with the retry view, and pressing it sets the state
    // back to loading.
    act(() => void store.dispatch(actions.fetchAddressSpecificationFailure()));
    pressText('Try again');
    expect(isLoading(state().remoteDataState)).toBe(true);
  });
});

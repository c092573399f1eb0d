/*
 * Checks that a payment method form does not react to the outcome of a request from an earlier
 * visit. Each case saves, leaves the form while the outcome is held back, opens and fills the form
 * again, and then lets the old outcome through. No error may appear, and a second save must still
 * work.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { findId, pressText } from 'lumtor-store-testing';
import { delayWhen, dematerialize, materialize, Subject } from 'rxjs';
import { AppRepositoryProviderImpl } from '../AppRepositoryProviderImpl';
import {
  addMethod,
  OPTIONS,
  save,
  setUpWalletTests,
  typeCard,
} from '../wallet/testing/walletHarness';

const { openSettings, service } = setUpWalletTests();

/** Keeps the outcome of the next new option from the app until the returned function is called. */
const holdCreation = () => {
  const repository = AppRepositoryProviderImpl.getInstance().paymentProfileRepository;
  // Bound before the spy takes the method's place, so the replacement can still run the real
  // request.
  const create = repository.createNewPaymentOption.bind(repository);
  const arrived = new Subject<void>();
  const released = new Subject<void>();
  const hasArrived = new Promise<void>((resolve) => arrived.subscribe(resolve));
  // An error would pass delayWhen without delay. Materialize turns errors and completion into
  // ordinary values, so failures are held as well, and dematerialize turns them back afterwards.
  jest.spyOn(repository, 'createNewPaymentOption').mockImplementationOnce((option) =>
    create(option).pipe(
      materialize(),
      delayWhen(() => {
        arrived.next();
        return released;
      }),
      dematerialize(),
    ),
  );
  // A Subject does not replay, so a release sent before the outcome has arrived would be lost and
  // the request would hang. Hence the wait.
  return async () => {
    await hasArrived;
    await act(async () => released.next());
  };
};

const typeAccount = async () => {
  fireEvent.changeText(await findId('DirectDebitFormScreen.IBAN'), 'NL91ABNA0417164300');
  fireEvent.press(screen.getByRole('checkbox'));
};

describe('a form that was left while it was saving, and opened anew, ignores', () => {
  test.each([
    ['CARD', 'a success', () => typeCard('5555555555554444')],
    ['CARD', 'a denial', () => typeCard('4000000000000028')],
    ['DIRECT_DEBIT', 'a success', typeAccount],
    ['DIRECT_DEBIT', 'a failure', typeAccount],
    ['IDEAL', 'a success', () => pressText('Polderbank')],
    ['IDEAL', 'a failure', () => pressText('Polderbank')],
    ['MAESTRO', 'a success', () => pressText('Molen Spaarbank')],
  ])('%s: %s', async (method, outcome, fill) => {
    await openSettings(method);
    await fill();
    // The service is told to fail before Save is pressed, and the failure is used up by the first
    // request, so the second can succeed.
    if (outcome === 'a failure') {
      service.misbehave({ method: 'POST', path: OPTIONS, outcome: 'error' });
    }
    const release = holdCreation();
    save();
    fireEvent.press(screen.getByLabelText('Back'));
    await screen.findByText('Add payment method');
    await addMethod(method);
    await fill();
    await release();

    expect(screen.queryByText('Oops...')).not.toBeOnTheScreen();
    expect(screen.queryByTestId(/PaymentMethodCard\.Invalid/)).not.toBeOnTheScreen();
    // The form still works.
    const second = holdCreation();
    save();
    await second();
    // The denied card is typed on both visits, so its second save is denied again and the form
    // stays open.
    if (outcome !== 'a denial') await screen.findByText('Add payment method');
  });
});

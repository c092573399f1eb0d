import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { mountRoot, scriptHost, setUpTestService } from 'lumtor-store-testing';
import { BackHandler } from 'react-native';
import '..';

export const genericError = 'Oops, something went wrong here. Please try again.';

/** Call it at the top of a suite. */
export const setUpDeliveryFlows = () => {
  const service = setUpTestService({ signedInAs: 'noor@example.com' });
  const host = scriptHost('deliveryapi');

  let backHandlers: (() => unknown)[] = [];
  beforeEach(() => {
    jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_name, listener) => {
      const handler = listener as () => unknown;
      backHandlers.unshift(handler);
      return {
        remove() {
          backHandlers = backHandlers.filter((other) => other !== handler);
        },
      };
    });
  });

  return {
    host,
    service,
    /** Returns whether a screen consumed the press. */
    pressBack: () => {
      let isConsumed = false;
      act(() => {
        isConsumed = backHandlers.some((handler) => handler());
      });
      return isConsumed;
    },
    sent: (path: string) => service.bodiesSentTo(path),
    expectDismissal: (resultData?: object) =>
      waitFor(() =>
        expect(host.received('onDismiss')).toEqual([
          { viewId: 'view-1', state: 'DELIVERY_FEEDBACK', resultData },
        ]),
      ),
  };
};

export const launch = (properties: object) =>
  mountRoot('VezoveZezudDeliveryMiniApp', {
    deliveryId: 'yesterday',
    state: 'DELIVERY_FEEDBACK',
    viewId: 'view-1',
    ...properties,
  });

// Covered screens are hidden from these queries.

export const pressLabel = async (label: string) =>
  fireEvent.press(await screen.findByLabelText(label));

export const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

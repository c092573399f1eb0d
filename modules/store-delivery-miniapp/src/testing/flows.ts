/*
 * Drives the mini app as a user would: `setUpDeliveryFlows` prepares the test service, the host
 * and the back button, `launch` mounts the root, and the other helpers press and type by
 * accessibility label. The package index is imported for its side effects alone.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { mountRoot, scriptHost, setUpBackButton, setUpTestService } from 'lumtor-store-testing';
import '..';

export const genericError = 'Oops, something went wrong here. Please try again.';

/** Call it at the top of a suite. */
export const setUpDeliveryFlows = () => {
  const service = setUpTestService({ signedInAs: 'noor@example.com' });
  const host = scriptHost('deliveryapi');

  return {
    host,
    service,
    pressBack: setUpBackButton(),
    sent: (path: string) => service.bodiesSentTo(path),
    expectDismissal: (resultData?: object) =>
      waitFor(() =>
        expect(host.received('onDismiss')).toEqual([
          { viewId: 'view-1', state: 'DELIVERY_FEEDBACK', resultData },
        ]),
      ),
  };
};

/**
 * `viewId` and `state` repeat what `expectDismissal` compares with; `properties` comes last and
 * can override them.
 */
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

import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { FullScreenOverlay } from 'lumtor-store-app-kit';
import { LumtorError } from 'lumtor-store-core';
import { type ScriptedHost, scriptHost, setUpTestService } from 'lumtor-store-testing';
import { useEffect, useState } from 'react';
import { App } from '../App';

export const expectGone = (testID: string) =>
  waitFor(() => expect(screen.queryAllByTestId(testID)).toHaveLength(0));

export const expectGenericToast = () => screen.findByText(LumtorError.generic.getMessage());

/** Mounts the overlay root on request, as a host does. */
const Phone = ({ launch, navigationHost }: { launch: object; navigationHost: ScriptedHost }) => {
  const [hasOverlay, setHasOverlay] = useState(false);
  useEffect(() => {
    navigationHost.respond('navigate', () => act(() => setHasOverlay(true)));
    navigationHost.respond('back', () => act(() => setHasOverlay(false)));
  }, [navigationHost]);
  return (
    <>
      <App {...launch} />
      {hasOverlay && <FullScreenOverlay />}
    </>
  );
};

/** Runs the service with Noor signed in, and plays the host. */
export const setUpProfile = () => {
  const service = setUpTestService({ signedInAs: 'noor@example.com' });
  const host = scriptHost('profileapi');
  const navigationHost = scriptHost('navigationapi');
  beforeEach(() => AsyncStorage.clear());

  const mount = (launch: object) => {
    return render(<Phone launch={launch} navigationHost={navigationHost} />);
  };

  return {
    service,
    host,
    navigationHost,
    mount,

    openMenu: async (initData?: object) => {
      const root = mount({ state: 'START', initData });
      await screen.findByTestId('UserMenu.Overview.FAQButton', { includeHiddenElements: true });
      return root;
    },

    openMyProfile: async (profileMode?: string) => {
      mount({ state: 'MY_PROFILE', initData: { state: 'START', initData: { profileMode } } });
      await screen.findByText(/@example\.com/);
    },

    /** The bodies of the requests to a route, such as 'POST user'. */
    sent: (route: string) =>
      service
        .received()
        .filter(({ method, path }) => `${method} ${path}` === route)
        .map(({ body }) => body),

    expectEvents: (name: string, payloads: unknown[] = [null]) =>
      waitFor(() => expect(host.received(name)).toEqual(payloads)),
  };
};

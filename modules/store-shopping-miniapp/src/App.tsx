import { MiniAppRoot } from 'lumtor-store-app-kit';
import { ShoppingApi, ShoppingBridge } from 'lumtor-store-basket';
import { parseOrThrow } from 'lumtor-store-core';
import { LumtorPageApp, useZMLActions } from 'lumtor-store-page-platform';
import { useState } from 'react';
import { LaunchProperties } from './launchProperties';
import { shoppingStore } from './store';

/** Connects a page to the host. It renders inside the error boundary, since parsing can throw. */
const LumtorPageAppWrapper = ({ launchProperties }: { launchProperties: object }) => {
  const properties = parseOrThrow(LaunchProperties, launchProperties, 'launch properties');
  const { viewId } = properties;
  const [bridge] = useState(() => new ShoppingBridge());
  const zmlActionDependencies = useZMLActions(bridge);
  const events = ShoppingApi.events();

  return (
    <LumtorPageApp
      {...properties}
      onPageDismiss={() => events.emitOnPageDismiss(viewId)}
      onScrollDirectionChange={(direction) =>
        events.emitOnPageScrollDirectionChange(viewId, direction)
      }
      usePageIsFocusedDependencies={events}
      zmlActionDependencies={zmlActionDependencies}
    />
  );
};

export const App = (props: { state?: unknown }) =>
  props.state === 'LUMTOR_PAGE' ? (
    <MiniAppRoot resetKey={props} store={shoppingStore} withToasts>
      <LumtorPageAppWrapper launchProperties={props} />
    </MiniAppRoot>
  ) : null;

App.displayName = 'VezoveZezudShoppingMiniApp';

import { MiniAppRoot, useRootVisibility } from 'lumtor-store-app-kit';
import { ShoppingApi } from 'lumtor-store-basket';
import { parseOrThrow } from 'lumtor-store-core';
import { LumtorPageApp, useShoppingHost } from 'lumtor-store-page-platform';
import { LaunchProperties } from './launchProperties';
import { shoppingStore } from './store';

/** Connects a page to the host. It renders inside the error boundary, since parsing can throw. */
const LumtorPageAppWrapper = ({ launchProperties }: { launchProperties: object }) => {
  const properties = parseOrThrow(LaunchProperties, launchProperties, 'launch properties');
  const hostProps = useShoppingHost(properties.viewId);
  const { addOnPageAppearEventListener, addOnPageDisappearEventListener } = ShoppingApi.events();
  useRootVisibility(
    properties.viewId,
    addOnPageAppearEventListener,
    addOnPageDisappearEventListener,
  );
  return <LumtorPageApp {...properties} {...hostProps} />;
};

export const App = (props: { state?: unknown }) =>
  props.state === 'LUMTOR_PAGE' ? (
    <MiniAppRoot resetKey={props} store={shoppingStore} withToasts>
      <LumtorPageAppWrapper launchProperties={props} />
    </MiniAppRoot>
  ) : null;

App.displayName = 'VezoveZezudShoppingMiniApp';

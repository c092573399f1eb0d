import { AnalyticsHelper, MiniAppRoot, TabContext, useAppStore } from 'lumtor-store-app-kit';
import { useLayoutEffect, useState } from 'react';
import { parseAppInput } from './launchProperties';
import { AppNavigator } from './navigation/AppNavigator';
import { configureAppStore } from './store';

/** Reads its launch properties once. For another launch, the host mounts a new root. */
export const App = (props: object) => {
  const [appInput] = useState(() => parseAppInput(props));
  const store = useAppStore(configureAppStore);
  useLayoutEffect(() => AnalyticsHelper.getInstance().setTabContext(TabContext.Basket), []);

  return (
    <MiniAppRoot store={store} withDialogs withToasts>
      <AppNavigator appInput={appInput} />
    </MiniAppRoot>
  );
};

import { isRegistered, knownRoots, RootView } from '../roots';
import type { Settings } from '../settings';
import { EmptyPage } from './EmptyPage';
import { tabs } from './tabs';

interface TabViewProps {
  tab: string;
  settings: Settings;
}

export const TabView = ({ tab, settings }: TabViewProps) => {
  const name = tabs.find(({ id }) => id === tab)?.roots.find(isRegistered);
  if (!name) {
    return (
      <EmptyPage title="Not installed yet">
        This part of the app is a mini-app of its own. It opens here as soon as the build holds it.
      </EmptyPage>
    );
  }
  const known = knownRoots(settings).find((root) => root.name === name);
  return <RootView name={name} properties={{ viewId: tab, ...known?.properties }} />;
};

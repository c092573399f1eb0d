import { isRegistered, knownRoots, RootView } from '../roots';
import type { Settings } from '../settings';
import { tabs } from './tabs';

interface TabViewProps {
  tab: string;
  settings: Settings;
}

export const TabView = ({ tab, settings }: TabViewProps) => {
  const roots = tabs.find(({ id }) => id === tab)?.roots ?? [];
  const name = roots.find(isRegistered) ?? tab;
  const known = knownRoots(settings).find((root) => root.name === name);
  return <RootView name={name} properties={{ ...known?.properties, viewId: tab }} />;
};

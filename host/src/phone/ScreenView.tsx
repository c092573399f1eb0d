import { isRegistered, RootView } from '../roots';
import type { Screen } from '../screens';
import { HostPageView } from './HostPageView';

interface ScreenViewProps {
  screen: Screen;
  onBack: () => void;
}

const notInstalled = (name: string) => ({
  title: 'Not installed yet',
  about: 'This build of the app does not hold that mini-app. It opens here once it does.',
  details: [['Mini-app', name] as const],
});

export const ScreenView = ({ screen, onBack }: ScreenViewProps) => {
  if (screen.kind === 'page') return <HostPageView page={screen.page} onBack={onBack} />;
  if (isRegistered(screen.name)) {
    return <RootView name={screen.name} properties={screen.properties} />;
  }
  return <HostPageView page={notInstalled(screen.name)} onBack={onBack} />;
};

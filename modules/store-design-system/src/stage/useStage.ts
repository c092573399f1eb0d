import { useSyncExternalStore } from 'react';
import type { Stage } from './Stage';

/** What the given view has to draw. */
export const useStage = <Shown, View extends object>(
  stage: Stage<Shown, View>,
  view: View,
): Shown | undefined =>
  useSyncExternalStore(stage.subscribe, () => (stage.view === view ? stage.shown : undefined));

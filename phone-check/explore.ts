import { isTouchable, performGesture, press, scroll, typeText } from './input';
import type { NativeView } from './runtime/NativeView';
import type { Phone } from './runtime/Phone';

export interface Interaction {
  verb: 'dragging' | 'scrolling' | 'typing into' | 'pressing';
  view: NativeView;
  /** Distinguishes several gestures of one view. */
  variant?: string;
  perform(): Promise<void>;
}

const findInteractions = (phone: Phone): Interaction[] => {
  const { views } = phone.fabric;
  const reachable = views.findLast((view) => view.isModal)?.descendants ?? views;
  return reachable.flatMap((view) => {
    const found: Interaction[] = [];
    const isScrollView = /ScrollView$/.test(view.type);
    if (isScrollView) found.push({ verb: 'scrolling', view, perform: () => scroll(phone, view) });
    for (const gesture of phone.gestureHandler.gesturesOf(view)) {
      if (gesture.config.enabled === false) continue;
      const perform = () => performGesture(phone, view, gesture);
      found.push({ verb: 'dragging', view, variant: gesture.type, perform });
    }
    if (view.isTextInput) {
      found.push({ verb: 'typing into', view, perform: () => typeText(phone, view) });
    } else if (!isScrollView && view.elementProps.onResponderRelease) {
      found.push({ verb: 'pressing', view, perform: () => press(phone, view) });
    }
    return found.length > 0 && isTouchable(view) ? found : [];
  });
};

/** The components around a view: the same for all rows of a list. */
const componentPath = (view: NativeView) => {
  const names: string[] = [];
  for (let fiber = view.instanceHandle; fiber; fiber = fiber.return) {
    if (fiber.type?.name) names.push(fiber.type.name);
  }
  return names.join();
};

const leavesScreen = (view: NativeView) => /\b(back|cancel|close|dismiss)/i.test(String(view));

/**
 * Yields what to do next on the current screen, until everything has been tried. Controls of a
 * kind that has not been tried come first; within those, presses come after what cannot navigate.
 */
export function* explore(phone: Phone): Generator<Interaction> {
  const tried = new Set<string>();
  const triesByKind = new Map<string, number>();
  for (;;) {
    const candidates = findInteractions(phone).flatMap((interaction) => {
      const { verb, view, variant } = interaction;
      const kind = [verb, variant, componentPath(view)].join();
      // Without digits, so that a stepper is not a new control for each quantity.
      const id = `${kind} ${String(view).replace(/\d+/g, '')}`;
      const pressRank = leavesScreen(view) ? 2.5 : 0.5;
      const rank = (triesByKind.get(kind) ?? 0) + (verb === 'pressing' ? pressRank : 0);
      return tried.has(id) ? [] : [{ interaction, kind, id, rank }];
    });
    const [next] = candidates.sort((a, b) => a.rank - b.rank);
    if (!next) return;
    tried.add(next.id);
    triesByKind.set(next.kind, (triesByKind.get(next.kind) ?? 0) + 1);
    yield next.interaction;
  }
}

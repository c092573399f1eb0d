import type { Platform } from '../runtime/device';
import type { NativeView } from '../runtime/NativeView';
import type { Phone } from '../runtime/Phone';

const isHiddenAlone = ({ props }: NativeView, platform: Platform): boolean =>
  props.display === 'none' ||
  props.opacity === 0 ||
  (platform === 'ios'
    ? props.accessibilityElementsHidden === true
    : props.importantForAccessibility === 'no-hide-descendants');

/** Whether VoiceOver or TalkBack stops at the view, if nothing hides it. */
const isStop = ({ props }: NativeView, platform: Platform): boolean =>
  props.accessible === true || (platform === 'android' && props.focusable === true);

/** Links inside a text belong to the text, and scroll views respond to touches of their own. */
const isPressable = ({ elementProps, isTextInput, type }: NativeView): boolean =>
  Boolean(elementProps.onResponderRelease || elementProps.onClick) &&
  !isTextInput &&
  !/ScrollView|Switch|VirtualText/.test(type);

/** The label, or else what the platform puts together from the texts inside. */
const getName = (view: NativeView, platform: Platform): string => {
  const { accessibilityLabel } = view.props;
  if (accessibilityLabel || view.type === 'RCTText') return accessibilityLabel || view.text;
  return view.children
    .filter((child) => !isHiddenAlone(child, platform))
    .filter((child) => platform === 'ios' || !isStop(child, platform))
    .map((child) => getName(child, platform))
    .join('');
};

/** What can be pressed in the top window, and is not hidden from screen readers. */
const findPressables = ({ fabric, platform }: Phone): NativeView[] =>
  (fabric.views.findLast((view) => view.isModal)?.descendants ?? fabric.views)
    .filter(isPressable)
    .filter((view) => ![view, ...view.ancestors].some((one) => isHiddenAlone(one, platform)));

/** Whether the screen reader is on or off. */
export const findUnnamedControls = (phone: Phone): string[] =>
  findPressables(phone)
    .filter((view) => isStop(view, phone.platform))
    .flatMap((view) => {
      const { accessibilityRole, role } = view.props;
      if (!getName(view, phone.platform).trim()) return `${view} can be pressed, but has no name`;
      return accessibilityRole || role ? [] : `${view} can be pressed, but has no role`;
    });

const findUnreachable = (phone: Phone): string[] => {
  const isStopHere = (view: NativeView) => isStop(view, phone.platform);
  return findPressables(phone).flatMap((view) => {
    const outerStop = view.ancestors.find(isStopHere);
    // On iOS an element hides everything inside it.
    const isReached = isStopHere(view) && !(outerStop && phone.platform === 'ios');
    // A row can also be pressed beside the buttons inside it, which then do the same.
    const isReachedInside = !outerStop && view.descendants.some(isStopHere);
    if (isReached || isReachedInside) return [];
    return `A screen reader cannot reach ${view}${outerStop ? ` inside ${outerStop}` : ''}`;
  });
};

/** Turns the screen reader on for a moment, since many views depend on it. */
export const findScreenReaderFaults = async (phone: Phone): Promise<string[]> => {
  const setScreenReader = async (isOn: boolean) => {
    const ios = phone.platform === 'ios';
    phone.emitDeviceEvent(ios ? 'screenReaderChanged' : 'touchExplorationDidChange', isOn);
    await phone.clock.advance(100);
  };
  await setScreenReader(true);
  const faults = [...findUnnamedControls(phone), ...findUnreachable(phone)];
  await setScreenReader(false);
  return faults;
};

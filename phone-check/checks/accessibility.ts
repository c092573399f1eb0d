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

const findFault = (view: NativeView, platform: Platform): string | undefined => {
  const { accessibilityRole, role } = view.props;
  // On iOS an element hides everything inside it.
  const outerStop = view.ancestors.find((ancestor) => isStop(ancestor, platform));
  if (!isStop(view, platform) || (platform === 'ios' && outerStop)) {
    const stopsInside = view.descendants.some((inner) => isStop(inner, platform));
    if (stopsInside && !outerStop) return undefined;
    return `A screen reader cannot reach ${view}${outerStop ? ` inside ${outerStop}` : ''}`;
  }
  if (!getName(view, platform).trim()) return `${view} can be pressed, but has no name`;
  if (!accessibilityRole && !role) return `${view} can be pressed, but has no role`;
  return undefined;
};

const setScreenReader = (phone: Phone, isOn: boolean) =>
  phone.emitDeviceEvent(
    phone.platform === 'ios' ? 'screenReaderChanged' : 'touchExplorationDidChange',
    isOn,
  );

/** Turns the screen reader on for a moment, and checks what can be pressed in the top window. */
export const findScreenReaderFaults = async (phone: Phone): Promise<string[]> => {
  const { clock, fabric, platform } = phone;
  setScreenReader(phone, true);
  await clock.advance(100);
  const faults = (fabric.views.findLast((view) => view.isModal)?.descendants ?? fabric.views)
    .filter(isPressable)
    .filter((view) => ![view, ...view.ancestors].some((one) => isHiddenAlone(one, platform)))
    .flatMap((view) => findFault(view, platform) ?? []);
  setScreenReader(phone, false);
  await clock.advance(100);
  return faults;
};

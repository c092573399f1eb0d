import { ANIMATION_STATUS, SHEET_STATE, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { State } from 'react-native-gesture-handler';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Tells from within the sheet view whenever the sheet comes to rest out of sight, or leaves it. */
export const SheetRest = ({ onChange }: { onChange: (isDown: boolean) => void }) => {
  const sheet = useBottomSheetInternal();
  useAnimatedReaction(
    () =>
      sheet.animatedSheetState.value === SHEET_STATE.CLOSED &&
      sheet.animatedAnimationState.value.status !== ANIMATION_STATUS.RUNNING &&
      sheet.animatedContentGestureState.value !== State.ACTIVE &&
      sheet.animatedHandleGestureState.value !== State.ACTIVE,
    (isDown, wasDown) => {
      if (isDown !== wasDown) scheduleOnRN(onChange, isDown);
    },
  );
  return null;
};

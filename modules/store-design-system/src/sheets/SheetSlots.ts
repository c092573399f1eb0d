import type { BottomSheetBackdropProps as SheetViewBackdropProps } from '@gorhom/bottom-sheet';
import { createContext } from 'react';
import type { BottomSheetBackdropProps } from './BottomSheetBackdrop';
import type { SheetFooterProps } from './SheetFooter';

/**
 * The sheet view's slots take component kinds, which must stay the same for as long as the sheet
 * lives. What changes reaches them this way.
 */
export const SheetSlots = createContext<
  | {
      backdrop: Omit<BottomSheetBackdropProps, keyof SheetViewBackdropProps>;
      footer: SheetFooterProps;
    }
  | undefined
>(undefined);

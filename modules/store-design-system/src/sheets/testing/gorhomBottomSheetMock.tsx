import type { BottomSheetProps } from '@gorhom/bottom-sheet';
import {
  type ElementType,
  type PropsWithChildren,
  type Ref,
  useEffect,
  useImperativeHandle,
} from 'react';
import { useLatestCallback } from '../../screenHooks';

type Props = BottomSheetProps & { ref: Ref<unknown> };

/** The real sheet needs a layout and a UI thread. This one opens and closes without animating. */
const BottomSheet = (props: Props) => {
  const open = useLatestCallback(() => props.onChange?.(0, 0, 0));
  useEffect(open, [open]);
  useImperativeHandle(props.ref, () => ({ close: () => props.onClose?.(), snapToIndex: open }));
  const Backdrop = props.backdropComponent as ElementType;
  const Footer = props.footerComponent as ElementType;
  return (
    <>
      <Backdrop animatedIndex={{ value: 0 }} />
      {props.children}
      <Footer />
    </>
  );
};

const { BottomSheetScrollView, useBottomSheetInternal } = require('@gorhom/bottom-sheet/mock');

/** Installed for all suites by jest.setup.js. */
export const gorhomBottomSheetMock = {
  ...jest.requireActual('@gorhom/bottom-sheet'),
  __esModule: true,
  default: BottomSheet,
  BottomSheetFooter: ({ children }: PropsWithChildren) => children,
  BottomSheetScrollView,
  useBottomSheetInternal,
};

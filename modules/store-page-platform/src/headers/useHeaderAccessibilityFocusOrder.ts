import { useAccessibilityFocusOrder } from 'lumtor-store-design-system';

/** Spread an entry onto the `AccessibilityOrderItem` around that part of the header. */
export const useHeaderAccessibilityFocusOrder = ({
  hasBackButton,
  hasZMLButton,
}: {
  hasBackButton: boolean;
  hasZMLButton: boolean;
}) => {
  const buttonCount = Number(hasBackButton) + Number(hasZMLButton);
  const { refs } = useAccessibilityFocusOrder(buttonCount + 2);
  const at = (index: number) => refs[index] ?? { index };
  return {
    backButtonRef: at(buttonCount + 1),
    collapsedHeaderTextRef: at(0),
    zmlButtonRef: at(1),
  };
};

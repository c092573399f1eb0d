/*
 * Renders the part of the expanded stepper that comes and goes with the quantity, while Stepper
 * keeps the plus button mounted beside it. On mount the bar can fade in as its row slides in from
 * the right. On web, the ref from useFocusHandover passes keyboard focus to the next sibling when
 * the bar unmounts, so the plus button must directly follow it.
 */
import { EnteringView, fadeIn, slideIn } from './animations';
import { blockTouchesProps } from './blockTouchesProps';
import { Counter } from './Counter';
import { QuantityButton } from './QuantityButton';
import type { StepperStyles } from './stepperStyles';
import { useFocusHandover } from './useFocusHandover';

interface Props {
  id: string;
  count: number;
  color?: string;
  /**
   * Also the size of the minus button and the distance the count slides when it changes.
   */
  height: number;
  onDecrementPress: () => void;
  styles: StepperStyles;
  /** Whether to animate on mount. */
  animateIn: boolean;
  testIdPrefix: string;
  textType?: string;
}

/** The minus button and the count: the expanded stepper without its plus button. */
export const QuantityBar = ({
  color,
  count,
  height,
  id,
  onDecrementPress,
  styles,
  animateIn,
  testIdPrefix,
  textType,
}: Props) => (
  <EnteringView
    {...blockTouchesProps}
    animation={animateIn ? fadeIn : undefined}
    ref={useFocusHandover()}
    style={styles.bar}
  >
    <EnteringView animation={animateIn ? slideIn : undefined} style={styles.row}>
      <QuantityButton
        color={color}
        size={height}
        onPress={onDecrementPress}
        sign="minus"
        testID={`${testIdPrefix}.DecrementQuantityButton`}
      />
      <Counter
        animationOffset={height}
        color={color}
        count={count}
        currentId={id}
        testID={`${testIdPrefix}.BasketQuantity`}
        textType={textType}
      />
    </EnteringView>
  </EnteringView>
);

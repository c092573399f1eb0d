/*
 * Puts the minus button and the count in one row, the bar fading in while the row slides. The
 * outer view holds the touch handlers and the ref that passes the focus on. Moving reads its
 * motion at the first render only, so a later change of slidesIn does nothing.
 */
import { Counter } from './Counter';
import { keepTouches } from './keepTouches';
import { Moving } from './Moving';
import { fadeIn, slideIn } from './motions';
import { QuantityButton } from './QuantityButton';
import type { StepperShape } from './stepperShape';
import { useFocusHandover } from './useFocusHandover';

interface Props {
  /**
   * Lets the counter tell another product from another count.
   */
  id: string;
  count: number;
  color?: string;
  /**
   * Also the minus button's size and the distance the count slides.
   */
  height: number;
  onDecrementPress: () => void;
  shape: StepperShape;
  /** Slides in, rather than being there from the start. */
  slidesIn: boolean;
  testIdPrefix: string;
  textType?: string;
}

/** The expanded stepper without its plus. */
export const QuantityBar = ({
  color,
  count,
  height,
  id,
  onDecrementPress,
  shape,
  slidesIn,
  testIdPrefix,
  textType,
}: Props) => (
  <Moving
    {...keepTouches}
    motion={slidesIn ? fadeIn : undefined}
    ref={useFocusHandover()}
    style={shape.bar}
  >
    <Moving motion={slidesIn ? slideIn : undefined} style={shape.row}>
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
    </Moving>
  </Moving>
);

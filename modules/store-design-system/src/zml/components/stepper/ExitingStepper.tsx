/*
 * Draws a non-interactive copy of the state the stepper has just left and fades it out over 250
 * ms. An expanded stepper leaves in two parts: the bar's minus sign and count slide 25 points to
 * the right as they fade, while the plus square fades in place. A collapsed stepper fades its
 * single square.
 */
import { Text, TextType } from '../../../theme';
import { EnteringView, ExitingView, fadeOut, slideOut } from './animations';
import type { StepperState } from './determineStepperState';
import { SignIcon } from './QuantityButton';
import type { StepperStyles } from './stepperStyles';

interface Props {
  state: StepperState;
  /**
   * The count after the change. When the last unit is removed it is already 0, and the copy shows
   * 1.
   */
  count: number;
  color?: string;
  height: number;
  styles: StepperStyles;
  textType?: string;
}

/** The stepper's previous state, fading out below the new one. */
export const ExitingStepper = ({
  color,
  count,
  height,
  styles,
  state,
  textType = TextType.Header3,
}: Props) => {
  if (state === 'hidden') return null;
  return (
    <>
      {state === 'expanded' && (
        <ExitingView animation={fadeOut} style={styles.bar}>
          <EnteringView animation={slideOut} style={styles.row}>
            <SignIcon color={color} sign="minus" size={height} />
            <Text style={{ color, flex: 1, textAlign: 'center' }} type={textType}>
              {Math.max(count, 1)}
            </Text>
          </EnteringView>
        </ExitingView>
      )}
      <ExitingView
        animation={fadeOut}
        style={state === 'collapsedLeft' ? styles.left : styles.right}
      >
        <SignIcon color={color} sign={state === 'collapsedLeft' ? 'minus' : 'plus'} size={height} />
      </ExitingView>
    </>
  );
};

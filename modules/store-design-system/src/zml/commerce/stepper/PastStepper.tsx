/*
 * Draws a fading copy of the stepper's earlier state out of icons and text, with no buttons. Each
 * part sits in its own Leaving, which removes it when the fade ends; the bar's row also slides
 * inside that fade.
 */
import { Text, TextType } from '../../../theme';
import type { StepperState } from './determineStepperState';
import { Leaving } from './Leaving';
import { Moving } from './Moving';
import { fadeOut, slideOut } from './motions';
import { SignIcon } from './SignIcon';
import type { StepperShape } from './stepperShape';

interface Props {
  state: StepperState;
  count: number;
  color?: string;
  height: number;
  shape: StepperShape;
  textType?: string;
}

/** The stepper as it looked before, on its way out under the new one. */
export const PastStepper = ({
  color,
  count,
  height,
  shape,
  state,
  textType = TextType.Header3,
}: Props) => {
  if (state === 'hidden') return null;
  // The count is already the new one, so a bar leaving because the last unit went shows 1 rather
  // than 0. The plus is drawn for the expanded state too.
  return (
    <>
      {state === 'expanded' && (
        <Leaving motion={fadeOut} style={shape.bar}>
          <Moving motion={slideOut} style={shape.row}>
            <SignIcon color={color} sign="minus" size={height} />
            <Text style={{ color, flex: 1, textAlign: 'center' }} type={textType}>
              {Math.max(count, 1)}
            </Text>
          </Moving>
        </Leaving>
      )}
      <Leaving motion={fadeOut} style={state === 'collapsedLeft' ? shape.left : shape.right}>
        <SignIcon color={color} sign={state === 'collapsedLeft' ? 'minus' : 'plus'} size={height} />
      </Leaving>
    </>
  );
};

import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { getAddKey } from '../../actions/cartActions';
import { EnteringView, fadeIn } from './animations';
import { determineStepperState, type StepperState } from './determineStepperState';
import { ExitingStepper } from './ExitingStepper';
import { QuantityBar } from './QuantityBar';
import { QUANTITY_BUTTON_HIT_SLOP, QuantityButton } from './QuantityButton';
import { getStepperStyles } from './stepperStyles';

interface ExpansionListenerProps {
  count: number;
  onExpand?: () => void;
  onCollapse?: () => void;
}

/** A component rather than a hook, so that steppers without these callbacks skip the effect. */
const ExpansionListener = ({ count, onCollapse, onExpand }: ExpansionListenerProps) => {
  const lastCount = useRef(count);
  useEffect(() => {
    if (lastCount.current === 0 && count > 0) onExpand?.();
    if (lastCount.current > 0 && count === 0) onCollapse?.();
    lastCount.current = count;
  }, [count, onCollapse, onExpand]);
  return null;
};

export interface StepperProps {
  /** The product id. */
  id: string;
  /** The quantity in the cart. */
  count: number;
  isUnavailable: boolean;
  /** Colour of the icons and the count. Theme colour names are not resolved. */
  color?: string;
  /** The count's `TextType`. */
  textType?: string;
  /** Also the width of the buttons. */
  height?: number;
  /** Applies to the expanded stepper. */
  borderRadius?: number;
  /** Shows a single plus button while the count is 0. */
  showCollapsed?: boolean;
  /** Shows a single minus button for an unavailable product that is in the cart. */
  showCollapsedRemoveButton?: boolean;
  onIncrementPress: () => void;
  onDecrementPress: () => void;
  /** Called when the count leaves 0, and when it returns to 0. */
  onExpand?: () => void;
  onCollapse?: () => void;
  testIdPrefix?: string;
}

const DEFAULT_STEPPER_DIMENSION = 32;

export const Stepper = ({
  borderRadius = 8,
  color,
  count,
  height = DEFAULT_STEPPER_DIMENSION,
  id,
  isUnavailable,
  onCollapse,
  onDecrementPress,
  onExpand,
  onIncrementPress,
  showCollapsed,
  showCollapsedRemoveButton,
  testIdPrefix = 'ProductTile',
  textType,
}: StepperProps) => {
  const state = determineStepperState(
    count,
    isUnavailable,
    showCollapsed,
    showCollapsedRemoveButton,
  );
  // `previous` is undefined on mount and after recycling, so that neither animates.
  const [transition, setTransition] = useState({
    previous: undefined as StepperState | undefined,
    id,
    state,
  });
  if (transition.id !== id || transition.state !== state) {
    setTransition({ previous: transition.id === id ? transition.state : undefined, id, state });
  }
  const { previous } = transition;
  const styles = getStepperStyles(height, borderRadius);
  const button = { color, size: height };

  return (
    <View hitSlop={QUANTITY_BUTTON_HIT_SLOP} style={styles.container}>
      {previous && (
        <ExitingStepper
          color={color}
          count={count}
          height={height}
          key={`${previous} ${state}`}
          styles={styles}
          state={previous}
          textType={textType}
        />
      )}
      {state === 'collapsedLeft' && (
        <EnteringView
          hitSlop={QUANTITY_BUTTON_HIT_SLOP}
          animation={previous && fadeIn}
          style={styles.left}
          testID={`${testIdPrefix}.RemoveCollapsedStepper`}
        >
          <QuantityButton
            {...button}
            onPress={onDecrementPress}
            sign="minus"
            testID={`${testIdPrefix}.DecrementQuantityButton`}
          />
        </EnteringView>
      )}
      {(state === 'expanded' || state === 'collapsedRight') && (
        // One view for both states, so that the plus button keeps its touch and focus.
        <EnteringView
          hitSlop={QUANTITY_BUTTON_HIT_SLOP}
          animation={previous && fadeIn}
          style={state === 'expanded' ? styles.expanded : styles.right}
          testID={`${testIdPrefix}.${state === 'expanded' ? 'ExpandedStepper' : 'CollapsedStepper'}`}
        >
          {state === 'expanded' && (
            <QuantityBar
              color={color}
              count={count}
              height={height}
              id={id}
              onDecrementPress={onDecrementPress}
              styles={styles}
              animateIn={previous !== undefined}
              testIdPrefix={testIdPrefix}
              textType={textType}
            />
          )}
          <QuantityButton
            {...button}
            onPress={onIncrementPress}
            pressKey={getAddKey(id)}
            sign="plus"
            testID={`${testIdPrefix}.IncrementQuantityButton`}
          />
        </EnteringView>
      )}
      {(onExpand || onCollapse) && (
        <ExpansionListener count={count} onCollapse={onCollapse} onExpand={onExpand} />
      )}
    </View>
  );
};

import { useState } from 'react';
import { View } from 'react-native';
import { determineStepperState, type StepperState } from './determineStepperState';
import { ExpansionNotice } from './ExpansionNotice';
import { Moving } from './Moving';
import { fadeIn } from './motions';
import { PastStepper } from './PastStepper';
import { QuantityBar } from './QuantityBar';
import { QuantityButton } from './QuantityButton';
import { stepperShape } from './stepperShape';

export interface StepperProps {
  /** The product. */
  id: string;
  /** How many the cart holds. */
  count: number;
  isUnavailable: boolean;
  /** A colour value, of the icons and the count. */
  color?: string;
  /** A `TextType`, of the count. */
  textType?: string;
  /** Also of the buttons' sides. */
  height?: number;
  /** Of the expanded stepper. */
  borderRadius?: number;
  /** Shows a lone plus while the cart holds none. */
  showCollapsed?: boolean;
  /** Shows a lone minus for a product that became unavailable in the cart. */
  showCollapsedRemoveButton?: boolean;
  onIncrementPress: () => void;
  onDecrementPress: () => void;
  /** Told when the first unit enters the cart, and when the last one leaves it. */
  onExpand?: () => void;
  onCollapse?: () => void;
  /** The first part of each test id. */
  testIdPrefix?: string;
}

export const Stepper = ({
  borderRadius = 8,
  color,
  count,
  height = 32,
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
  // Without a state before there is nothing to move away from: at first, and for another product.
  const [shown, setShown] = useState({ before: undefined as StepperState | undefined, id, state });
  if (shown.id !== id || shown.state !== state) {
    setShown({ before: shown.id === id ? shown.state : undefined, id, state });
  }
  const { before } = shown;
  const shape = stepperShape(height, borderRadius);
  const button = { color, size: height };

  return (
    <View hitSlop={8} style={shape.container}>
      {before && (
        <PastStepper
          color={color}
          count={count}
          height={height}
          key={`${before} ${state}`}
          shape={shape}
          state={before}
          textType={textType}
        />
      )}
      {state === 'collapsedLeft' && (
        <Moving
          hitSlop={8}
          motion={before && fadeIn}
          style={shape.left}
          testID={`${testIdPrefix}.RemoveCollapsedStepper`}
        >
          <QuantityButton
            {...button}
            onPress={onDecrementPress}
            sign="minus"
            testID={`${testIdPrefix}.DecrementQuantityButton`}
          />
        </Moving>
      )}
      {(state === 'expanded' || state === 'collapsedRight') && (
        // One view for both: the plus stays in its place, under the finger and with the focus.
        <Moving
          hitSlop={8}
          motion={before && fadeIn}
          style={state === 'expanded' ? shape.expanded : shape.right}
          testID={`${testIdPrefix}.${state === 'expanded' ? 'ExpandedStepper' : 'CollapsedStepper'}`}
        >
          {state === 'expanded' && (
            <QuantityBar
              color={color}
              count={count}
              height={height}
              id={id}
              onDecrementPress={onDecrementPress}
              shape={shape}
              slidesIn={before !== undefined}
              testIdPrefix={testIdPrefix}
              textType={textType}
            />
          )}
          <QuantityButton
            {...button}
            onPress={onIncrementPress}
            sign="plus"
            testID={`${testIdPrefix}.IncrementQuantityButton`}
          />
        </Moving>
      )}
      {(onExpand || onCollapse) && (
        <ExpansionNotice count={count} onCollapse={onCollapse} onExpand={onExpand} />
      )}
    </View>
  );
};

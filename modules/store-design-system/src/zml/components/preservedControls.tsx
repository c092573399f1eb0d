// A page component keeps what the customer set a control to, also when its list recycles the view.
import { usePreservedState } from '../../preservedState';
import { Slider, type SliderProps } from '../../slider';
import { RangeSlider, type RangeSliderProps } from './RangeSlider';
import { Toggle, type ToggleProps } from './Toggle';

export const PreservedToggle = ({ onChange, value, ...props }: ToggleProps) => {
  const [isOn, setIsOn] = usePreservedState(value);
  const change = (next: boolean) => {
    setIsOn(next);
    onChange?.(next);
  };
  return <Toggle {...props} onChange={change} value={isOn} />;
};

export const PreservedSlider = ({ onChange, value, ...props }: SliderProps) => {
  const [current, setCurrent] = usePreservedState(value);
  const change = (next: number) => {
    setCurrent(next);
    onChange?.(next);
  };
  return <Slider {...props} onChange={change} value={current} />;
};

export const PreservedRangeSlider = ({
  maxValue,
  minValue,
  onChange,
  ...props
}: RangeSliderProps) => {
  const [lower, setLower] = usePreservedState(minValue, 'lower');
  const [upper, setUpper] = usePreservedState(maxValue, 'upper');
  const change = (nextLower: number, nextUpper: number) => {
    setLower(nextLower);
    setUpper(nextUpper);
    onChange?.(nextLower, nextUpper);
  };
  return <RangeSlider {...props} maxValue={upper} minValue={lower} onChange={change} />;
};

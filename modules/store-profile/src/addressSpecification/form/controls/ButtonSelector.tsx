import type { FormInputError } from 'lumtor-store-core';
import { ariaProps, GestureScrollView } from 'lumtor-store-design-system';
import { type ComponentRef, useRef } from 'react';
import { type AccessibilityProps, Platform, StyleSheet, View } from 'react-native';
import { BUTTON_FIXED_WIDTH } from '../../model/constants';
import { Button, type ButtonProps } from './Button';
import { FirstError } from './FirstError';

const BUTTON_SPACING = 12;

const offsetOf = (index: number) => (BUTTON_FIXED_WIDTH + BUTTON_SPACING) * index;

interface Props extends Pick<AccessibilityProps, 'accessibilityHint' | 'accessibilityLabel'> {
  /** Titles must be unique. */
  options: readonly ButtonProps[];
  sharedButtonProps?: Partial<Omit<ButtonProps, 'onPress'>>;
  /** `initialScrollIndex` requires buttons of the width "fixed". */
  scrollConfig?: { enabled: boolean; initialScrollIndex?: number };
  errors?: readonly FormInputError[];
  testID?: string;
}

const arrowSteps: Partial<Record<string, number>> = {
  ArrowDown: -1,
  ArrowLeft: -1,
  ArrowRight: 1,
  ArrowUp: 1,
};

const ScrollingButtons = ({
  options,
  scrollConfig,
  sharedButtonProps,
  testID,
  ...a11yProps
}: Omit<Props, 'errors'>) => {
  const list = useRef<ComponentRef<typeof GestureScrollView>>(null);
  const buttons = useRef<(View | null)[]>([]);
  const initialIndex = scrollConfig?.initialScrollIndex ?? 0;
  const selectedIndex = options.findIndex(({ selected }) => selected);
  const tabStop = selectedIndex < 0 ? initialIndex : selectedIndex;

  const width = useRef(0);
  // A selection that would be out of view at the initial index is centred instead.
  const scrollToInitial = () => {
    const initial = offsetOf(initialIndex);
    const selected = offsetOf(tabStop);
    const slack = width.current - BUTTON_FIXED_WIDTH;
    const isInView = selected >= initial && selected <= initial + Math.max(slack, 0);
    list.current?.scrollTo({
      animated: false,
      x: isInView ? initial : Math.max(selected - slack / 2, 0),
    });
  };

  // With a keyboard the whole list is one tab stop, and the arrow keys move the selection.
  const onKeyDown = (event: { key: string; preventDefault(): void }) => {
    const step = arrowSteps[event.key];
    if (!step) return;
    event.preventDefault();
    options[tabStop + step]?.onPress();
    buttons.current[tabStop + step]?.focus();
  };
  const isWeb = Platform.OS === 'web';

  return (
    <View
      {...ariaProps({ ...a11yProps, accessibilityRole: 'radiogroup' })}
      {...(isWeb && { onKeyDown })}
    >
      <GestureScrollView
        contentContainerStyle={styles.row}
        horizontal
        // Android clamps the offset while the content has no size, so `onLayout` can be too early.
        onContentSizeChange={scrollToInitial}
        onLayout={({ nativeEvent: { layout } }) => {
          width.current = layout.width;
          scrollToInitial();
        }}
        ref={list}
        showsHorizontalScrollIndicator={false}
        testID={testID}
      >
        {options.map((option, index) => (
          <Button
            key={option.title}
            {...option}
            {...sharedButtonProps}
            {...(isWeb && { tabIndex: index === tabStop ? 0 : -1 })}
            ref={(button) => {
              buttons.current[index] = button;
            }}
          />
        ))}
      </GestureScrollView>
    </View>
  );
};

export const ButtonSelector = ({ errors, ...props }: Props) => {
  const { options, scrollConfig, sharedButtonProps, testID, ...a11yProps } = props;
  return (
    <View style={styles.selector}>
      {scrollConfig?.enabled ? (
        <ScrollingButtons {...props} />
      ) : (
        <View {...ariaProps(a11yProps)} style={styles.row} testID={testID}>
          {options.map((option) => (
            <Button key={option.title} {...option} {...sharedButtonProps} />
          ))}
        </View>
      )}
      <FirstError errors={errors} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: BUTTON_SPACING },
  selector: { gap: 8 },
});

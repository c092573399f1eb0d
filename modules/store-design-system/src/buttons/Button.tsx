import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { RichText, type RichTextProps } from '../richText';
import { ActivityIndicator } from '../screenHooks';
import { Color, Subtitle1 } from '../theme';
import { DimmingTouchable, type DimmingTouchableProps } from './DimmingTouchable';
import { FocusKeeper } from './touchTarget';

export interface ButtonProps
  extends Omit<DimmingTouchableProps, 'children'>,
    Pick<ViewStyle, 'alignSelf' | 'flex' | 'height' | 'paddingVertical' | 'width'> {
  title?: string;
  /** Shows a spinner instead of the content and disables the button. */
  isLoading?: boolean;
  loadingIndicatorColor?: string;
  leftAffix?: ReactNode;
  rightAffix?: ReactNode;
  /** Puts the affixes next to the title; otherwise the right affix is pinned to the right edge. */
  relativeAffixes?: boolean;
  relativeAffixPadding?: number;
  titleAutomationTestId?: string;
  /** Of the view around the title, for a button without relative affixes. */
  titleContainerStyle?: AnimatedStyle<ViewStyle>;
  /** Of the same view, so it needs `titleContainerStyle`. */
  onTitleContainerLayout?: ViewProps['onLayout'];
  fillColor?: string;
  borderColor?: string;
  borderRadius?: number;
  borderWidth?: number;
  paddingHorizontal?: number;
}

interface MarkdownButtonProps
  extends ButtonProps,
    Pick<
      RichTextProps,
      | 'markdownOnLinkPressConfig'
      | 'numberOfLines'
      | 'onLinkPress'
      | 'textAlignment'
      | 'textAttributes'
      | 'textType'
    > {}

interface Variant {
  /** Overrides `fillColor`. */
  background?: string;
  borderWidth: number;
  /** Colour of the title and the spinner. */
  content: string;
}

const variants = {
  filled: { borderWidth: 0, content: Color.White },
  outline: { background: Color.White, borderWidth: 2, content: Color.Red1 },
  'filled-markdown': { borderWidth: 0, content: Color.White },
} satisfies Record<string, Variant>;

/** Upper bound of the title's line height. */
const LINE_HEIGHT = 20;

const BaseButton = ({ type, ...props }: MarkdownButtonProps & { type: keyof typeof variants }) => {
  const {
    accessibilityLabel,
    accessibilityState,
    alignSelf,
    borderColor = Color.Red1,
    borderRadius = 4,
    disabled = false,
    fillColor = Color.Red1,
    flex,
    height = 48,
    isLoading = false,
    leftAffix,
    onTitleContainerLayout,
    paddingHorizontal = 16,
    paddingVertical,
    relativeAffixes = false,
    relativeAffixPadding = 4,
    rightAffix,
    style,
    title,
    titleAutomationTestId,
    titleContainerStyle,
    width,
    ...touchableProps
  } = props;
  const variant: Variant = variants[type];
  const { borderWidth = variant.borderWidth, loadingIndicatorColor = variant.content } = props;
  const isDisabled = isLoading || !!disabled;
  const hasPlainTitle = type !== 'filled-markdown';

  const containerStyle: ViewStyle = {
    alignSelf,
    backgroundColor: variant.background ?? fillColor,
    borderColor,
    borderRadius,
    borderWidth,
    flex,
    height,
    opacity: isDisabled ? 0.5 : 1,
    paddingHorizontal,
    paddingVertical,
    width,
  };

  const renderTitle = (testID?: string) => (
    <Subtitle1
      // More lines would overflow the fixed height.
      numberOfLines={typeof height === 'number' ? Math.floor(height / LINE_HEIGHT) : undefined}
      style={[
        styles.title,
        !!rightAffix && !relativeAffixes && styles.titleWithAffix,
        { color: variant.content },
      ]}
      testID={testID}
    >
      {title}
    </Subtitle1>
  );

  let content: ReactNode;
  if (isLoading) {
    content = (
      <>
        <ActivityIndicator color={loadingIndicatorColor} />
        <FocusKeeper />
      </>
    );
  } else if (relativeAffixes) {
    content = (
      <View style={styles.row}>
        {leftAffix && <View style={{ marginRight: relativeAffixPadding }}>{leftAffix}</View>}
        {hasPlainTitle ? (
          renderTitle(titleAutomationTestId)
        ) : (
          <RichText {...props} markdown={title} />
        )}
        {rightAffix && <View style={{ marginLeft: relativeAffixPadding }}>{rightAffix}</View>}
      </View>
    );
  } else {
    content = (
      <>
        {titleContainerStyle ? (
          <Animated.View onLayout={onTitleContainerLayout} style={titleContainerStyle}>
            {renderTitle()}
          </Animated.View>
        ) : (
          renderTitle()
        )}
        {rightAffix && <View style={styles.rightAffix}>{rightAffix}</View>}
      </>
    );
  }

  return (
    <DimmingTouchable
      {...touchableProps}
      // Keep the title as the accessible name while the spinner replaces it.
      accessibilityLabel={accessibilityLabel ?? (isLoading && hasPlainTitle ? title : undefined)}
      accessibilityState={isLoading ? { ...accessibilityState, busy: true } : accessibilityState}
      disabled={isDisabled}
      needsPause
      style={[styles.button, containerStyle, style]}
    >
      {content}
    </DimmingTouchable>
  );
};

export const FilledButton = (props: ButtonProps) => <BaseButton {...props} type="filled" />;

export const OutlinedButton = (props: ButtonProps) => <BaseButton {...props} type="outline" />;

/** A filled button whose title is rich text. */
export const FilledButtonWithAffixes = ({
  paddingHorizontal = 8,
  ...props
}: MarkdownButtonProps) => (
  <BaseButton
    {...props}
    paddingHorizontal={paddingHorizontal}
    relativeAffixes
    type="filled-markdown"
  />
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  titleWithAffix: { marginHorizontal: 16 },
  rightAffix: {
    alignItems: 'flex-end',
    bottom: 0,
    justifyContent: 'center',
    padding: 8,
    position: 'absolute',
    right: 0,
    top: 0,
  },
  row: { alignItems: 'center', flexDirection: 'row', maxWidth: '100%' },
  title: { flexShrink: 1, textAlign: 'center' },
});

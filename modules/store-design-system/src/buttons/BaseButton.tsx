import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewStyle } from 'react-native';
import { RichText, type RichTextProps } from '../richText';
import { Color, Subtitle1 } from '../theme';
import { DimmingTouchable, type DimmingTouchableProps } from './DimmingTouchable';

export interface ButtonProps
  extends Omit<DimmingTouchableProps, 'children'>,
    Pick<ViewStyle, 'alignSelf' | 'flex' | 'height' | 'paddingVertical' | 'width'> {
  title?: string;
  /** Shows a spinner in place of the content, and takes no presses. */
  isLoading?: boolean;
  loadingIndicatorColor?: string;
  leftAffix?: ReactNode;
  rightAffix?: ReactNode;
  /** Lays the affixes beside the title; otherwise the right one sits at the button's end. */
  relativeAffixes?: boolean;
  relativeAffixPadding?: number;
  titleAutomationTestId?: string;
  fillColor?: string;
  borderColor?: string;
  borderRadius?: number;
  borderWidth?: number;
  paddingHorizontal?: number;
}

export interface MarkdownButtonProps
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

interface Look {
  /** In place of any colour that the caller names. */
  background?: string;
  borderWidth: number;
  /** Of the title and the spinner. */
  content: string;
}

const looks = {
  filled: { borderWidth: 0, content: Color.White },
  outline: { background: Color.White, borderWidth: 2, content: Color.Red1 },
  'filled-markdown': { borderWidth: 0, content: Color.White },
} satisfies Record<string, Look>;

/** At least that of a title's line. */
const LINE_HEIGHT = 20;

export const BaseButton = ({
  type,
  ...props
}: MarkdownButtonProps & { type: keyof typeof looks }) => {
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
    paddingHorizontal = 16,
    paddingVertical,
    relativeAffixes = false,
    relativeAffixPadding = 4,
    rightAffix,
    style,
    title,
    titleAutomationTestId,
    width,
    ...touchable
  } = props;
  const look: Look = looks[type];
  const { borderWidth = look.borderWidth, loadingIndicatorColor = look.content } = props;
  const isDisabled = isLoading || !!disabled;
  const isPlain = type !== 'filled-markdown';

  const box: ViewStyle = {
    alignSelf,
    backgroundColor: look.background ?? fillColor,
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

  const drawTitle = (testID?: string) => (
    <Subtitle1
      // Further lines would stand above and below the button.
      numberOfLines={typeof height === 'number' ? Math.floor(height / LINE_HEIGHT) : undefined}
      style={[
        styles.title,
        !!rightAffix && !relativeAffixes && styles.clearOfEnd,
        { color: look.content },
      ]}
      testID={testID}
    >
      {title}
    </Subtitle1>
  );

  let content: ReactNode;
  if (isLoading) {
    content = <ActivityIndicator color={loadingIndicatorColor} />;
  } else if (relativeAffixes) {
    content = (
      <View style={styles.row}>
        {leftAffix && <View style={{ marginRight: relativeAffixPadding }}>{leftAffix}</View>}
        {isPlain ? drawTitle(titleAutomationTestId) : <RichText {...props} markdown={title} />}
        {rightAffix && <View style={{ marginLeft: relativeAffixPadding }}>{rightAffix}</View>}
      </View>
    );
  } else {
    content = (
      <>
        {drawTitle()}
        {rightAffix && <View style={styles.end}>{rightAffix}</View>}
      </>
    );
  }

  return (
    <DimmingTouchable
      {...touchable}
      // A spinner says nothing: the title stays the button's name.
      accessibilityLabel={accessibilityLabel ?? (isLoading && isPlain ? title : undefined)}
      accessibilityState={isLoading ? { ...accessibilityState, busy: true } : accessibilityState}
      disabled={isDisabled}
      style={[styles.button, box, style]}
    >
      {content}
    </DimmingTouchable>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  clearOfEnd: { marginHorizontal: 16 },
  end: {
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

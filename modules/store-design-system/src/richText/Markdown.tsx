import { openLink } from 'lumtor-store-core';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { createTextStylesForType } from '../theme';
import { linkProps } from './linkProps';
import { parseMarkup, type Run, type StyledRun } from './parseMarkup';

export interface MarkdownOnLinkPressConfig {
  /** "STATIC" links open their target; "DYNAMIC" links call `onLinkPress`. */
  type: 'STATIC' | 'DYNAMIC';
  onLinkPress?: OnLinkPress;
}

export type OnLinkPress = (target: string) => void;

export const chooseOnLinkPress = (
  config?: MarkdownOnLinkPressConfig,
  onLinkPress?: OnLinkPress,
): OnLinkPress =>
  config?.type === 'STATIC' ? openLink : (config?.onLinkPress ?? onLinkPress ?? openLink);

const renderStyledRun = (run: StyledRun, key: number, onLinkPress: OnLinkPress): ReactNode => {
  const { content, linkTarget, style } = run;
  const link = linkTarget === undefined ? undefined : linkProps(() => onLinkPress(linkTarget));
  return (
    <Text key={key} {...link} allowFontScaling={false} style={style}>
      {renderRuns(content, onLinkPress)}
    </Text>
  );
};

/** Renders runs as nested `Text` elements, which inherit their parent's style. */
export const renderRuns = (runs: Run[], onLinkPress: OnLinkPress): ReactNode =>
  // A single child renders faster than an array of one.
  runs.length === 1 && typeof runs[0] === 'string'
    ? runs[0]
    : runs.map((run, index) =>
        typeof run === 'string' ? run : renderStyledRun(run, index, onLinkPress),
      );

interface MarkdownProps {
  markdown: string;
  onLinkPressConfig?: MarkdownOnLinkPressConfig;
  /** Fallback when `onLinkPressConfig` has no handler. */
  onLinkPress?: OnLinkPress;
}

/** Renders markup as sibling `Text` elements without a wrapper, for use in a row of views. */
export const Markdown = ({ markdown, onLinkPressConfig, onLinkPress }: MarkdownProps) => {
  const onPress = chooseOnLinkPress(onLinkPressConfig, onLinkPress);
  return parseMarkup(markdown).map((run, index) => {
    // A parent `View` accepts no bare strings and passes no text style down.
    const { style, ...styled } = typeof run === 'string' ? { content: [run] } : run;
    const block = { ...styled, style: { ...createTextStylesForType(), ...style } };
    return renderStyledRun(block, index, onPress);
  });
};

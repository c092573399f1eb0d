import { createTextStylesForType } from '../theme';
import { drawStyledRun } from './drawRuns';
import {
  chooseOnLinkPress,
  type MarkdownOnLinkPressConfig,
  type OnLinkPress,
} from './MarkdownOnLinkPressConfig';
import { parseMarkup } from './parseMarkup';

export interface MarkdownProps {
  markdown: string;
  onLinkPressConfig?: MarkdownOnLinkPressConfig;
  /** Used when no configuration handles links. */
  onLinkPress?: OnLinkPress;
}

/** The runs of a text without a text around them, for a row of other views. */
export const Markdown = ({ markdown, onLinkPressConfig, onLinkPress }: MarkdownProps) => {
  const onPress = chooseOnLinkPress(onLinkPressConfig, onLinkPress);
  return parseMarkup(markdown).map((run, position) => {
    // Views take no bare text, and hand no style down to it.
    const { style, ...styled } = typeof run === 'string' ? { content: [run] } : run;
    const block = { ...styled, style: { ...createTextStylesForType(), ...style } };
    return drawStyledRun(block, position, onPress);
  });
};

import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { linkProps } from './linkProps';
import type { OnLinkPress } from './MarkdownOnLinkPressConfig';
import type { Run, StyledRun } from './parseMarkup';

export const drawStyledRun = (run: StyledRun, key: number, onLinkPress: OnLinkPress): ReactNode => {
  const { content, linkTarget, style } = run;
  const link = linkTarget === undefined ? undefined : linkProps(() => onLinkPress(linkTarget));
  return (
    <Text key={key} {...link} allowFontScaling={false} style={style}>
      {drawRuns(content, onLinkPress)}
    </Text>
  );
};

/** The runs as they stand within a text: each inherits the style around it. */
export const drawRuns = (runs: Run[], onLinkPress: OnLinkPress): ReactNode =>
  // A single child is cheaper than a list of one.
  runs.length === 1 && typeof runs[0] === 'string'
    ? runs[0]
    : runs.map((run, position) =>
        typeof run === 'string' ? run : drawStyledRun(run, position, onLinkPress),
      );

/** One line of the table that `npm run bench` prints. */
export interface Row {
  figure: string;
  measured: string;
  target?: string;
  isMet?: boolean;
}

export const median = (numbers: number[]): number =>
  [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? Number.NaN;

/** Pairs the samples of each round, which ran under about the same machine load. */
const medianRatio = (samples: number[], baseline: number[]): number =>
  median(samples.map((sample, round) => sample / (baseline[round] ?? Number.NaN)));

export const formatTime = (milliseconds: number) =>
  `${milliseconds.toFixed(milliseconds < 10 ? 1 : 0)} ms`;

/** For a count of things that should not happen. */
export const zeroRow = (figure: string, count: number): Row => ({
  figure,
  measured: String(count),
  target: '0',
  isMet: count === 0,
});

/** Compares timings that were sampled in the same rounds. */
export const ratioRow = (
  figure: string,
  samples: number[],
  baseline: number[],
  limit?: number,
): Row => {
  const ratio = medianRatio(samples, baseline);
  const times = `${formatTime(median(samples))} / ${formatTime(median(baseline))}`;
  return {
    figure,
    measured: `${ratio.toFixed(2)}× (${times})`,
    ...(limit !== undefined && { target: `≤ ${limit}×`, isMet: ratio <= limit }),
  };
};

export const formatTable = (sections: { title: string; rows: Row[] }[]): string => {
  const toCells = ({ figure, isMet, measured, target = '' }: Row) => [
    `  ${figure}`,
    measured,
    target,
    isMet === undefined ? '' : isMet ? 'met' : 'MISSED',
  ];
  const lines = [
    ['Figure', 'Measured', 'Target'],
    ...sections.flatMap(({ rows, title }) => [[], [title], ...rows.map(toCells)]),
  ];
  const widthOf = (column: number) => Math.max(...lines.map((cells) => cells[column]?.length ?? 0));
  const formatLine = (cells: string[]) =>
    cells.map((cell, column) => cell.padEnd(widthOf(column))).join('  ');
  return lines.map((cells) => formatLine(cells).trimEnd()).join('\n');
};

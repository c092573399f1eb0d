import { Body1 } from '../theme';

export interface EmojiFlagProps {
  /** Two regional indicator symbols. */
  emoji: string;
}

export const EmojiFlag = ({ emoji }: EmojiFlagProps) => <Body1>{emoji}</Body1>;

import { linkOpener } from 'lumtor-store-core';

export interface MarkdownOnLinkPressConfig {
  /** Static links open their target; dynamic ones leave it to `onLinkPress`. */
  type: 'STATIC' | 'DYNAMIC';
  onLinkPress?: OnLinkPress;
}

export type OnLinkPress = (target: string) => void;

/** Where no app takes the address, nothing opens. */
export const openLink: OnLinkPress = (target) => void linkOpener.open(target).catch(() => {});

export const chooseOnLinkPress = (
  config?: MarkdownOnLinkPressConfig,
  onLinkPress?: OnLinkPress,
): OnLinkPress =>
  config?.type === 'STATIC' ? openLink : (config?.onLinkPress ?? onLinkPress ?? openLink);

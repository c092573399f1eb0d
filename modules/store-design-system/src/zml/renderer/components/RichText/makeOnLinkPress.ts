/*
 * Decides what pressing a link in a text does. A text without actions has its links marked as
 * static.
 */
import type { ZMLAction, ZMLComponentModelOf } from 'lumtor-store-core';
import { type MarkdownOnLinkPressConfig, openLink } from '../../../../richText';

const staticLinks: MarkdownOnLinkPressConfig = { type: 'STATIC' };
const scheme = 'action://';

/** Links to "action://key" run the text's action of that key; all others open their address. */
export const makeOnLinkPress = (
  { actions }: ZMLComponentModelOf<'RICH_TEXT'>,
  onAction: (action: ZMLAction) => void,
): MarkdownOnLinkPressConfig => {
  if (!actions || Object.keys(actions).length === 0) return staticLinks;
  return {
    type: 'DYNAMIC',
    onLinkPress(target) {
      if (!target.startsWith(scheme)) return openLink(target);
      const [, key = ''] = target.split(scheme);
      const action = Object.hasOwn(actions, key) && actions[key];
      if (key && action) onAction(action);
    },
  };
};

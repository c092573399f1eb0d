import { linkOpener, type ZMLComponentModelOf } from 'lumtor-store-core';
import type { MarkdownOnLinkPressConfig } from '../../../../richText';
import type { Drawing } from '../../Drawing';

const staticLinks: MarkdownOnLinkPressConfig = { type: 'STATIC' };
const scheme = 'action://';

/** Links to "action://key" run the text's action of that key; all others open their address. */
export const linksOf = (
  { actions }: ZMLComponentModelOf<'RICH_TEXT'>,
  { onAction }: Drawing,
): MarkdownOnLinkPressConfig => {
  if (!actions || Object.keys(actions).length === 0) return staticLinks;
  return {
    type: 'DYNAMIC',
    onLinkPress(target) {
      if (!target.startsWith(scheme)) {
        // Where no app takes the address, nothing opens.
        linkOpener.open(target).catch(() => {});
        return;
      }
      const [, key = ''] = target.split(scheme);
      const action = Object.hasOwn(actions, key) && actions[key];
      if (key && action) onAction(action);
    },
  };
};

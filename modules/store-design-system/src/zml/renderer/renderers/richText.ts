import type { ZMLAction, ZMLComponentModelOf } from 'lumtor-store-core';
import { openLink } from 'lumtor-store-core';
import { createElement } from 'react';
import { type MarkdownOnLinkPressConfig, RichText } from '../../../richText';
import { textAttributesFromZML } from '../../../zmlMappers';
import type { ComponentRenderer } from '../RenderContext';

const staticLinks: MarkdownOnLinkPressConfig = { type: 'STATIC' };
const scheme = 'action://';

/** "action://key" links fire the model's action with that key; other links are opened. */
const makeOnLinkPress = (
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

export const renderRichText: ComponentRenderer<'RICH_TEXT'> = (model, context) =>
  createElement(
    RichText,
    {
      ellipsizeMode: model.ellipsizeMode,
      flexShrink: model.flexShrink,
      markdown: model.markdown,
      markdownOnLinkPressConfig: makeOnLinkPress(model, context.onAction),
      numberOfLines: model.numberOfLines,
      testID: model.testID,
      textAlignment: model.textAlignment,
      textAttributes: model.textAttributes && textAttributesFromZML(model.textAttributes),
      textType: model.textType,
    },
    // Children are always rendered as text, whatever their `type` and `isHidden` say.
    ...(model.children ?? []).map(
      (child) =>
        child &&
        context.render({
          ...(child as ZMLComponentModelOf<'RICH_TEXT'>),
          isHidden: false,
          type: 'RICH_TEXT',
        }),
    ),
  );

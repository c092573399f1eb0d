/*
 * Draws markdown text together with the texts nested in it, each with link handling made from its
 * own actions.
 */
import type { ZMLComponentModelOf } from 'lumtor-store-core';
import { createElement } from 'react';
import { RichText } from '../../../../richText';
import { textAttributesFromZML } from '../../../../zmlMappers';
import type { DrawComponent } from '../../Drawing';
import { makeOnLinkPress } from './makeOnLinkPress';

/**
 * Nested texts are drawn by this function itself and not by draw, so they get no caching or
 * isHidden check of their own, and a failure in one fails the whole text. Empty children keep
 * their places.
 */
export const drawRichText: DrawComponent<'RICH_TEXT'> = (model, drawing) =>
  createElement(
    RichText,
    {
      ellipsizeMode: model.ellipsizeMode,
      flexShrink: model.flexShrink,
      markdown: model.markdown,
      markdownOnLinkPressConfig: makeOnLinkPress(model, drawing.onAction),
      numberOfLines: model.numberOfLines,
      testID: model.testID,
      textAlignment: model.textAlignment,
      textAttributes: model.textAttributes && textAttributesFromZML(model.textAttributes),
      textType: model.textType,
    },
    // Whatever type they state, texts within a text are texts.
    ...(model.children ?? []).map(
      (child) => child && drawRichText(child as ZMLComponentModelOf<'RICH_TEXT'>, drawing),
    ),
  );

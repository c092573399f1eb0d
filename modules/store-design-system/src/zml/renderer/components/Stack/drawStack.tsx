/*
 * Lays out a list of children along an axis, each drawn by draw. Missing children give an empty
 * stack.
 */
import { createElement } from 'react';
import { Stack } from '../../../../layout';
import type { DrawComponent } from '../../Drawing';
import { spokenProps } from '../../spokenProps';

/**
 * Children are spread as separate arguments, because React would ask for keys in an array. A
 * hidden child is drawn as null and so still holds its place for those after it.
 */
export const drawStack: DrawComponent<'STACK'> = (model, drawing) =>
  createElement(
    Stack,
    {
      ...spokenProps(model, drawing),
      alignContent: model.alignContent,
      alignment: model.alignment,
      axis: model.axis,
      backgroundColor: model.backgroundColor,
      distribution: model.distribution,
      height: model.height,
      opacity: model.opacity,
      padding: model.padding,
      paddingHorizontal: model.paddingHorizontal,
      paddingVertical: model.paddingVertical,
      spacing: model.spacing,
      testID: model.testID,
      width: model.width,
      wrap: model.wrap,
    },
    // Children by their places, which documents keep: they have no keys.
    ...(model.children ?? []).map(drawing.draw),
  );

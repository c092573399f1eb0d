/*
 * Draws a button that is plain text, in one of two theme colors.
 */
import type { TextStyle } from 'react-native';
import { TextButton } from '../../../../buttons';
import { Color } from '../../../../theme';
import { accessibilityPropsFromZML } from '../../../../zmlMappers';
import { actionOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';

/**
 * Any style but "PRIMARY", a missing one included, gives the grey. The cast of textDecoration
 * serves the types and checks nothing at run time.
 */
export const drawTextButton: DrawComponent<'TEXT_BUTTON'> = (model, drawing) => (
  <TextButton
    {...accessibilityPropsFromZML(model, drawing.isScreenReaderEnabled, drawing.onAction)}
    color={model.style === 'PRIMARY' ? Color.Red1 : Color.Grey3}
    onPress={actionOf(model.onPress, drawing)}
    testID={model.testID}
    textDecoration={model.textDecoration as TextStyle['textDecorationLine']}
    title={model.title}
  />
);

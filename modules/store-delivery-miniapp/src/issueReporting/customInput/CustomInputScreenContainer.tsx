/*
 * Prefills the text form with the comment from the store; mode, custom issue and handlers come
 * from the parent.
 */
import { connect } from 'react-redux';
import { selectComment } from '../../shared/sharedSelectors';
import type { RootState } from '../../store';
import { CustomInputScreen } from './CustomInputScreen';

export const CustomInputScreenContainer = connect((state: RootState) => ({
  comment: selectComment(state),
}))(CustomInputScreen);

/*
 * Connects the positive feedback screen to the store: two selectors supply the request state and
 * the screen state, and four action creators are bound to dispatch. The delivery id, the rating
 * and the navigation callbacks come from the parent.
 */
import { connect } from 'react-redux';
import { retrieveTipConfig, setFeedbackText } from '../shared/sharedSlice';
import type { RootState } from '../store';
import { PositiveFeedbackScreen } from './PositiveFeedbackScreen';
import {
  selectGiveFeedbackState,
  selectPositiveFeedbackScreenState,
} from './positiveFeedbackSelectors';
import { giveFeedback, rate } from './positiveFeedbackSlice';

export const PositiveFeedbackScreenContainer = connect(
  (state: RootState) => ({
    giveFeedbackState: selectGiveFeedbackState(state),
    screenState: selectPositiveFeedbackScreenState(state),
  }),
  { giveFeedback, rate, retrieveTipConfig, setFeedbackText },
)(PositiveFeedbackScreen);

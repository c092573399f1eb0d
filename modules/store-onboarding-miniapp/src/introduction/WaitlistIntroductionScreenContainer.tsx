/*
 * Connects the introduction screen to the store: it passes the load state in and turns both the
 * mount and the retry into the same `retrieveIntro` action.
 */
import type { Dispatch } from '@reduxjs/toolkit';
import { connect } from 'react-redux';
import type { RootState } from '../store';
import { WaitlistIntroductionScreen } from './WaitlistIntroductionScreen';
import { retrieveIntro, selectScreenState } from './waitlistIntroductionSlice';

const mapStateToProps = (state: RootState) => ({ state: selectScreenState(state) });

const mapDispatchToProps = (dispatch: Dispatch) => {
  // `void` drops the dispatched action, so the screen's mount effect returns no value to React.
  const load = () => void dispatch(retrieveIntro());
  return { onComponentDidMount: load, onErrorRetryPress: load };
};

export const WaitlistIntroductionScreenContainer = connect(
  mapStateToProps,
  mapDispatchToProps,
)(WaitlistIntroductionScreen);

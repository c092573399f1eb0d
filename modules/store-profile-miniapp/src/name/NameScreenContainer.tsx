import { connect } from 'react-redux';
import type { RootState } from '../store';
import { NameScreen } from './NameScreen';
import { nameSlice, selectSubmitName, selectUserState } from './nameSlice';

const mapStateToProps = (state: RootState) => ({
  submitNameState: selectSubmitName(state),
  userState: selectUserState(state),
});

export const NameScreenContainer = connect(mapStateToProps, {
  onComponentWillUnmount: nameSlice.actions.reset,
  onSubmit: nameSlice.actions.submitName,
})(NameScreen);

/*
 * Supplies the article selection screen with its state and with the actions that fetch the
 * delivery and store or remove reports. `deliveryId`, `issueType` and `navigation` have to come
 * from the parent.
 */
import { connect } from 'react-redux';
import { retrieveDelivery } from '../../shared/sharedSlice';
import type { RootState } from '../../store';
import { selectArticleSelectionScreenState } from '../issueReportingSelectors';
import { removeArticleIssueReport, updateOrAddArticleIssueReport } from '../issueReportingSlice';
import { ArticleSelectionScreen } from './ArticleSelectionScreen';

export const ArticleSelectionScreenContainer = connect(
  (state: RootState) => ({ screenState: selectArticleSelectionScreenState(state) }),
  { removeArticleIssueReport, retrieveDelivery, updateOrAddArticleIssueReport },
)(ArticleSelectionScreen);

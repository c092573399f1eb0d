/*
 * Connects the issue selection sheet to the store: the selector supplies `screenState`, and three
 * slice actions arrive as props that dispatch when called.
 */
import { connect } from 'react-redux';
import type { RootState } from '../../store';
import { selectArticleIssueSelectionScreenState } from '../issueReportingSelectors';
import {
  removeArticleIssueReport,
  retrieveArticleFeedbackClassifications,
  updateOrAddArticleIssueReport,
} from '../issueReportingSlice';
import { ArticleIssueSelectionScreen } from './ArticleIssueSelectionScreen';

/**
 * The screen receives `updateOrAddArticleIssueReport` under the shorter prop name
 * `updateArticleIssueReport`.
 */
export const ArticleIssueSelectionScreenContainer = connect(
  (state: RootState) => ({ screenState: selectArticleIssueSelectionScreenState(state) }),
  {
    removeArticleIssueReport,
    retrieveArticleFeedbackClassifications,
    updateArticleIssueReport: updateOrAddArticleIssueReport,
  },
)(ArticleIssueSelectionScreen);

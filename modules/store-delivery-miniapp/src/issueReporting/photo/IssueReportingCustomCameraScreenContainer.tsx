/*
 * Gives the camera screen its two Redux actions without subscribing it to state, passing
 * `updateOrAddArticleIssueReport` under a shorter prop name.
 */
import { connect } from 'react-redux';
import { removeArticleIssueReport, updateOrAddArticleIssueReport } from '../issueReportingSlice';
import { IssueReportingCustomCameraScreen } from './IssueReportingCustomCameraScreen';

export const IssueReportingCustomCameraScreenContainer = connect(null, {
  removeArticleIssueReport,
  updateArticleIssueReport: updateOrAddArticleIssueReport,
})(IssueReportingCustomCameraScreen);

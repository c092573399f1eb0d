import type { StackNavigationProp } from '@react-navigation/stack';
import type { FeedbackConfirmationState } from './issueReporting/confirmation/FeedbackConfirmationState';
import type { ArticleIssueReport } from './issueReporting/viewModels';
import type { Id, IssueType } from './repositories';

export enum DeliveryFeedbackRoute {
  DeliveryTipping = 'DeliveryTipping',
  PositiveRating = 'PositiveRating',
  TipConfirmation = 'TipConfirmation',
}

export enum IssueReportingRoute {
  ArticleSelection = 'ArticleSelection',
  CustomCamera = 'CustomCamera',
  CustomInput = 'CustomInput',
  DeliveryStatusComment = 'DeliveryStatusComment',
  FeedbackConfirmation = 'FeedbackConfirmation',
  FeedbackResolution = 'FeedbackResolution',
  IssueSelection = 'IssueSelection',
  IssuesOverview = 'IssuesOverview',
}

export enum TipConfirmationRoute {
  TipConfirmation = 'TipConfirmation',
}

export enum RemoveSellingUnitFromDeliveryRoute {
  SellingUnitSelection = 'SellingUnitSelection',
}

/** What the custom input screen asks for. */
export enum InputMode {
  /** The comment on the whole report. */
  Comment = 'Comment',
  CustomIssue = 'CustomIssue',
  /** The description of an article for which the server offers no classifications. */
  EmptyClassifications = 'EmptyClassifications',
}

export enum IssueReportingImageType {
  /** The report is already on the overview. */
  Existing = 'EXISTING',
  /** The report was just classified. Leaving the camera without a photo withdraws it. */
  New = 'NEW',
}

export enum DeliveryStatusCommentScreenMode {
  General = 'GENERAL',
  Late = 'LATE',
}

export type FeedbackRoutes = {
  [IssueReportingRoute.IssueSelection]: undefined;
  [IssueReportingRoute.ArticleSelection]: { issueType: IssueType };
  [IssueReportingRoute.CustomCamera]: {
    articleIssueReport: ArticleIssueReport;
    imageType: IssueReportingImageType;
  };
  [IssueReportingRoute.IssuesOverview]: undefined;
  [IssueReportingRoute.CustomInput]: {
    inputMode: InputMode;
    customIssue?: string;
    onSubmit: (text: string) => void;
  };
  [IssueReportingRoute.DeliveryStatusComment]: { mode: DeliveryStatusCommentScreenMode };
  [IssueReportingRoute.FeedbackResolution]: { availableOptions: string[] };
  [IssueReportingRoute.FeedbackConfirmation]: {
    state: FeedbackConfirmationState;
    feedbackResolution?: string;
    reportId?: Id;
  };
  [DeliveryFeedbackRoute.PositiveRating]: undefined;
  [DeliveryFeedbackRoute.DeliveryTipping]: undefined;
  [DeliveryFeedbackRoute.TipConfirmation]: undefined;
};

export type FeedbackNavigation = StackNavigationProp<FeedbackRoutes>;

export enum ScreenName {
  ArticleSelection = 'article_selection',
  CustomCamera = 'custom_camera',
  DeliveryPositiveRating = 'delivery_positive_rating',
  DeliveryRating = 'delivery_rating',
  DeliveryStatusComment = 'delivery_status_comment',
  DeliveryTipping = 'delivery_tipping',
  DeliveryTippingConfirmation = 'delivery_tipping_confirmation',
  FeedbackConfirmation = 'feedback_confirmation',
  FeedbackResolution = 'feedback_resolution',
  RemoveSellingUnitFromDelivery = 'remove_selling_unit_from_delivery',
}

/** For all three roots. The issue selection tracks itself, once its delivery has loaded. */
export const analyticsScreenNames = {
  [IssueReportingRoute.ArticleSelection]: ScreenName.ArticleSelection,
  [IssueReportingRoute.CustomCamera]: ScreenName.CustomCamera,
  [IssueReportingRoute.DeliveryStatusComment]: ScreenName.DeliveryStatusComment,
  [IssueReportingRoute.FeedbackConfirmation]: ScreenName.FeedbackConfirmation,
  [IssueReportingRoute.FeedbackResolution]: ScreenName.FeedbackResolution,
  [DeliveryFeedbackRoute.PositiveRating]: ScreenName.DeliveryPositiveRating,
  [DeliveryFeedbackRoute.DeliveryTipping]: ScreenName.DeliveryTipping,
  [DeliveryFeedbackRoute.TipConfirmation]: ScreenName.DeliveryTippingConfirmation,
  [RemoveSellingUnitFromDeliveryRoute.SellingUnitSelection]:
    ScreenName.RemoveSellingUnitFromDelivery,
};

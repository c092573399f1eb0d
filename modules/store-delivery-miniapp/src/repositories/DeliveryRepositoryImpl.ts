import {
  type FileUploadClient,
  format,
  type NetworkClient,
  parseResponse,
  type UploadFile,
} from 'lumtor-store-core';
import { defer, switchMap } from 'rxjs';
import {
  type DeliveryFeedbackReason,
  DeliveryFeedbackResolution,
  DeliverySchema,
  FeedbackReceiptSchema,
  type Id,
  type IssueType,
  ResolutionOptionsSchema,
} from './schemas';

enum DeliveryPath {
  AddFeedbackReport = 'deliveries/%s/feedback',
  Delivery = 'deliveries/%s',
  IssueResolutionOptions = 'deliveries/%s/issue-resolution-options',
  SubmitRating = 'deliveries/%s/rating',
  UploadImages = 'deliveries/%s/feedback/%s/article/%s/images',
}

enum DeliveryParam {
  Articles = 'articles',
  DeliveryRating = 'rating',
  DesiredResolution = 'desired_resolution',
  Reason = 'reason',
  Text = 'text',
}

export interface DeliveryFeedbackArticle {
  articleId: string;
  quantity: number;
  issueType: IssueType;
  articleFeedbackClassificationIds: Id[];
  reason: DeliveryFeedbackReason;
  feedbackComment: string | null;
}

/** The server tells an absent key, null and "" apart. Undefined values are left out. */
export interface DeliveryFeedbackPayload {
  deliveryId: Id;
  articles: DeliveryFeedbackArticle[];
  text?: string;
  desiredResolution?: string;
  reason: DeliveryFeedbackReason | null;
}

/** A browser's "blob:" and "data:" URIs have no file name; their content knows its type. */
const describeUnnamedImage = async (uri: string, index: number) => {
  const content = await (await fetch(uri)).blob();
  const type = content.type.startsWith('image/') ? content.type : 'image/jpeg';
  return { type, filename: `photo-${index + 1}.${type.slice('image/'.length)}` };
};

const describeImageFile = (uri: string) => {
  const filename = uri.slice(uri.lastIndexOf('/') + 1);
  const extension = /\.([^.]+)$/.exec(filename)?.[1] ?? 'jpg';
  return {
    type: extension.toLowerCase() === 'jpg' ? 'image/jpeg' : `image/${extension}`,
    filename,
  };
};

const toUploadFile = async (uri: string, index: number): Promise<UploadFile> => ({
  uri,
  name: 'images',
  ...(/^(blob|data):/.test(uri) ? await describeUnnamedImage(uri, index) : describeImageFile(uri)),
});

export class DeliveryRepositoryImpl {
  constructor(
    private readonly client: NetworkClient,
    private readonly uploadClient: FileUploadClient,
  ) {}

  getDelivery(deliveryId: Id) {
    return this.client
      .get(format(DeliveryPath.Delivery, deliveryId))
      .pipe(parseResponse(DeliverySchema, 'GET delivery'));
  }

  issueResolutionOptions({
    articles,
    deliveryId,
    desiredResolution,
    text,
  }: DeliveryFeedbackPayload) {
    return this.post(DeliveryPath.IssueResolutionOptions, deliveryId, {
      [DeliveryParam.Text]: text,
      [DeliveryParam.DesiredResolution]: desiredResolution,
      [DeliveryParam.Articles]: articles,
    }).pipe(parseResponse(ResolutionOptionsSchema, 'POST issue resolution options'));
  }

  addDeliveryFeedback({
    articles,
    deliveryId,
    desiredResolution,
    reason,
    text,
  }: DeliveryFeedbackPayload) {
    return this.postFeedback(deliveryId, {
      [DeliveryParam.Articles]: articles,
      [DeliveryParam.Text]: text,
      [DeliveryParam.DesiredResolution]: desiredResolution,
      [DeliveryParam.Reason]: reason,
    });
  }

  submitDeliveryStatusComment(deliveryId: Id, reason: DeliveryFeedbackReason, text?: string) {
    return this.postFeedback(deliveryId, {
      [DeliveryParam.Text]: text,
      [DeliveryParam.Reason]: reason,
      [DeliveryParam.DesiredResolution]: DeliveryFeedbackResolution.ForcedReport,
    });
  }

  rateDelivery(deliveryId: Id, rating: number) {
    return this.post(DeliveryPath.SubmitRating, deliveryId, {
      [DeliveryParam.DeliveryRating]: rating,
    });
  }

  uploadImagesOfArticleToReportOfDelivery(
    articleId: string,
    deliveryId: Id,
    reportId: Id,
    imageUris: readonly string[],
  ) {
    return defer(() => Promise.all(imageUris.map(toUploadFile))).pipe(
      switchMap((files) =>
        this.uploadClient.put(
          format(DeliveryPath.UploadImages, deliveryId, reportId, articleId),
          files,
        ),
      ),
    );
  }

  private postFeedback(deliveryId: Id, body: object) {
    return this.post(DeliveryPath.AddFeedbackReport, deliveryId, body).pipe(
      parseResponse(FeedbackReceiptSchema, 'POST delivery feedback'),
    );
  }

  private post(path: DeliveryPath, deliveryId: Id, body: object) {
    return this.client.post(format(path, deliveryId), body);
  }
}

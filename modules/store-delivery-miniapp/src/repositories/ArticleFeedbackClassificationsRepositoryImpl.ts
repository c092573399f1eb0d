import { format, type NetworkClient, parseResponse } from 'lumtor-store-core';
import { ClassificationsSchema } from './schemas';

enum ArticleFeedbackClassificationsPath {
  Classifications = 'article-feedback-classifications/article/%s',
}

export class ArticleFeedbackClassificationsRepositoryImpl {
  constructor(private readonly client: NetworkClient) {}

  articleFeedbackClassifications(articleId: string) {
    return this.client
      .get(format(ArticleFeedbackClassificationsPath.Classifications, articleId))
      .pipe(parseResponse(ClassificationsSchema, 'GET article feedback classifications'));
  }
}

import * as v from 'valibot';
import { findCustomer } from '../../accounts';
import {
  commonErrors,
  count,
  type Feature,
  invalidData,
  nonBlank,
  route,
  validate,
} from '../../http';
import { saveUploads } from '../../images/uploads';
import { addFreeUnits, getCart } from '../cart';
import { findProduct } from '../products';
import { classificationIds, classificationsFor } from './classifications';
import {
  type Delivery,
  deliver,
  getDeliveries,
  reportableQuantity,
  requireDelivery,
  toDeliveryResponse,
} from './deliveries';

export { requireDelivery };

const issueType = v.picklist(['LOW_QUALITY', 'NOT_PRESENT']);

const Article = v.object({
  article_id: nonBlank,
  quantity: v.pipe(count, v.minValue(1)),
  issue_type: issueType,
  article_feedback_classification_ids: v.array(v.picklist(classificationIds)),
  reason: issueType,
  feedback_comment: v.nullable(v.pipe(v.string(), v.nonEmpty())),
});
type Article = v.InferOutput<typeof Article>;

const OptionsQuery = v.object({ text: v.optional(v.string()), articles: v.array(Article) });

const Feedback = v.object({
  articles: v.optional(v.array(Article), []),
  text: v.optional(v.string()),
  desired_resolution: v.picklist(['FORCED_REPORT', 'FREE_IN_BASKET', 'REFUND', 'REPORT']),
  reason: v.nullable(v.picklist(['TOO_LATE', 'UNKNOWN'])),
});

const Rating = v.object({ rating: v.pipe(count, v.maxValue(10)) });

function checkQuantities(delivery: Delivery, articles: Article[]): void {
  for (const { article_id: id } of articles) {
    const reported = articles
      .filter(({ article_id }) => article_id === id)
      .reduce((sum, { quantity }) => sum + quantity, 0);
    if (reported > reportableQuantity(delivery, id)) {
      throw invalidData(['articles'], 'More units were reported than were delivered');
    }
  }
}

/** An old delivery gets no options, and neither does a report without articles. */
function resolutionOptions({ daysFromNow }: Delivery, articles: Article[]): string[] {
  if (articles.length === 0 || daysFromNow < -3) return [];
  if (articles.every(({ issue_type }) => issue_type === 'NOT_PRESENT')) {
    return articles.length === 1 ? ['REFUND', 'FREE_IN_BASKET'] : ['REFUND'];
  }
  return ['FREE_IN_BASKET', 'REFUND', 'REPORT'];
}

const Arrival = v.object({ customer_id: nonBlank, delivery_id: nonBlank });

export const deliveriesFeature: Feature = {
  register(app, { state }) {
    app.post('/_control/deliver', async ({ body }) => {
      const { customer_id, delivery_id } = validate(Arrival, body);
      const customer = findCustomer({ state }, customer_id);
      if (!customer) throw invalidData(['customer_id']);
      if (!deliver({ state, customer }, delivery_id)) throw invalidData(['delivery_id']);
      return {};
    });
  },
  routes: [
    // For the host's own pages.
    route('GET api/deliveries', {}, (request) =>
      getDeliveries(request).map((delivery) => toDeliveryResponse(delivery, request)),
    ),

    route('GET api/deliveries/:id', {}, (request) =>
      toDeliveryResponse(requireDelivery(request, request.params.id), request),
    ),

    route('POST api/deliveries/:id/rating', { body: Rating }, (request) => {
      requireDelivery(request, request.params.id).rating = request.body.rating;
    }),

    route('POST api/deliveries/:id/issue-resolution-options', { body: OptionsQuery }, (request) => {
      const delivery = requireDelivery(request, request.params.id);
      checkQuantities(delivery, request.body.articles);
      return resolutionOptions(delivery, request.body.articles);
    }),

    route('POST api/deliveries/:id/feedback', { body: Feedback }, (request) => {
      const { articles, desired_resolution: resolution } = request.body;
      const delivery = requireDelivery(request, request.params.id);
      checkQuantities(delivery, articles);
      if (![...resolutionOptions(delivery, articles), 'FORCED_REPORT'].includes(resolution)) {
        throw invalidData(['desired_resolution']);
      }

      for (const { article_id: articleId, issue_type, quantity } of articles) {
        const reason = issue_type === 'NOT_PRESENT' ? 'PRODUCT_ABSENT' : 'PRODUCT_LOW_QUALITY';
        delivery.issues.push({ articleId, quantity, reason });
        if (resolution === 'FREE_IN_BASKET') {
          addFreeUnits(getCart(request), articleId, quantity);
        }
      }
      delivery.reportCount += 1;
      return { reportId: `report-${delivery.reportCount}` };
    }),

    route(
      'PUT api/deliveries/:id/feedback/:report/article/:article/images',
      { upload: true },
      (request) => {
        saveUploads(request, 'images');
      },
    ),

    route('GET api/article-feedback-classifications/article/:id', {}, ({ language, params }) => {
      const product = findProduct(params.id ?? '');
      if (!product) throw commonErrors.NOT_FOUND('No such article');
      return { articleFeedbackClassifications: classificationsFor(product.id, language) };
    }),
  ],
};

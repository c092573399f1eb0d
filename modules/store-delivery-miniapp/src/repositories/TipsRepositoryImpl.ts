import { format, type NetworkClient, parseResponse } from 'lumtor-store-core';
import { type Id, TipConfigSchema, TipSchema } from './schemas';

enum TipsPath {
  config = 'tips/delivery/%s/config',
  newTip = 'tips',
}

enum TipsParam {
  Comment = 'comment',
  DeliveryId = 'delivery_id',
  Value = 'value',
}

export class TipsRepositoryImpl {
  constructor(private readonly client: NetworkClient) {}

  getConfig(deliveryId: Id) {
    return this.client
      .get(format(TipsPath.config, deliveryId))
      .pipe(parseResponse(TipConfigSchema, 'GET tip config'));
  }

  /** Without a `value`, in cents, the tip is only a message. */
  submitTip(deliveryId: Id, value?: number, comment?: string) {
    return this.client
      .post(TipsPath.newTip, {
        [TipsParam.DeliveryId]: deliveryId,
        [TipsParam.Value]: value,
        [TipsParam.Comment]: comment,
      })
      .pipe(parseResponse(TipSchema, 'POST tips'));
  }
}

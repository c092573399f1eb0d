import type { Feature } from '../../http';
import { registerBankPage } from './bankPage';
import { getLedger } from './ledger';
import { errors } from './provider';

export { openBankPayment } from './bankPage';
export {
  cancel,
  createPayable,
  findPayable,
  getLedger,
  getOwnPayables,
  getPayments,
  type LedgerEntry,
  type Payable,
  requirePayable,
  voidOpenPayments,
} from './ledger';
export { completePayment, getCharging, initiatePayment } from './provider';

/** The payment provider, the bank's page and the ledger, behind orders, tips and debts. */
export const paymentsFeature: Feature = {
  errors,
  routes: [],
  register(app, context) {
    registerBankPage(app, context);
    app.get('/_control/ledger', async () => getLedger(context));
  },
};

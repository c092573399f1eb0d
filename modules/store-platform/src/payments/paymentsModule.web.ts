import { createButton, openSheet } from '../inAppBrowser/sheet.web';
import type { Spec } from './NativeLumtorPayments';

/** Long enough to read the result. */
const RESULT_DURATION = 400;

let showResult: ((isSuccess: boolean) => void) | undefined;

const createLine = (text: string, style: string) => {
  const line = document.createElement('p');
  line.textContent = text;
  line.style.cssText = `margin:0 0 16px;text-align:center;${style}`;
  return line;
};

/** A stand-in for the system's payment sheet, on which a developer picks the outcome. */
export const paymentsModule: Spec | null | undefined = {
  requestApplePayPayment: ({ currencyCode: currency, displayItems: [item] }) =>
    new Promise((resolve, reject) => {
      const { close, content } = openSheet('Apple Pay');
      const amount = new Intl.NumberFormat('en', { style: 'currency', currency });
      const status = createLine('Test payment: nothing is charged.', 'color:#5b534e');
      status.role = 'status';

      const buttons = [
        createButton('Authorise', true, () => {
          for (const button of buttons) button.style.visibility = 'hidden';
          status.textContent = 'Processing…';
          showResult = (isSuccess) => {
            status.textContent = isSuccess ? 'Done' : 'Payment not completed';
            setTimeout(close, RESULT_DURATION);
          };
          resolve(`test-token+${Date.now()}==`);
        }),
        createButton('Fail', false, () => {
          close();
          reject(new Error('The payment sheet failed'));
        }),
        createButton('Cancel', false, () => {
          close();
          resolve(null);
        }),
      ];
      content.style.padding = '24px 16px 16px';
      content.append(
        createLine(`Apple Pay · ${item?.label ?? ''}`, 'font-weight:600'),
        createLine(amount.format(item?.amount ?? 0), 'font-size:32px;font-weight:700'),
        status,
        ...buttons,
      );
      buttons[0]?.focus();
    }),

  completeApplePayPayment(isSuccess) {
    showResult?.(isSuccess);
    showResult = undefined;
  },

  collectPayPalDeviceData: () => undefined,
};

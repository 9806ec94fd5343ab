import type { InstallmentsDocument } from '#/core/records/payments';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setInstallments } from '#/core/store/checkout';

import { toResult } from '../clients/result';
import { postToGateway, getCountryGatewaySettings } from './gateway';
import { toMinorUnits } from './minorUnits';
import { remoteSignature } from './signature';

/** The plans by which the banks let a card pay this amount. */
export const getPayfortInstallments = (total: number) =>
  toResult(async () => {
    const command = 'GET_INSTALLMENTS_PLANS';
    const { language, currency } = store.getState().auth;
    const question = { language, amount: toMinorUnits(total), currency: currency ?? 'AED' };
    const signature = await remoteSignature({ command, ...question });
    return postToGateway<InstallmentsDocument>(
      getCountryGatewaySettings().payfortGetInstallmentsApi,
      {
        ...question,
        query_command: command,
        signature,
      },
    );
  }, logError);

/** The total whose plans are on their way. */
let awaited: number | undefined;

/**
 * The card form shows the plans when they come; nothing waits for them. When they fail, those for an
 * earlier total go: their amounts are no longer right.
 */
export async function loadInstallments(total: number) {
  if (total === awaited) return;
  awaited = total;
  const { data: plans } = await getPayfortInstallments(total);
  if (awaited === total) awaited = undefined;
  const { cartData, payfortInstallments: earlier } = store.getState().cart;
  if (cartData.grandTotal !== total) return;
  if (plans ?? earlier) store.dispatch(setInstallments({ ...plans, total }));
}

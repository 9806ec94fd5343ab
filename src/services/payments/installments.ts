import type { InstallmentsDocument } from '#/core/records/payments';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setInstallments } from '#/core/store/checkout';

import { toResult } from '../clients/result';
import { postToGateway, getCountryGatewaySettings } from './gateway';
import { toMinorUnits } from './minorUnits';
import { remoteSignature } from './signature';

/** The banks’ instalment plans for this amount. */
export const getPayfortInstallments = (total: number) =>
  toResult(async () => {
    const command = 'GET_INSTALLMENTS_PLANS';
    const { language, currency } = store.getState().auth;
    const params = { language, amount: toMinorUnits(total), currency: currency ?? 'AED' };
    const signature = await remoteSignature({ command, ...params });
    return postToGateway<InstallmentsDocument>(
      getCountryGatewaySettings().payfortGetInstallmentsApi,
      {
        ...params,
        query_command: command,
        signature,
      },
    );
  }, logError);

/** The total whose plans are being loaded. */
let loadingTotal: number | undefined;

/**
 * Loads the plans for the card form in the background. If that fails, plans for a previous total
 * are removed, as their amounts are outdated.
 */
export async function loadInstallments(total: number) {
  if (total === loadingTotal) return;
  loadingTotal = total;
  const { data: plans } = await getPayfortInstallments(total);
  if (loadingTotal === total) loadingTotal = undefined;
  const { cartData, payfortInstallments: previousPlans } = store.getState().cart;
  if (cartData.grandTotal !== total) return;
  if (plans ?? previousPlans) store.dispatch(setInstallments({ ...plans, total }));
}

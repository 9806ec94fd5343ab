import { env } from '#/core/config/env';
import type { InstallmentsDocument } from '#/core/records/payments';
import { logError } from '#/core/report';
import { http, joinAddress } from '#/platform/http';

import { resultOf } from '../clients/result';
import { toMinorUnits } from './minorUnits';
import { remoteSignature } from './signature';

/** The plans by which the banks let a card pay this amount. */
export const getPayfortInstallments = ({
  language = 'en',
  amount,
  currency,
  payfortSignatureEndpoint,
  payfortGetInstallmentsApi = joinAddress(env.VL_PAYMENT_SERVICE, '/gateway/installments/list'),
}: {
  language?: string;
  amount: number;
  currency: string;
  payfortSignatureEndpoint?: string;
  payfortGetInstallmentsApi?: string;
}) =>
  resultOf(async () => {
    const command = 'GET_INSTALLMENTS_PLANS';
    const question = { language, amount: toMinorUnits(amount), currency };
    const signature = await remoteSignature({ command, ...question }, payfortSignatureEndpoint);
    return http<InstallmentsDocument>(payfortGetInstallmentsApi, '', {
      method: 'POST',
      body: { ...question, query_command: command, signature },
    });
  }, logError);

import { useEffect, useState } from 'react';

import { PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import type { InstallmentPlan } from '#/core/records/payments';
import { useAppSelector } from '#/core/store';
import { getCardBin, useInstallmentIssuer } from '#/screens/account/cards/savedCard';
import { getCountryGatewaySettings } from '#/services/payments/gateway';
import { loadInstallments } from '#/services/payments/installments';

import { showOrderChangedToast } from '../../orderChanged';
import type { InstallmentDetails, SelectedPlan } from '../pay';

interface Selection {
  planCode: string;
  issuerCode?: string;
  bin?: string;
}

/** The instalment plans for a card, and the selected one. */
export function useInstallments(cardNumber: string) {
  const isLoading = useLoadPlans();
  const issuer = useInstallmentIssuer(cardNumber);
  const bin = getCardBin(cardNumber);
  const [selection, setSelection] = useState<Selection>();
  // Plans are specific to a bank.
  const isForCard = issuer ? selection?.issuerCode === issuer.issuer_code : selection?.bin === bin;
  if (selection && !isForCard) setSelection(undefined);

  // When the total changes, the selected plan is kept with its new amounts.
  const plan = issuer?.plan_details?.find(({ plan_code }) => plan_code === selection?.planCode);
  const selected: SelectedPlan | undefined = issuer && plan && { issuer, plan };
  return {
    issuer,
    selected,
    isLoading,
    selectPlan: (plan?: InstallmentPlan) =>
      setSelection(plan && { planCode: plan.plan_code, issuerCode: issuer?.issuer_code, bin }),
    /** Submits with the selected plan, if any. If its terms have changed, shows a toast instead. */
    submitWithPlan(onSubmit: (details?: InstallmentDetails) => void) {
      if (!selection || (selected && !isLoading)) return onSubmit(issuer && { issuer, plan });
      // The plan isn’t available for the current total.
      if (!isLoading) setSelection(undefined);
      showOrderChangedToast();
    },
  };
}

/**
 * Plans depend on the total, so they’re reloaded when it changes. Returns whether they’re loading.
 */
function useLoadPlans(): boolean {
  const { grandTotal = 0, paymentMethod } = useAppSelector((state) => state.cart.cartData);
  const plannedTotal = useAppSelector((state) => state.cart.payfortInstallments?.total);
  const total = Number(grandTotal);
  const isCardPayment = paymentMethod?.code === PAYMENT_TYPE_PAYFORT;
  useEffect(() => {
    if (
      isCardPayment &&
      total !== plannedTotal &&
      getCountryGatewaySettings().installmentsAvailable
    ) {
      void loadInstallments(total);
    }
  }, [isCardPayment, total, plannedTotal]);
  return plannedTotal !== undefined && plannedTotal !== total;
}

export type InstallmentSelection = ReturnType<typeof useInstallments>;

import { useEffect, useState } from 'react';

import { PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import type { InstallmentPlan } from '#/core/records/payments';
import { useAppSelector } from '#/core/store';
import { getCardBin, useInstallmentIssuer } from '#/screens/account/cards/savedCard';
import { getCountryGatewaySettings } from '#/services/payments/gateway';
import { loadInstallments } from '#/services/payments/installments';

import { showOrderChangedToast } from '../../compareOrders';
import type { ChosenPlan } from '../pay';

interface Choice {
  planCode: string;
  /** Whose plan it is, and for which card. */
  issuerCode?: string;
  bin?: string;
}

/** How a card can be paid off month by month, and the plan that the shopper has chosen. */
export function useInstallments(cardNumber: string) {
  const isLoading = useCurrentPlans();
  const issuer = useInstallmentIssuer(cardNumber);
  const bin = getCardBin(cardNumber);
  const [choice, setChoice] = useState<Choice>();
  // Another bank has plans of its own.
  const isForCard = issuer ? choice?.issuerCode === issuer.issuer_code : choice?.bin === bin;
  if (choice && !isForCard) setChoice(undefined);

  // The amounts change with the total; the plan stays.
  const plan = issuer?.plan_details?.find(({ plan_code }) => plan_code === choice?.planCode);
  const chosen: ChosenPlan | undefined = issuer && plan && { issuer, plan };
  return {
    issuer,
    chosen,
    isLoading,
    choose: (wanted?: InstallmentPlan) =>
      setChoice(wanted && { planCode: wanted.plan_code, issuerCode: issuer?.issuer_code, bin }),
    /** Goes on with what the shopper has read of the plan, if one was chosen. */
    withValidPlan(goOn: (plan?: ChosenPlan) => void) {
      if (!choice || (chosen && !isLoading)) return goOn(chosen);
      // The total of now cannot be paid off like that.
      if (!isLoading) setChoice(undefined);
      showOrderChangedToast();
    },
  };
}

/** The plans are for one total: those for another are asked for. Tells whether they are on their way. */
function useCurrentPlans(): boolean {
  const { grandTotal = 0, paymentMethod } = useAppSelector((state) => state.cart.cartData);
  const plannedTotal = useAppSelector((state) => state.cart.payfortInstallments?.total);
  const total = Number(grandTotal);
  const isByCard = paymentMethod?.code === PAYMENT_TYPE_PAYFORT;
  useEffect(() => {
    if (isByCard && total !== plannedTotal && getCountryGatewaySettings().installmentsAvailable) {
      void loadInstallments(total);
    }
  }, [isByCard, total, plannedTotal]);
  return plannedTotal !== undefined && plannedTotal !== total;
}

export type InstallmentSelection = ReturnType<typeof useInstallments>;

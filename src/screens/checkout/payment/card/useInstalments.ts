import { useState } from 'react';

import type { InstallmentPlan } from '#/core/records/payments';
import { useIssuer } from '#/screens/account/cards/savedCard';

import type { ChosenPlan } from '../pay';

/** How a card can be paid off month by month, and the plan that the shopper has chosen. */
export function useInstalments(cardNumber: string) {
  const issuer = useIssuer(cardNumber);
  const [choice, setChoice] = useState<{ issuerCode?: string; planCode: string }>();
  // Another bank has plans of its own.
  if (choice && choice.issuerCode !== issuer?.issuer_code) setChoice(undefined);

  // The amounts change with the total; the plan stays.
  const plan = issuer?.plan_details?.find(({ plan_code }) => plan_code === choice?.planCode);
  const chosen: ChosenPlan | undefined = issuer && plan && { issuer, plan };
  return {
    issuer,
    chosen,
    choose: (wanted?: InstallmentPlan) =>
      setChoice(wanted && { issuerCode: issuer?.issuer_code, planCode: wanted.plan_code }),
  };
}

export type InstalmentChoice = ReturnType<typeof useInstalments>;

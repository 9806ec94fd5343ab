import { ScrollView, StyleSheet, View } from 'react-native';

import {
  ControlLabel,
  LoadingOverlay,
  outline,
  palette,
  TextLink,
  Toggle,
  Touchable,
  useFrameSize,
  useLanguage,
  VelmoraText,
} from '#/components';
import { isolateLtr, replaceVariables } from '#/core/format';
import { openUrl } from '#/core/links';
import type { InstallmentPlan } from '#/core/records/payments';
import { Image } from '#/platform/image';

import type { ChosenPlan } from '../pay';
import { useCardTexts } from './texts';
import type { InstallmentSelection } from './useInstallments';

/** Lets a card be paid off month by month, where its bank does that. */
export function InstallmentPlans({ issuer, chosen, isLoading, choose }: InstallmentSelection) {
  const texts = useCardTexts();
  const language = useLanguage();
  const { width } = useFrameSize();
  if (!issuer) return null;

  const plans = issuer.plan_details ?? [];
  const label = replaceVariables(texts.installmentRateHeader, {
    interestRate: (plans[0]?.fee_display_value ?? 0) / 100,
  });
  const isOn = !!chosen;
  const change = () => choose(isOn ? undefined : plans[0]);
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Toggle label={label} currentState={isOn} onPress={change} />
        <ControlLabel variant="T13" flex onPress={change}>
          {label}
        </ControlLabel>
        <Image
          source={language === 'ar' ? issuer.issuer_logo_ar : issuer.issuer_logo_en}
          fit="contain"
          style={
            texts.emiIssuerLogo[issuer.issuer_name_en ?? ''] ?? { width: width / 4.5, height: 24 }
          }
        />
      </View>
      <ScrollView
        accessibilityRole="radiogroup"
        accessibilityLabel={label}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {plans.map((each) => (
          <PlanTile
            key={each.plan_code}
            plan={each}
            isOpen={isOn}
            isSelected={each === chosen?.plan}
            onPress={() => choose(each)}
          />
        ))}
      </ScrollView>
      {chosen && <Agreement {...chosen} />}
      {isLoading && <LoadingOverlay />}
    </View>
  );
}

interface PlanTileProps {
  plan: InstallmentPlan;
  isOpen: boolean;
  isSelected: boolean;
  onPress: () => void;
}

function PlanTile({ plan, isOpen, isSelected, onPress }: PlanTileProps) {
  const texts = useCardTexts();
  const currency = plan.currency_code;
  const months = replaceVariables(texts.installmentTitle, {
    numberOfInstallment: plan.number_of_installment,
  });
  const interest = { Percentage: texts.interest, Fixed: texts.fixed }[plan.fees_type ?? 'Fixed'];
  const fee = {
    Fixed: texts.plusProcessingFee,
    Percentage: texts.plusProcessingFeeInPercentage,
  }[plan.processing_fees_type ?? 'Fixed'];
  const interestFee = (plan.fee_display_value ?? 0) / 100;
  const feeAmount = (plan.processing_fees_amount ?? 0) / 100;
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected, disabled: !isOpen }}
      disabled={!isOpen}
      onPress={onPress}
      style={[styles.tile, isSelected && styles.chosen, !isOpen && styles.closed]}
    >
      <VelmoraText variant="T12">{months}</VelmoraText>
      <VelmoraText variant="T13" bold>
        {monthlyOf(plan)}
        <VelmoraText variant="T11">{texts.perMonth}</VelmoraText>
      </VelmoraText>
      {plan.fees_type && (
        <VelmoraText variant="T11">
          {replaceVariables(interest, { currency, interestFee })}
        </VelmoraText>
      )}
      {plan.processing_fees_type && (
        <VelmoraText variant="T11">{replaceVariables(fee, { currency, feeAmount })}</VelmoraText>
      )}
    </Touchable>
  );
}

const monthlyOf = ({ currency_code, amountPerMonth }: InstallmentPlan) =>
  isolateLtr(`${currency_code}\u00a0${amountPerMonth}`);

const withoutFee = {
  en: 'By placing this order, I agree to pay {monthly} a month for {noOfInstallments} months, with no processing fee.',
  ar: 'بتأكيد الطلب أوافق على دفع {monthly} شهرياً (عدد الأشهر: {noOfInstallments})، بلا رسوم معالجة.',
};

/** What the shopper agrees to with the order. */
function Agreement({ plan, issuer }: ChosenPlan) {
  const texts = useCardTexts();
  const language = useLanguage();
  const terms = language === 'ar' ? issuer.terms_and_condition_ar : issuer.terms_and_condition_en;
  const fee = plan.processing_fees_type ? (plan.processing_fees_amount ?? 0) / 100 : 0;
  const isFixed = plan.processing_fees_type === 'Fixed';
  const words = replaceVariables(fee > 0 ? texts.planDescription : withoutFee[language], {
    monthly: monthlyOf(plan),
    currencyCode: isFixed ? `${plan.currency_code} ` : '',
    amountPerMonth: plan.amountPerMonth,
    noOfInstallments: plan.number_of_installment,
    processingFeeAmount: isFixed ? fee : `${fee}%`,
  });
  return (
    <>
      <VelmoraText variant="T12">{words.replace(/ {2,}/g, ' ')}</VelmoraText>
      <View style={styles.terms}>
        <VelmoraText variant="T12">{texts.pre_TermsAndConditions}</VelmoraText>
        <TextLink label={texts.postTermsAndConditions} onPress={() => void openUrl(terms ?? '')} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  tile: {
    gap: 2,
    minWidth: 130,
    marginEnd: 10,
    padding: 10,
    ...outline(),
  },
  chosen: { borderColor: palette.black },
  closed: { opacity: 0.5 },
  terms: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
});

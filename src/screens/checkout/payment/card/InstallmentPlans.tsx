import { StyleSheet, View } from 'react-native';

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
import { HorizontalScrollView } from '#/platform/list';

import type { SelectedPlan } from '../pay';
import { useCardTexts } from './texts';
import type { InstallmentSelection } from './useInstallments';

/** Instalment plans of the card’s bank, if it has any. */
export function InstallmentPlans({
  issuer,
  selected,
  isLoading,
  selectPlan,
}: InstallmentSelection) {
  const texts = useCardTexts();
  const language = useLanguage();
  const { width } = useFrameSize();
  if (!issuer) return null;

  const plans = issuer.plan_details ?? [];
  const label = replaceVariables(texts.installmentRateHeader, {
    interestRate: (plans[0]?.fee_display_value ?? 0) / 100,
  });
  const isEnabled = !!selected;
  const togglePlan = () => selectPlan(isEnabled ? undefined : plans[0]);
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Toggle label={label} currentState={isEnabled} onPress={togglePlan} />
        <ControlLabel variant="T13" flex onPress={togglePlan}>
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
      <HorizontalScrollView>
        <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.tiles}>
          {plans.map((each) => (
            <PlanTile
              key={each.plan_code}
              plan={each}
              isEnabled={isEnabled}
              isSelected={each === selected?.plan}
              onPress={() => selectPlan(each)}
            />
          ))}
        </View>
      </HorizontalScrollView>
      {selected && <Agreement {...selected} />}
      {isLoading && <LoadingOverlay />}
    </View>
  );
}

interface PlanTileProps {
  plan: InstallmentPlan;
  isEnabled: boolean;
  isSelected: boolean;
  onPress: () => void;
}

function PlanTile({ plan, isEnabled, isSelected, onPress }: PlanTileProps) {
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
      accessibilityState={{ checked: isSelected, disabled: !isEnabled }}
      disabled={!isEnabled}
      onPress={onPress}
      style={[styles.tile, isSelected && styles.selected, !isEnabled && styles.disabled]}
    >
      <VelmoraText variant="T12">{months}</VelmoraText>
      <VelmoraText variant="T13" bold>
        {formatMonthlyAmount(plan)}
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

const formatMonthlyAmount = ({ currency_code, amountPerMonth }: InstallmentPlan) =>
  isolateLtr(`${currency_code}\u00a0${amountPerMonth}`);

const noFeeAgreement = {
  en: 'By placing this order, I agree to pay {monthly} a month for {noOfInstallments} months, with no processing fee.',
  ar: 'بتأكيد الطلب أوافق على دفع {monthly} شهرياً (عدد الأشهر: {noOfInstallments})، بلا رسوم معالجة.',
};

/** The plan’s terms, which the customer accepts by placing the order. */
function Agreement({ plan, issuer }: SelectedPlan) {
  const texts = useCardTexts();
  const language = useLanguage();
  const terms = language === 'ar' ? issuer.terms_and_condition_ar : issuer.terms_and_condition_en;
  const fee = (plan.processing_fees_amount ?? 0) / 100;
  const isFixed = plan.processing_fees_type === 'Fixed';
  // The description includes the fee, whose text depends on its type.
  const description = plan.processing_fees_type ? texts.planDescription : noFeeAgreement[language];
  const agreement = replaceVariables(description, {
    monthly: formatMonthlyAmount(plan),
    currencyCode: isFixed ? `${plan.currency_code} ` : '',
    amountPerMonth: plan.amountPerMonth,
    noOfInstallments: plan.number_of_installment,
    processingFeeAmount: isFixed ? fee : `${fee}%`,
  });
  return (
    <>
      <VelmoraText variant="T12">{agreement.replace(/ {2,}/g, ' ')}</VelmoraText>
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
  // Safari cuts off the bottom border if the tiles end between two pixels.
  tiles: { flexDirection: 'row', paddingBottom: 1 },
  tile: {
    gap: 2,
    minWidth: 130,
    marginEnd: 10,
    padding: 10,
    ...outline(),
  },
  selected: { borderColor: palette.black },
  disabled: { opacity: 0.5 },
  terms: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
});

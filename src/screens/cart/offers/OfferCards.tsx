import { StyleSheet, View } from 'react-native';

import {
  DashedLine,
  ErrorTextMesage,
  LoaderAnimation,
  outline,
  palette,
  TextLink,
  Touchable,
  VelmoraText,
} from '#/components';
import { openUrl } from '#/core/links';

import { useApplyCoupon } from './coupon';
import { CouponSuccessModal } from './CouponSuccessModal';
import { useOfferTexts } from './texts';

interface NonbankOfferCardProps {
  header?: string;
  desc?: string;
  coupon?: string;
}

/** A coupon that everyone can use. */
export function NonbankOfferCard({ header, desc, coupon = '' }: NonbankOfferCardProps) {
  const texts = useOfferTexts();
  const { apply, isApplying, error, hasFailed, isApplied } = useApplyCoupon(coupon);
  return (
    <View>
      <View style={styles.offer}>
        <VelmoraText variant="T14" bold>
          {header}
        </VelmoraText>
        <VelmoraText variant="T13">{desc}</VelmoraText>
        <DashedLine color={palette.grey_3} />
        <View style={styles.line}>
          <View style={styles.code}>
            <VelmoraText variant="T13" bold color={palette.green_4}>
              {coupon}
            </VelmoraText>
          </View>
          {isApplying ? (
            <LoaderAnimation width={20} />
          ) : (
            <TextLink
              label={texts.applyLabel}
              accessibilityLabel={`${texts.applyLabel} ${coupon}`}
              variant="T13"
              bold
              onPress={apply}
            />
          )}
        </View>
      </View>
      {hasFailed && <ErrorTextMesage errorMessage={error || texts.errorDefault} />}
      <CouponSuccessModal visible={isApplied} />
    </View>
  );
}

interface BankOfferCardProps {
  header?: string;
  middleTopText?: string;
  middleBottomText?: string;
  tandcLink?: string;
}

/** An offer for customers who pay with a bank’s card. */
export function BankOfferCard(props: BankOfferCardProps) {
  const { header, middleTopText, middleBottomText, tandcLink } = props;
  const { tcLbl } = useOfferTexts();
  return (
    <View style={[styles.offer, styles.bankOffer]}>
      <VelmoraText variant="T14" bold center color={palette.green_4} style={styles.badge}>
        {header}
      </VelmoraText>
      <View style={styles.text}>
        <VelmoraText variant="T13" bold>
          {middleTopText}
        </VelmoraText>
        <VelmoraText variant="T12">{middleBottomText}</VelmoraText>
        {tandcLink ? (
          <Touchable
            label={`${tcLbl}: ${header}`}
            onPress={() => openUrl(tandcLink)}
            hitSlop={14}
            style={styles.terms}
          >
            <VelmoraText variant="T11" bold color={palette.blue2}>
              {tcLbl}
            </VelmoraText>
          </Touchable>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  offer: {
    gap: 8,
    padding: 12,
    ...outline(6),
  },
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  code: {
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 4,
    borderColor: palette.green_4,
  },
  bankOffer: { flexDirection: 'row', alignItems: 'center' },
  badge: { width: 70 },
  text: { flex: 1, gap: 2 },
  terms: { alignSelf: 'flex-end' },
});

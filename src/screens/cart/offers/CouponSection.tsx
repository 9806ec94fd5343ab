import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, Loader, useLanguage, VelmoraText } from '#/components';
import { useQueryKeys } from '#/core/queryKeys';
import { errorToast } from '#/core/report';
import { useAppSelector } from '#/core/store';
import { getCartCoupons } from '#/services/catalogue';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';

import { CodeField } from './CodeField';
import { CouponAppliedCard } from './CouponAppliedCard';
import { useApplyCoupon, useCartCoupon } from './coupon';
import { CouponSuccessModal } from './CouponSuccessModal';
import { BankOfferCard, NonbankOfferCard } from './OfferCards';
import { useOfferTexts } from './texts';

/** The coupon on the cart or a field for its code, and the available offers. */
export function CouponSection() {
  const texts = useOfferTexts();
  const language = useLanguage();
  const country = useAppSelector((state) => state.auth.country);
  const {
    data: offers = [],
    isLoading,
    failureCount,
  } = useQuery({
    queryKey: useQueryKeys().cartCoupons,
    queryFn: () => unwrap(getCartCoupons({ country })),
    retry: retryUnlessRejected,
  });
  const coupons = offers.filter(({ isBankOffer }) => !isBankOffer);
  const bankOffers = offers.filter(({ isBankOffer }) => isBankOffer);
  return (
    <View style={styles.section}>
      <CouponField />
      {isLoading && failureCount === 0 && <Loader />}
      {coupons.length > 0 && <Heading>{texts.couponOffersLabel}</Heading>}
      {coupons.map((offer) => (
        <NonbankOfferCard
          key={offer._id}
          header={offer.cartPageDescription?.[language] ?? ''}
          desc={offer.cartPageTitle?.[language] ?? ''}
          coupon={offer.codes?.[0] ?? ''}
        />
      ))}
      {bankOffers.length > 0 && <Heading>{texts.bankOffersLabel}</Heading>}
      {bankOffers.map((offer) => (
        <BankOfferCard
          key={offer._id}
          header={offer.promoBadge?.[language] ?? ''}
          middleTopText={offer.cartPageTitle?.[language] ?? ''}
          middleBottomText={offer.cartPageDescription?.[language] ?? ''}
          tandcLink={offer.tcUrl?.[language] ?? ''}
        />
      ))}
    </View>
  );
}

const Heading = ({ children }: { children: string }) => (
  <VelmoraText variant="T16" bold accessibilityRole="header">
    {children}
  </VelmoraText>
);

function CouponField() {
  const texts = useOfferTexts();
  const [code, setCode] = useState('');
  const { apply, isApplying, error, hasFailed, isApplied } = useApplyCoupon(code, errorToast);
  const hasCoupon = !!useCartCoupon();
  return (
    <View>
      {hasCoupon ? (
        <CouponAppliedCard />
      ) : (
        <CodeField
          code={code}
          onChange={setCode}
          placeholder={texts.enterCouponLabel}
          buttonLabel={texts.confirmLabel}
          onApply={apply}
          isBusy={isApplying}
        />
      )}
      {hasFailed && !hasCoupon && (
        <ErrorTextMesage errorMessage={error || texts.somethingWentWrongLabel} />
      )}
      <CouponSuccessModal visible={isApplied} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 14, paddingVertical: 14 },
});

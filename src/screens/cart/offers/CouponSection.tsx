import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, Loader, useLanguage, VelmoraText } from '#/components';
import { useQueryKeys } from '#/core/queryKeys';
import { errorToast } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { setCartCoupons } from '#/core/store/checkout';
import { getCartCoupons } from '#/services/catalogue';
import { fetchIntoStore } from '#/services/clients/fetchIntoStore';
import { unwrap } from '#/services/clients/result';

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
  const { offers, isLoading } = useOffers();
  const coupons = offers.filter(({ isBankOffer }) => !isBankOffer);
  const bankOffers = offers.filter(({ isBankOffer }) => isBankOffer);
  return (
    <View style={styles.section}>
      <CouponField />
      {isLoading && offers.length === 0 && <Loader />}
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

/** The store country’s offers. Previously loaded ones are displayed until they’re updated. */
function useOffers() {
  const country = useAppSelector((state) => state.auth.country);
  const offers = useAppSelector((state) => state.cart.cartCoupons);
  const { isLoading } = useQuery({
    queryKey: useQueryKeys().cartCoupons,
    queryFn: () =>
      fetchIntoStore(
        () => unwrap(getCartCoupons({ country })),
        (coupons) => store.dispatch(setCartCoupons(coupons)),
      ),
  });
  return { offers, isLoading };
}

const styles = StyleSheet.create({
  section: { gap: 14, paddingVertical: 14 },
});

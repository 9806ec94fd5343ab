import { StyleSheet } from 'react-native';

import { palette, Popup, VelmoraText } from '#/components';
import { CelebrationAnimation } from '#/components/illustration/CelebrationAnimation';
import { COUPON_CODE_BLOCK } from '#/core/constants/componentKeys/cart';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { espTransform } from '#/core/format';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { useCartCoupon } from './coupon';

const defaults = {
  mabrook: 'Mabrook',
  happySaving: ' Happy saving',
  couponSuccessfulyAppliedMobile: ' Coupon code has been applied successfully ',
  youSavedLabel: ' You saved  ',
};

export function CouponSuccessModal({ visible = false }: { visible?: boolean }) {
  const texts = useTexts(SCREEN_NAME_MY_CART, COUPON_CODE_BLOCK, defaults);
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  const saving = espTransform(useCartCoupon()?.discount, { atCheckout: true });
  return (
    <Popup visible={visible} label={texts.couponSuccessfulyAppliedMobile} style={styles.card}>
      <VelmoraText variant="small" color={palette.black_3}>
        {texts.mabrook || defaults.mabrook}
      </VelmoraText>
      <CelebrationAnimation />
      <VelmoraText variant="base" mediumText color={palette.black_3}>
        {texts.happySaving}
      </VelmoraText>
      <VelmoraText variant="xxxsmall" center color={palette.grey_4}>
        {texts.couponSuccessfulyAppliedMobile}
      </VelmoraText>
      <VelmoraText variant="xxxsmall" color={palette.black_3}>
        {texts.youSavedLabel}
        <VelmoraText variant="base" mediumText color={palette.green_2}>
          {`${saving} ${currency ?? ''}`}
        </VelmoraText>
      </VelmoraText>
    </Popup>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 240,
    gap: 6,
    padding: 16,
    borderRadius: 4,
  },
});

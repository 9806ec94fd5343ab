import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { LoadFailure, Loader, OrdersHeader, palette, Screen, useLanguage } from '#/components';
import { EmptyList } from '#/components/illustration/EmptyList';
import type { AvailableCoupon } from '#/core/records/customer';
import { goBack } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { useAnswer } from '#/core/useAnswer';
import { getVouchersAndCouponsList } from '#/services/customer';

import { SignInFirst } from '../SignInFirst';
import { RedeemableItemsCard } from './RedeemableItemsCard';
import { useVoucherTexts } from './texts';
import { VoucherPages } from './VoucherPages';

const why = {
  en: 'Sign in to see your coupons and vouchers.',
  ar: 'سجّل الدخول لعرض قسائمك.',
};

/** The codes that the customer can redeem: a list, and a page for each. */
export function CouponsAndVouchers() {
  const texts = useVoucherTexts();
  const language = useLanguage();
  const { authToken, session } = useAppSelector((state) => state.auth);
  const [opened, setOpened] = useState<number>();
  const isOpen = opened !== undefined;
  return (
    <Screen
      headerColor={palette.grey_10}
      header={
        <OrdersHeader
          mainTitle={texts.header}
          handleOnPressFromParant
          onPress={() => (isOpen ? setOpened(undefined) : goBack())}
        />
      }
    >
      <View style={styles.panel}>
        {authToken ? (
          <Vouchers key={session} opened={opened} onOpen={setOpened} />
        ) : (
          <SignInFirst why={why[language]} />
        )}
      </View>
    </Screen>
  );
}

interface VouchersProps {
  /** The place of the voucher whose page is open. */
  opened?: number;
  onOpen: (place: number) => void;
}

function Vouchers({ opened, onOpen }: VouchersProps) {
  const texts = useVoucherTexts();
  const { data: vouchers, isLoading, refresh } = useAnswer(getVouchersAndCouponsList);
  if (!vouchers) {
    return isLoading ? <Loader /> : <LoadFailure onRetry={refresh} style={styles.fill} />;
  }
  if (vouchers.length === 0) {
    return (
      <EmptyList
        picture="emptyCoupons"
        title={texts.emptyLabelHeader}
        description={texts.emptyDEscription}
      />
    );
  }
  return opened === undefined ? (
    <VoucherList vouchers={vouchers} onOpen={onOpen} />
  ) : (
    <VoucherPages vouchers={vouchers} shown={opened} onShow={onOpen} />
  );
}

interface VoucherListProps extends Pick<VouchersProps, 'onOpen'> {
  vouchers: AvailableCoupon[];
}

const VoucherList = ({ vouchers, onOpen }: VoucherListProps) => (
  <ScrollView contentContainerStyle={styles.list}>
    {vouchers.map((voucher, place) => (
      <RedeemableItemsCard
        key={place}
        title={voucher.title}
        description={voucher.description}
        expiryDate={voucher.expiryDate}
        onPress={() => onOpen(place)}
      />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  panel: {
    flex: 1,
    marginTop: -10,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: palette.white,
    overflow: 'hidden',
  },
  fill: { flex: 1 },
  list: { gap: 12, padding: 16 },
});

import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { LoadFailure, Loader, OrdersHeader, palette, Screen } from '#/components';
import { EmptyState } from '#/components/illustration/EmptyState';
import { useQueryKeys } from '#/core/queryKeys';
import type { AvailableCoupon } from '#/core/records/customer';
import { goBack } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { unwrap } from '#/services/clients/result';
import { getVouchersAndCouponsList } from '#/services/customer';

import { SignInPrompt } from '../SignInPrompt';
import { RedeemableItemsCard } from './RedeemableItemsCard';
import { useVoucherTexts } from './texts';
import { VoucherCarousel } from './VoucherCarousel';

/** The customer’s coupons and vouchers, as a list or one per page. */
export function CouponsAndVouchers() {
  const texts = useVoucherTexts();
  const { authToken, session } = useAppSelector((state) => state.auth);
  const [openIndex, setOpenIndex] = useState<number>();
  const isOpen = openIndex !== undefined;
  return (
    <Screen
      headerColor={palette.grey_10}
      header={
        <OrdersHeader
          mainTitle={texts.header}
          handleOnPressFromParant
          onPress={() => (isOpen ? setOpenIndex(undefined) : goBack())}
        />
      }
    >
      <View style={styles.panel}>
        {authToken ? (
          <Vouchers key={session} openIndex={openIndex} onOpen={setOpenIndex} />
        ) : (
          <SignInPrompt />
        )}
      </View>
    </Screen>
  );
}

interface VouchersProps {
  openIndex?: number;
  onOpen: (index: number) => void;
}

function Vouchers({ openIndex, onOpen }: VouchersProps) {
  const texts = useVoucherTexts();
  const {
    data: vouchers,
    isLoadingError,
    refetch,
  } = useQuery({
    queryKey: useQueryKeys().coupons,
    queryFn: () => unwrap(getVouchersAndCouponsList()),
  });
  if (isLoadingError) return <LoadFailure onRetry={refetch} style={styles.fill} />;
  if (!vouchers) return <Loader />;
  if (vouchers.length === 0) {
    return (
      <EmptyState
        illustration="emptyCoupons"
        title={texts.emptyLabelHeader}
        description={texts.emptyDEscription}
      />
    );
  }
  return openIndex === undefined ? (
    <VoucherList vouchers={vouchers} onOpen={onOpen} />
  ) : (
    <VoucherCarousel vouchers={vouchers} selectedIndex={openIndex} onIndexChange={onOpen} />
  );
}

interface VoucherListProps extends Pick<VouchersProps, 'onOpen'> {
  vouchers: AvailableCoupon[];
}

const VoucherList = ({ vouchers, onOpen }: VoucherListProps) => (
  <ScrollView contentContainerStyle={styles.list}>
    {vouchers.map((voucher, index) => (
      <RedeemableItemsCard
        key={index}
        title={voucher.title}
        description={voucher.description}
        expiryDate={voucher.expiryDate}
        onPress={() => onOpen(index)}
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

import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  GeneralSeperator,
  Icon,
  type IconName,
  outline,
  palette,
  Seperator,
  Tabs,
  Touchable,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import type { CartOutput } from '#/core/records/cart';
import { useAppSelector } from '#/core/store';

import { CouponAppliedCard } from './CouponAppliedCard';
import { getCoupon } from './coupon';
import { CouponSection } from './CouponSection';
import { getGiftCard } from './giftCard';
import { GiftCardApplied } from './GiftCardApplied';
import { GiftCardSection } from './GiftCardSection';
import { useHasGiftCards } from './giftCardTexts';
import { useOfferTexts } from './texts';

type OfferType = 'coupons' | 'giftcard';

interface OfferTypeConfig {
  icon: IconName;
  label: 'headerCouponLabel' | 'headerGiftCardLabel';
  tab: 'coupnAndBankLabel' | 'giftCardLabel';
  /** The content of its tab in the sheet. */
  Section: ComponentType;
  isOnCart: (cart: Partial<CartOutput>) => boolean;
  /** Replaces the row once the coupon or gift card is applied. */
  Applied: ComponentType;
}

/** Each type has a tab in the sheet. */
const offerTypes: Record<OfferType, OfferTypeConfig> = {
  coupons: {
    icon: 'coupon',
    label: 'headerCouponLabel',
    tab: 'coupnAndBankLabel',
    Section: CouponSection,
    isOnCart: (cart) => !!getCoupon(cart),
    Applied: CouponAppliedCard,
  },
  giftcard: {
    icon: 'giftCard',
    label: 'headerGiftCardLabel',
    tab: 'giftCardLabel',
    Section: GiftCardSection,
    isOnCart: (cart) => !!getGiftCard(cart),
    Applied: GiftCardApplied,
  },
};

interface RedeemableBlockProps {
  type: OfferType;
  topSepeartor?: boolean;
  bottomSeperator?: boolean;
}

/** The applied coupon or gift card, or a row that opens the offers sheet. */
export function RedeemableBlock(props: RedeemableBlockProps) {
  const { type, topSepeartor = true, bottomSeperator = true } = props;
  const [isOpen, setOpen] = useState(false);
  const texts = useOfferTexts();
  const { icon, label, isOnCart, Applied } = offerTypes[type];
  const isApplied = useAppSelector((state) => isOnCart(state.cart.cartData));
  return (
    <View style={styles.block}>
      {topSepeartor && <GeneralSeperator />}
      <View style={styles.row}>
        {isApplied ? (
          <Applied />
        ) : (
          <RedeemableHeader icon={icon} label={texts[label]} onPress={() => setOpen(true)} />
        )}
      </View>
      {bottomSeperator && <GeneralSeperator />}
      <OffersSheet type={type} visible={isOpen} onClose={() => setOpen(false)} />
    </View>
  );
}

interface RedeemableHeaderProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

export const RedeemableHeader = ({ icon, label, onPress }: RedeemableHeaderProps) => (
  <Touchable label={label} onPress={onPress} style={styles.header}>
    <Icon name={icon} size={22} />
    <VelmoraText variant="T14" flex>
      {label}
    </VelmoraText>
    <Icon name="chevronEnd" size={16} />
  </Touchable>
);

interface OffersSheetProps {
  type: OfferType;
  visible: boolean;
  onClose: () => void;
}

const OffersSheet = ({ type, visible, onClose }: OffersSheetProps) => {
  const { applyAllLabel } = useOfferTexts();
  return (
    <VelmoraBottomSheet
      visible={visible}
      type="simple"
      header={applyAllLabel}
      heigtPercentage={0.8}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={onClose}
    >
      <VelmoraText variant="T20" mediumText center accessibilityRole="header" style={styles.title}>
        {applyAllLabel}
      </VelmoraText>
      <Seperator />
      <Offers startAt={type} />
    </VelmoraBottomSheet>
  );
};

function Offers({ startAt }: { startAt: OfferType }) {
  const texts = useOfferTexts();
  const [selected, setSelected] = useState(startAt);
  const hasGiftCards = useHasGiftCards();
  const tabs = (Object.keys(offerTypes) as OfferType[])
    .filter((id) => id !== 'giftcard' || hasGiftCards)
    .map((id) => ({ id, label: texts[offerTypes[id].tab] }));
  const { Section } = offerTypes[selected];
  return (
    <>
      {tabs.length > 1 && (
        <Tabs
          label={texts.applyAllLabel}
          tabs={tabs}
          selected={selected}
          onSelect={setSelected}
          variant="underlined"
        />
      )}
      <Section />
    </>
  );
}

const styles = StyleSheet.create({
  block: { backgroundColor: palette.white },
  row: { padding: 15 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 50,
    paddingHorizontal: 12,
    ...outline(6),
    backgroundColor: palette.white,
  },
  title: { paddingVertical: 14 },
});

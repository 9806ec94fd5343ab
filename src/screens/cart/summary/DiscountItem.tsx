import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import {
  AmountRow,
  IconButton,
  palette,
  Popup,
  useFrameSize,
  useLanguage,
  useCommonStrings,
} from '#/components';
import { HtmlText } from '#/components/text/HtmlText';
import { formatDeduction, formatMoney } from '#/core/format';
import { openUrl } from '#/core/links';
import type { CouponDiscount } from '#/core/records/cart';

interface DiscountItemProps {
  item: CouponDiscount;
  currency?: string | null;
}

const couponTexts = { en: 'Coupon', ar: 'قسيمة' };

/** A coupon’s discount, with its terms behind an info button. */
export function DiscountItem({ item, currency }: DiscountItemProps) {
  const [isOpen, setOpen] = useState(false);
  const { couponTitle, couponType, couponDescription, couponDiscount } = item;
  const name = couponTexts[useLanguage()];
  const title = couponTitle || (couponType ? `${name}(${couponType})` : name);
  return (
    <AmountRow
      variant="T13"
      label={title}
      value={formatDeduction(formatMoney(currency, Math.abs(Number(couponDiscount))))}
      color={palette.green_4}
    >
      {couponDescription ? (
        <>
          <IconButton
            icon="info"
            size={16}
            color={palette.green_4}
            label={title}
            onPress={() => setOpen(true)}
          />
          <DiscountModal
            content={couponDescription}
            visible={isOpen}
            onClose={() => setOpen(false)}
          />
        </>
      ) : null}
    </AmountRow>
  );
}

interface DiscountModalProps {
  content: string;
  visible: boolean;
  onClose: () => void;
}

export function DiscountModal({ content, visible, onClose }: DiscountModalProps) {
  const { width, height } = useFrameSize();
  const strings = useCommonStrings();
  return (
    <Popup
      visible={visible}
      label={strings.close}
      onBack={onClose}
      style={[styles.popup, { width: width * 0.8, maxHeight: height * 0.5 }]}
    >
      <IconButton icon="close" label={strings.close} onPress={onClose} style={styles.close} />
      <ScrollView bounces={false}>
        <HtmlText html={content} onPressLink={(link) => openUrl(withScheme(link))} />
      </ScrollView>
    </Popup>
  );
}

/** Editors may leave out the scheme. */
export const withScheme = (link: string) =>
  /^https?:/i.test(link) ? link : `https://${link.replace(/^\/+/, '')}`;

const styles = StyleSheet.create({
  popup: { padding: 16, gap: 8, borderRadius: 8, alignItems: 'stretch' },
  close: { alignSelf: 'flex-end' },
});
